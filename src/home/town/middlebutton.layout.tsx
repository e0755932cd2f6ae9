import { at, Button, call, type NodeAttributes, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';
import { middlebutton as MiddleButton } from './middlebutton';

const ICONS = ['info', 'upgrade', 'garrison', 'enter'].map((name) => `home/ring/${name}`);

/** The ring over a building, hidden until one is tapped. Its buttons lie close, so it is larger, and they are not. */
export function BuildingRing(place: NodeAttributes) {
  return (
    <node name="middlebutton" active={false} scale={1.7} {...place}>
      <MiddleButton
        iconSpriteFrame={ICONS}
        buttonList={[at('button0'), at('button1'), at('button2'), at('button3')]}
      />
      {[0, 1, 2, 3].map((index) => (
        <node name={`button${index}`} width={84} height={84} scale={0.6}>
          <Sprite image="home/ring/button" />
          <Button click={[call(MiddleButton, 'onClickButton', String(index))]} />
          <Picture name="bg2" y={8} />
          <Text name="Label" look="picture" size={22} y={-30} width={100} height={28} />
        </node>
      ))}
    </node>
  );
}
