/*
 * Lays out the sign that points back to something on a map. It starts hidden, and `point` shows it
 * from a distance of 360.
 */
import { Button, type Call, type NodeAttributes } from '#engine';
import { Picture, Text } from '../look';

/** The `contentNode` of a `WayBack`, with its arrow and the distance. */
export function WayBackSign({ click, ...place }: NodeAttributes & { click: Call }) {
  // The picture lies 46 above the centre of `arrow`, so turning that node carries it round the
  // plate.
  return (
    <node name="content" active={false} width={100} height={100} {...place}>
      <Button click={[click]} />
      <Picture image="home/menu/plate" width={72} height={72} />
      <node name="arrow">
        <Picture image="ui/arrow_up" y={46} scale={0.7} />
      </node>
      <Text name="distance" look="picture" size={20} width={64} height={28} />
    </node>
  );
}
