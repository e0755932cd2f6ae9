import { at, call, EditBox } from '#engine';
import { Input, Panel, Picture, Popup, TextButton } from '../../ui/look';
import { giftPackage as GiftPackage } from './giftPackage';

export default (
  <Popup name="giftPackage">
    <GiftPackage boxNode={at('box')} codeEdit={at('box/code', EditBox)} />
    <Panel name="box" width={620} height={350} title="AutoTrans.D4014018" close={call(GiftPackage, 'close')}>
      <Picture image="ui/gift" y={76} width={76} height={76} />
      <Input name="code" y={0} width={400} placeholderKey="ChatRoom.ts34" enter={call(GiftPackage, 'onOK')} />
      <TextButton name="ok" y={-80} textKey="prefab.qding" click={call(GiftPackage, 'onOK')} />
    </Panel>
  </Popup>
);
