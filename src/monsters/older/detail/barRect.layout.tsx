/*
 * Draws a row of four cells, each with a dark and a lit version lying in the same place. `barRect`
 * reaches the cells by index, and `barNode` switches between the two versions.
 */
import { Arrange, at, type NodeAttributes, Sprite, type TextKey } from '#engine';
import { Text } from '../../../ui/look';
import { barNode as BarNode } from './barNode';
import { barRect as BarRect } from './barRect';

/**
 * The index is the height that `setState` compares with, so the order runs from low to high, and
 * `tones` needs an entry at the same index.
 */
const heights: TextKey[] = ['Copy.dm', 'Copy.dk', 'Copy.gk', 'Copy.gk'];
const tones = ['green', 'blue', 'orange', 'red'];

/** A row of heights, from the ground up. */
export function HeightBar(place: NodeAttributes) {
  // Four cells of 92 and three gaps of 4 make 380, the width of the row.
  const size = { width: 92, height: 34 };
  return (
    <node width={380} height={size.height} {...place}>
      <BarRect itemList={heights.map((_, index) => at(String(index), BarNode))} />
      <Arrange gapX={4} />
      {heights.map((textKey, index) => (
        <node name={String(index)} {...size}>
          <BarNode barSp={at('lit')} barSpBack={at('dark')} />
          <node name="dark" {...size}>
            <Sprite image="ui/box_dark" />
            <Text look="note" size={16} width={size.width - 12} height={24} textKey={textKey} />
          </node>
          <node name="lit" active={false} {...size}>
            <Sprite image={`ui/button_${tones[index]}`} />
            <Text look="picture" size={16} y={2} width={size.width - 14} height={24} textKey={textKey} />
          </node>
        </node>
      ))}
    </node>
  );
}
