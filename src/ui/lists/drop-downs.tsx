/**
 * The layouts of drop-down menus, and of lists of choices that screens open themselves. They stand last among their
 * siblings, so that nothing covers the open menu.
 */

import {
  Align,
  Arrange,
  at,
  Button,
  type Call,
  type Children,
  Clips,
  call,
  clip,
  Label,
  Mask,
  type NodeAttributes,
  Sprite,
  type TextKey,
} from '#engine';
import { StyledButton } from '../controls/btnContainsLabel.layout';
import { Picture, Text, type TextAttributes } from '../look';
import { chooseTotem as ChooseTotem, totemOrders } from './chooseTotem';
import { DropDown } from './DropDown';
import { monsterChoose as MonsterChoose } from './monsterChoose';
import { newChooseTotem as NewChooseTotem } from './newChooseTotem';
import { selectTypeBox as SelectTypeBox } from './selectTypeBox';

const BUTTON = 56;
const ROW = 46;

type Place = NodeAttributes & { width?: number };

/** Where a `DownMenu` finds its parts in a `LowerMenu`. */
export const lowerMenu = {
  menuList: at('rect/menu'),
  touchLayer: at('touchLayer'),
  label: at('button/label', Label),
  tranNode: at('button/arrow'),
};

/** A menu of fixed captions, which slides down. Its component, a `DownMenu`, stands between its tags. */
export function LowerMenu({
  captions,
  choose,
  width = 190,
  children,
  ...place
}: Place & {
  captions: readonly TextKey[];
  /** What a choice does. */
  choose: (index: string) => Call;
  children: Children;
}) {
  const height = captions.length * ROW;
  return (
    <node width={width} height={BUTTON} {...place}>
      {children}
      <OpenButton width={width} textKey={captions[0]} />
      <TouchLayer />
      <node name="rect" width={width} height={height} anchorY={1} y={-BUTTON / 2}>
        <Mask />
        <Menu width={width} height={height} anchorY={0}>
          {captions.map((textKey, index) => (
            <Choice width={width} textKey={textKey} click={choose(String(index))} />
          ))}
        </Menu>
      </node>
    </node>
  );
}

/** A menu of four ways to sort totems: the component `chooseTotem`. */
export function TotemOrder({ scene, ...place }: Place & { scene: string /** The bag's node. */ }) {
  return (
    <LowerMenu
      name="chooseNode"
      captions={totemOrders}
      choose={(index) => call(ChooseTotem, 'onClickMenu', index)}
      {...place}
    >
      <ChooseTotem scene={at(scene)} {...lowerMenu} />
    </LowerMenu>
  );
}

/** A menu of any captions, which slides up: the component `newChooseTotem`. */
export function ChoiceMenu({ width = 190, ...place }: Place) {
  return (
    <node name="newChooseTotem" width={width} height={BUTTON} {...place}>
      <NewChooseTotem
        menuList={at('rect/menu')}
        touchLayer={at('touchLayer')}
        label={at('button/label', Label)}
        Item={at('item')}
        rect={at('rect')}
      />
      <OpenButton width={width} />
      <TouchLayer />
      <UpperMenu width={width} />
      <node name="item" active={false} width={width} height={ROW}>
        <Choice width={width} />
      </node>
    </node>
  );
}

/** A menu of buttons in different styles, which slides up: the component `monsterChoose`. */
export function StyleMenu({ width = 150, ...place }: Place) {
  return (
    <node name="monsterChoose" width={width} height={BUTTON} {...place}>
      <MonsterChoose
        menuList={at('rect/menu')}
        touchLayer={at('touchLayer')}
        label={at('button/label', Label)}
        Item={at('item')}
        rect={at('rect')}
      />
      <StyledButton name="button" width={width} click={call(DropDown, 'onClickSx')} />
      <TouchLayer />
      <UpperMenu width={width + 30} padding={20} />
      <node name="item" active={false} width={width + 30} height={BUTTON + 4}>
        <StyledButton name="Node1" width={width} />
      </node>
    </node>
  );
}

/**
 * Two or four choices, the component `selectTypeBox`. It hangs from its upper edge; its clips fold it up when they
 * run forwards, and open it when they run backwards.
 */
export function Choices({ count, width = 190, ...place }: Place & { count: 2 | 4 }) {
  const labels = Array.from({ length: count }, (_, index) => at(`${index}/label`, Label));
  const [first, second, third, fourth] = labels;
  return (
    <node name="selectTypeBox" active={false} width={width} height={count * ROW} anchorY={1} {...place}>
      <Sprite image="ui/board" />
      <Clips clips={foldClips} />
      <Arrange as="column" />
      <SelectTypeBox
        firstLabel={first}
        secondLabel={second}
        thirdLabel={third ?? null}
        fourLabel={fourth ?? null}
      />
      {labels.map((_, index) => (
        <Choice
          name={String(index)}
          width={width}
          click={call(SelectTypeBox, 'click_botton', String(index))}
        />
      ))}
    </node>
  );
}

const foldClips = [
  'selectTypeBoxUpAnimation',
  'selectTypeBoxDownAnimation',
  'selectTwoTypeBoxUpAnimation',
].map((name) => clip(name, { 0: { scaleY: 1 }, 0.15: { scaleY: 0, ease: 'quadIn' } }));

/** What opens a menu. It shows the current choice in "label". */
function OpenButton({ width, textKey }: { width: number } & Pick<TextAttributes, 'textKey'>) {
  return (
    <node name="button" width={width} height={BUTTON}>
      <Sprite image="ui/button_blue" />
      <Button click={[call(DropDown, 'onClickSx')]} />
      <Text
        name="label"
        look="button"
        size={22}
        x={-14}
        y={4}
        width={width - 76}
        height={30}
        textKey={textKey}
      />
      <Picture name="arrow" image="ui/arrow_up" x={width / 2 - 30} y={4} width={24} height={24} />
    </node>
  );
}

/** Lies under an open menu and above all else. */
function TouchLayer() {
  return (
    <node name="touchLayer" active={false}>
      <Align left={0} right={0} top={0} bottom={0} to="screen" />
    </node>
  );
}

/** A menu above its button, as high as its component makes it. */
function UpperMenu({ width, padding = 0 }: { width: number; padding?: number }) {
  return (
    <node name="rect" width={width} height={0} anchorY={0} y={BUTTON / 2}>
      <Mask />
      <Menu width={width} height={0} anchorY={1} padding={padding} />
    </node>
  );
}

function Menu({
  padding = 0,
  children,
  ...place
}: NodeAttributes & { padding?: number; children?: Children }) {
  return (
    <node name="menu" {...place}>
      <Sprite image="ui/board" />
      <Arrange as="column" padding={padding} />
      {children}
    </node>
  );
}

/** A line of a menu. */
function Choice({
  width,
  textKey,
  click,
  ...place
}: NodeAttributes & { width: number; click?: Call } & Pick<TextAttributes, 'textKey'>) {
  return (
    <node name="Node1" width={width} height={ROW} {...place}>
      <Button click={click ? [click] : []} />
      <Text name="label" look="light" width={width - 28} height={ROW - 12} textKey={textKey} />
    </node>
  );
}
