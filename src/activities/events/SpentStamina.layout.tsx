import type { NodeAttributes } from '#engine';
import { Picture, Text } from '../../ui/look';

/** What the player has spent during the events, in "number". */
export function SpentStamina(place: NodeAttributes) {
  return (
    <node {...place}>
      <Text
        look="note"
        x={-40}
        width={260}
        height={28}
        align="right"
        textKey={['活动期间消耗体力', '活動期間消耗體力', 'Stamina spent so far']}
      />
      <Picture image="goods/ui_10002" x={112} width={34} height={34} />
      <Text name="number" look="heading" size={22} x={168} width={74} height={30} align="left" />
    </node>
  );
}
