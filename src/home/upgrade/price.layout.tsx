import type { Children, NodeAttributes } from '#engine';
import { Picture, Text } from '../../ui/look';

/** So many diamonds: the number stands in "count". */
export function Price({ children, ...place }: NodeAttributes & { children?: Children }) {
  return (
    <node {...place}>
      {children}
      <Picture image="goods/ui_10001" x={-30} width={32} height={32} />
      <Text name="count" look="picture" size={22} x={22} width={68} height={30} align="left" />
    </node>
  );
}
