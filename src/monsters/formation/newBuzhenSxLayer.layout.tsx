/*
 * Builds the rarity button and the menu that slides up from behind its upper edge. A choice in the
 * menu goes to `onClickSel`, which copies the text and picture of the tapped entry to the button
 * and reports the rarity. Button and entries are therefore made by the same `Choice`.
 */
import { Align, Arrange, at, type Call, call, Label, Mask, type NodeAttributes, Sprite } from '#engine';
import { Picture, PictureButton, Text, type TextAttributes } from '../../ui/look';
import { ANY, newBuzhenSxLayer as NewBuzhenSxLayer } from './newBuzhenSxLayer';

const WIDTH = 120;
const HEIGHT = 52;

/**
 * Listed from top to bottom. The first entry looks like the button does at the start, when no
 * rarity is chosen yet. The numbers travel as strings in the click and are turned back by
 * `onClickSel`.
 */
const choices = [
  { rarity: ANY, image: 'newBtn/BT_SX', textKey: 'PetScene.qbu' },
  { rarity: 3, image: 'newBtn/BT_SXSSR', text: 'SSR' },
  { rarity: 2, image: 'newBtn/BT_SXSR', text: 'SR' },
  { rarity: 1, image: 'newBtn/BT_SXR', text: 'R' },
  { rarity: 0, image: 'newBtn/BT_SXN', text: 'N' },
] as const;

/** A button with the rarity that the list shows, and the menu of all of them, which rises from it. */
export function RarityMenu(place: NodeAttributes) {
  // Five entries make 5 * 56 + 16 = 296. The menu hangs by its top edge, so at 0 it lies wholly
  // below the masked window, and raised by its own height it fills it.
  const height = choices.length * (HEIGHT + 4) + 16;
  return (
    <node name="sxLayer" width={WIDTH} height={HEIGHT} {...place}>
      <NewBuzhenSxLayer
        menuList={at('rect/menu')}
        touchLayer={at('touchLayer')}
        label={at('button/label', Label)}
      />
      <Choice
        name="button"
        image="newBtn/BT_SX"
        textKey="PetScene.qbu"
        click={call(NewBuzhenSxLayer, 'onClickSx')}
      >
        <Picture image="ui/arrow_up" x={40} y={3} width={22} height={22} />
      </Choice>
      <node name="touchLayer" active={false}>
        <Align left={0} right={0} top={0} bottom={0} to="screen" />
      </node>
      <node name="rect" anchorY={0} y={HEIGHT / 2} width={WIDTH + 16} height={height}>
        <Mask />
        <node name="menu" anchorY={1} width={WIDTH + 16} height={height}>
          <Sprite image="ui/board" />
          <Arrange as="column" gapY={4} padding={8} />
          {choices.map(({ rarity, ...look }) => (
            <Choice {...look} click={call(NewBuzhenSxLayer, 'onClickSel', String(rarity))} />
          ))}
        </node>
      </node>
    </node>
  );
}

/**
 * The text node must be called `label` in both uses, because `onClickSel` looks it up by that
 * name. Children come after the text; the button passes its arrow that way.
 */
function Choice({
  text,
  textKey,
  children,
  ...button
}: NodeAttributes & Pick<TextAttributes, 'text' | 'textKey' | 'children'> & { image: string; click: Call }) {
  return (
    <PictureButton {...button} width={WIDTH} height={HEIGHT}>
      <Text
        name="label"
        look="button"
        size={22}
        y={3}
        width={WIDTH - 50}
        height={34}
        text={text}
        textKey={textKey}
      />
      {children}
    </PictureButton>
  );
}
