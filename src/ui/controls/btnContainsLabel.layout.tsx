/*
 * Lays out a button in the plain picture, with a caption that `btnContainsLabel` can restyle
 * through `initData`. Without a `click` the list of calls is empty, and code may listen in its own
 * way.
 */
import { at, Button, type Call, Label, type NodeAttributes, Sprite } from '#engine';
import { Text, type TextAttributes } from '../look';
import { btnContainsLabel as BtnContainsLabel } from './btnContainsLabel';

/** A button with a word on it that code can give another style: the component `btnContainsLabel`. */
export function StyledButton({
  click,
  text,
  textKey,
  ...place
}: NodeAttributes & Pick<TextAttributes, 'text' | 'textKey'> & { click?: Call }) {
  // The size is read here because the caption depends on it: 150 by 56 leaves 126 by 38 for the
  // letters.
  const { width = 150, height = 56 } = place;
  return (
    <node name="btnContainsLabel" width={width} height={height} {...place}>
      <Sprite image="newBtn/BT_SX" />
      <Button click={click ? [click] : []} greys />
      <BtnContainsLabel label={at('label', Label)} />
      <Text
        name="label"
        look="button"
        size={24}
        width={width - 24}
        height={height - 18}
        y={3}
        text={text}
        textKey={textKey}
      />
    </node>
  );
}
