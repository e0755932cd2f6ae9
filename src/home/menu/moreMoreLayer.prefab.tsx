import { Arrange, at, Button, type Call, Clips, call, Sprite, type TextKey } from '#engine';
import { popupClips } from '../../ui/boxes/popup-clips';
import { Panel, Picture, Popup, Text } from '../../ui/look';
import { moreMoreLayer as MoreLayer } from './moreMoreLayer';

const pictures = { settings: 'ui/gear', gift: 'ui/gift', share: 'ui/people' };

export default (
  <Popup name="moreMoreLayer">
    <MoreLayer bg={at('bg', Clips)} boxNode={at('bg')} share={at('bg/choices/share')} />
    <Panel
      name="bg"
      width={560}
      height={300}
      title={['更多', '更多', 'More']}
      close={call(MoreLayer, 'onClose')}
    >
      <Clips clips={popupClips} />
      <node name="choices" height={170} y={-10}>
        <Arrange as="row" gapX={16} fits />
        <Choice name="settings" textKey="AutoTrans.D4016011" click={call(MoreLayer, 'onInstallClick')} />
        <Choice name="gift" textKey="AutoTrans.D4014018" click={call(MoreLayer, 'onExchangeClick')} />
        <Choice name="share" textKey="AutoTrans.3001044" click={call(MoreLayer, 'onShareClick')} />
      </node>
    </Panel>
  </Popup>
);

function Choice({ name, textKey, click }: { name: keyof typeof pictures; textKey: TextKey; click: Call }) {
  return (
    <node name={name} width={140} height={160}>
      <Sprite image="ui/row" />
      <Button click={[click]} />
      <Picture image={pictures[name]} y={20} width={80} height={80} />
      <Text look="heading" size={22} y={-52} width={124} height={34} textKey={textKey} />
    </node>
  );
}
