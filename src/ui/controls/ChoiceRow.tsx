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
import { Picture, Text } from '../look';
import { EvenLetters } from './EvenLetters';

/** Toggles in a row, one of them on. `choose` makes the call for one of them, by its number from "0". */
export function ChoiceRow({
  captions,
  choose,
  size = [108, 46],
  ...place
}: NodeAttributes & {
  captions: readonly TextKey[];
  choose: (choice: string) => Call;
  /** Of each toggle. */
  size?: readonly [width: number, height: number];
}) {
  const [width, height] = size;
  return (
    <node {...place}>
      <ToggleGroup />
      <Arrange gapX={6} fits />
      <EvenLetters />
      {captions.map((textKey, choice) => (
        <node name={String(choice)} width={width} height={height}>
          <Sprite image="ui/tab_off" />
          <Toggle mark={at('mark')} on={choice === 0} click={[choose(String(choice))]} />
          <Picture name="mark" image="ui/tab_on" width={width} height={height} />
          <Text name="text" look="button" size={20} y={2} width={width - 18} height={30} textKey={textKey} />
        </node>
      ))}
    </node>
  );
}
