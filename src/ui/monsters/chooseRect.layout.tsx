/*
 * Frames a horizontal list for `chooseRect`, with an inactive MCItem as its template.
 */
import { at, type NodeAttributes, ScrollView } from '#engine';
import monster from '../cells/MCItem.prefab';
import { Box, Scroll } from '../look';
import { chooseRect as ChooseRect } from './chooseRect';

/** A strip of the player's monsters. */
export function MonsterStrip({ width = 860, ...place }: NodeAttributes) {
  // A caller may rename or move the strip, but its height stays 104. At width 860 the list gets
  // 844.
  return (
    <Box name="chooseRect" kind="box_dark" {...place} width={width} height={104}>
      <ChooseRect scrollView={at('scrollView', ScrollView)} MCItem={at('templates/MCItem')} spacing={8} />
      <Scroll horizontal width={width - 16} height={96} />
      <node name="templates" active={false}>
        {monster}
      </node>
    </Box>
  );
}
