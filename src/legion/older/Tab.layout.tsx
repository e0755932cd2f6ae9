import { Button, type Call, type NodeAttributes, Sprite, type TextKey } from '#engine';
import { Picture, Text } from '../../ui/look';

/** A tab of the older screens, for a bar that `markTab` looks after. */
export function Tab({
  textKey,
  click,
  width = 160,
  ...place
}: NodeAttributes & { textKey: TextKey; click: Call }) {
  const size = { width, height: 48 };
  return (
    <node {...size} {...place}>
      <Sprite image="ui/tab_on" />
      <Button click={[click]} />
      <Picture name="sprite" image="ui/tab_off" {...size} />
      <Text name="label" size={21} bold y={2} width={width - 20} height={32} textKey={textKey} />
    </node>
  );
}
