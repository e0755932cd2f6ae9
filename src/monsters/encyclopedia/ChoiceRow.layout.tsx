import {
  Arrange,
  at,
  type Call,
  type NodeAttributes,
  Sprite,
  type TextKey,
  Toggle,
  ToggleGroup,
} from '#engine';
import { Picture, Text } from '../../ui/look';

const [WIDTH, HEIGHT] = [108, 46];

/** Toggles in a row, one of them on. `choose` makes the call for one of them, by its number from "0". */
export function ChoiceRow({
  captions,
  choose,
  ...place
}: NodeAttributes & { captions: readonly TextKey[]; choose: (choice: string) => Call }) {
  return (
    <node {...place}>
      <ToggleGroup />
      <Arrange gapX={6} fits />
      {captions.map((textKey, choice) => (
        <node name={String(choice)} width={WIDTH} height={HEIGHT}>
          <Sprite image="ui/tab_off" />
          <Toggle mark={at('mark')} on={choice === 0} click={[choose(String(choice))]} />
          <Picture name="mark" image="ui/tab_on" width={WIDTH} height={HEIGHT} />
          <Text look="button" size={20} y={2} width={WIDTH - 18} height={30} textKey={textKey} />
        </node>
      ))}
    </node>
  );
}
