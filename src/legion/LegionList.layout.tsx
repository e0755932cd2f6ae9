import type { NodeAttributes } from '#engine';
import { Box, Scroll, Text } from '../ui/look';

/** Holds the legions that the player has looked for, and says when there are none. */
export function LegionList({ width, height, ...place }: NodeAttributes & { width: number; height: number }) {
  return (
    <Box name="list" kind="box_dark" width={width} height={height} {...place}>
      <Scroll width={width - 12} height={height - 16} />
      <Text
        name="nothing"
        look="note"
        size={22}
        active={false}
        width={500}
        height={40}
        textKey={['没有找到兵团', '沒有找到兵團', 'No legion was found']}
      />
    </Box>
  );
}
