import { Arrange, at, call, Label, Sprite, type TextKey } from '#engine';
import { Popup, TextButton } from '../../../ui/look';
import { littleTypeBox as LittleTypeBox } from './littleTypeBox';

const captions: TextKey[] = ['PetScene.dj', 'PetScene.xj', 'PetScene.xyd', 'PetScene.lx'];

export default (
  <Popup name="littleTypeBox">
    <LittleTypeBox boxNode={at('bg')} rareLabel={at('bg/2/text', Label)} />
    <node name="bg" width={240} height={300}>
      <Sprite image="ui/board" />
      <Arrange as="column" gapY={6} padding={10} />
      {captions.map((textKey, choice) => (
        <TextButton
          name={String(choice)}
          tone="blue"
          width={220}
          textKey={textKey}
          click={call(LittleTypeBox, 'choose', String(choice))}
        />
      ))}
    </node>
  </Popup>
);
