import { at, Button, type Call, Clips, call, Sprite, type TextKey } from '#engine';
import { popupClips } from '../boxes/popup-clips';
import { Panel, Picture, Popup, Text } from '../look';
import { pokedexBox as PokedexBox } from './pokedexBox';

function Book({
  name,
  x,
  image,
  textKey,
  click,
}: {
  name: string;
  x: number;
  image: string;
  textKey: TextKey;
  click: Call;
}) {
  return (
    <node name={name} x={x} width={210} height={230}>
      <Sprite image="ui/row" />
      <Button click={[click]} />
      <Picture name="picture" image={image} y={26} width={130} height={130} />
      <Text look="heading" size={24} y={-78} width={186} height={44} textKey={textKey} />
    </node>
  );
}

export default (
  <Popup name="pokedexBox">
    <PokedexBox bg={at('bg', Clips)} />
    <Panel name="bg" width={580} height={360} close={call(PokedexBox, 'close_btn')}>
      <Clips clips={popupClips} />
      <Book
        name="monsters"
        x={-118}
        image="ui_SeneBtn/monsters"
        textKey="prefab.gstj"
        click={call(PokedexBox, 'petButtonClick')}
      />
      <Book
        name="totems"
        x={118}
        image="ui_SeneBtn/encyclopedia"
        textKey="prefab.tttj"
        click={call(PokedexBox, 'totemButtonClick')}
      />
    </Panel>
  </Popup>
);
