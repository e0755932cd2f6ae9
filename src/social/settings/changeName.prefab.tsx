import { at, call, EditBox } from '#engine';
import { Input, Panel, Popup, Text, TextButton } from '../../ui/look';
import { changeName as ChangeName } from './changeName';

export default (
  <Popup name="changeName">
    <ChangeName boxNode={at('box')} newName={at('box/name', EditBox)} />
    <Panel
      name="box"
      width={620}
      height={310}
      title={['改名', '改名', 'New name']}
      close={call(ChangeName, 'close')}
    >
      <Input
        name="name"
        y={42}
        width={490}
        placeholderKey="Home_tribal_scene.ts28"
        enter={call(ChangeName, 'changeNameBtn')}
      />
      <Text look="note" y={-10} width={420} height={28} textKey="Home_tribal_scene.ts27" />
      <TextButton name="ok" y={-78} textKey="prefab.qding" click={call(ChangeName, 'changeNameBtn')} />
    </Panel>
  </Popup>
);
