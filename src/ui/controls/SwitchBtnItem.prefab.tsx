/*
 * Lays out a tab as two looks in the same spot, of which `setState` shows one. The button sits on
 * the root, so a tap counts whichever look is showing.
 */
import { at, Button, call, Label, Sprite } from '#engine';
import { RedDot, Text } from '../look';
import { SwitchBtnItem } from './SwitchBtnItem';

function Look({ name, image, active = true }: { name: string; image: string; active?: boolean }) {
  return (
    <node name={name} active={active} width={150} height={56}>
      <Sprite image={image} />
      <Text name="label" look="button" size={22} width={126} height={36} y={4} />
    </node>
  );
}

/**
 * It starts with the unselected look. Both captions are empty until `setData` writes the same
 * words on each, so switching looks never changes the text.
 */
export default (
  <node name="SwitchBtnItem" width={150} height={56}>
    <Button click={[call(SwitchBtnItem, 'onClick')]} />
    <SwitchBtnItem
      label1={at('state1/label', Label)}
      label2={at('state2/label', Label)}
      state1={at('state1')}
      state2={at('state2')}
      sp={at('new')}
    />
    <Look name="state1" image="ui/tab_off" />
    <Look name="state2" image="ui/tab_on" active={false} />
    <RedDot name="new" x={66} y={20} />
  </node>
);
