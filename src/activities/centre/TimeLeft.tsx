import { Arrange, type NodeAttributes } from '#engine';
import { Text } from '../../ui/look';

/** How long an activity goes on: its time stands in "text". Those without an end say so there. */
export function TimeLeft(place: NodeAttributes) {
  return (
    <node name="time" height={28} {...place}>
      <Arrange gapX={8} fits />
      <Text look="note" size={20} textKey={['剩余时间', '剩餘時間', 'Time left']} />
      <Text name="text" size={20} bold textKey="ChatRoom.yj" />
    </node>
  );
}
