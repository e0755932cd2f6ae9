/*
 * Places the name, the arrow and the second value of an attribute line, all measured from the
 * line's width.
 */
import { at, Label, type NodeAttributes } from '#engine';
import { colors, Picture, Text, type TextAttributes } from '../look';
import { growUpAttri as GrowUpAttriLine } from './growUpAttri';

/** A line for an attribute; a bare one has no arrow. Long names take two lines where it is high enough. */
export function GrowUpAttri({
  look = 'body',
  width = 360,
  height = 32,
  bare = false,
  ...place
}: NodeAttributes & Pick<TextAttributes, 'look'> & { bare?: boolean }) {
  // The value takes the right 30 percent. At width 360 that is 108, so it starts at x 72 with the
  // arrow centred at 54. The name starts at -180 and gets 212, or 244 where there is no arrow to
  // make room for.
  const value = width * 0.3;
  return (
    <node name="growUpAttri" width={width} height={height} {...place}>
      <GrowUpAttriLine nameLabel={at('name', Label)} value2={at('value2', Label)} />
      <Text
        name="name"
        look={look}
        align="left"
        anchorX={0}
        x={-width / 2}
        width={width - value - (bare ? 8 : 40)}
        height={Math.max(30, height)}
      />
      <Picture
        name="ui_icon_jhlv"
        active={!bare}
        image="ui/arrow_right"
        x={width / 2 - value - 18}
        width={26}
        height={26}
      />
      <Text
        name="value2"
        look={look}
        color={look === 'light' ? colors.gold : colors.good}
        bold
        align="left"
        anchorX={0}
        x={width / 2 - value}
        width={value}
        height={30}
      />
    </node>
  );
}
