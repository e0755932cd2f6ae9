/*
 * Lays out a totem's cell with its picture, level badge, count and marks, nearly all measured as
 * shares of `size`, so that one layout serves several sizes. `totemItem` fills the parts, which it
 * reaches by path; the frame is the sprite on the root itself, hence the path '.'. The level label
 * must stay a direct child of `badge`, since `set_level` hides the label's parent at level 0.
 */
import { at, Label, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { type CellAttributes, frames, NewMark, SelectMark, TapArea } from './cell-look';
import { totemItem as TotemItem } from './totemItem';

/** The cell of a totem, for a class that fills it and in any size. */
export function TotemLayout({
  as: Totem = TotemItem,
  size = 100,
  ...place
}: CellAttributes<typeof TotemItem>) {
  // At size 100 the picture is 68 wide, at 76 about 52. `place` is spread last, so a caller's own
  // width or height wins on the root, while the parts still follow `size`.
  return (
    <node name="totemItem" width={size} height={size} {...place}>
      <Sprite />
      <Totem
        boxSprite={at('.', Sprite)}
        contentSprite={at('content', Sprite)}
        levelLabel={at('badge/level', Label)}
        count={at('count', Label)}
        ztNode={at('worn')}
        selSp={at('sprite', Sprite)}
        newSp={at('newpic', Sprite)}
        btn={at('Button')}
        boxSpriteFrame={[...frames, 'ui/frame_5']}
      />
      <Picture name="content" width={size * 0.68} height={size * 0.68} />
      <node name="badge" x={-size * 0.32} y={size * 0.32} width={size * 0.38} height={size * 0.41}>
        <Sprite image="ui/level" />
        <Text name="level" look="picture" size={size * 0.18} y={1} width={size * 0.34} height={size * 0.26} />
      </node>
      <Text name="count" look="picture" align="right" y={-size * 0.33} width={size * 0.84} height={26} />
      <Picture
        name="worn"
        image="ui/worn"
        x={-size * 0.32}
        y={-size * 0.32}
        width={size * 0.34}
        height={size * 0.34}
      />
      <SelectMark name="sprite" size={size} />
      <NewMark size={size} />
      <TapArea name="Button" size={size} />
    </node>
  );
}

/**
 * Without attributes it is run by `TotemItem` at size 100.
 */
export default TotemLayout({});
