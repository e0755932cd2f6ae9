/*
 * Builds the title of an adventure screen from two pictures and a text. In both lists of frames
 * the near look comes first and the far one second; the logic uses one index for both, so their
 * order must agree.
 */
import { at, Label, type NodeAttributes, Sprite } from '#engine';
import { Picture, Text } from '../../../ui/look';
import { titleBackNode as TitleLogic } from './titleBackNode';

/** Stands below the player's bar, as its child. */
export function TitleBar(place: NodeAttributes) {
  // `place` is spread last, so a width given there replaces the 320.
  return (
    <node name="titleBackNode" width={320} height={72} {...place}>
      <TitleLogic
        frames1={['Copy/title/near', 'Copy/title/far']}
        frames2={['Copy/title/compass', 'Copy/title/comet']}
        bg1={at('ground', Sprite)}
        bg2={at('sign', Sprite)}
        label={at('text', Label)}
      />
      <Picture name="ground" image="Copy/title/near" width={300} height={60} x={10} />
      <Picture name="sign" image="Copy/title/compass" x={-126} />
      <Text name="text" look="title" size={26} x={22} y={2} width={210} height={40} textKey="Copy.mx" />
    </node>
  );
}
