/*
 * Builds the pieces from which popups based on `TotemListBox` are put together: the list with its
 * ground, sorting and quality menu, the board about one totem, and the templates for rows and
 * attribute lines. `totemList` ties them to the component by path, so the names given to nodes
 * here must match those paths. A popup places the pieces itself, as each takes its position and
 * size through its attributes. Taps go by method name to `TotemListBox`, `TotemLevelUpSxRect` and
 * `TotemLevelUpItem`.
 */
import { Arrange, at, Button, call, Label, type NodeAttributes, prefab } from '#engine';
import type { TotemRecord } from '../../core/records';
import { SelectMark } from '../../ui/cells/cell-look';
import { LowerMenu, lowerMenu } from '../../ui/lists/drop-downs';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Box, Picture, Scroll, Text, TextButton } from '../../ui/look';
import { TotemListBox } from './TotemListBox';
import { totemLevelUpAttrItem as AttrItem } from './totemLevelUpAttrItem';
import { totemLevelUpItem as TotemLevelUpItem } from './totemLevelUpItem';
import { totemLevelUpSxRect as TotemLevelUpSxRect, totemQualities } from './totemLevelUpSxRect';

// The pieces of a `TotemListBox`. The panel is called "content"; the templates stand beside it.

const CELL = 92;
const GAP = 8;
/**
 * Four cells and the three gaps between them: 4 × 92 + 3 × 8 = 392.
 */
const WIDTH = 4 * CELL + 3 * GAP;

/**
 * Used both by `totemList` for the single icon and by each cell of a row.
 */
export const totemFactory = prefab('prefabs/CharacterFactoryItem');

/** Where the component finds the pieces. */
export const totemList = {
  contentNode: at('content'),
  itemSv: at('content/sv', InfScrollView<readonly TotemRecord[]>),
  totemLevelUpSxRect: at('content/qualities', TotemLevelUpSxRect),
  levelSortArrow: at('content/levelSort/arrow'),
  attrContent: at('content/info/attributes/view/content'),
  attrItem: at('attribute'),
  itemFactory: totemFactory,
  totemIcon: at('content/info/icon'),
  totemName: at('content/info/name', Label),
  totemLevel: at('content/info/level', Label),
};

export function TotemList({ height, ...place }: NodeAttributes & { height: number }) {
  // Its rows are copies of the node at `/row`, so a `TotemRow` must stand at the top of the popup,
  // outside the panel. The gap between rows is the same as between cells.
  return (
    <Scroll
      name="sv"
      width={WIDTH + 8}
      height={height}
      list={<InfScrollView itemTemplateNode={at('/row')} spacing={GAP} />}
      {...place}
    />
  );
}

export function ListGround(place: NodeAttributes & { height: number }) {
  return <Box name="ground" kind="box_dark" width={WIDTH + 24} {...place} />;
}

/** Turns the order of levels round. */
export function LevelSort(place: NodeAttributes) {
  // The picture must keep the name `arrow`, for `TotemListBox` finds it under `levelSort` and
  // turns it when the order changes.
  return (
    <TextButton
      name="levelSort"
      tone="blue"
      width={150}
      height={56}
      size={22}
      textKey="PetScene.dj"
      click={call(TotemListBox, 'onClickLevelSort')}
      {...place}
    >
      <Picture name="arrow" image="ui/arrow_up" x={50} y={4} width={24} height={24} />
    </TextButton>
  );
}

/** Covers the list while it is open, so it stands last. */
export function QualityMenu(place: NodeAttributes) {
  // A choice goes to `onSxSel` of the `TotemLevelUpSxRect` inside, which `TotemListBox` listens to
  // through `onSelFunc`.
  return (
    <LowerMenu
      name="qualities"
      captions={totemQualities}
      choose={(quality) => call(TotemLevelUpSxRect, 'onSxSel', quality)}
      {...place}
    >
      <TotemLevelUpSxRect {...lowerMenu} />
    </LowerMenu>
  );
}

/** A totem: its cell, its name and level, and a line for each of its attributes. */
export function TotemInfo({
  width,
  height,
  children,
  ...place
}: NodeAttributes & { width: number; height: number; children?: Parameters<typeof Box>[0]['children'] }) {
  // Places are measured from the middle, so the text starts 130 from the left edge and ends 20
  // before the right one, whatever the width. That leaves the left side to the icon, whose middle
  // is 66 from the edge.
  const text = { align: 'left', x: 55, width: width - 150 } as const;
  const top = height / 2;
  return (
    <Box name="info" kind="board" width={width} height={height} {...place}>
      <node name="icon" x={-width / 2 + 66} y={top - 66} />
      <Text name="name" look="light" bold {...text} y={top - 44} height={30} />
      <Text name="level" look="light" size={20} {...text} y={top - 76} height={28} />
      {children}
    </Box>
  );
}

/**
 * Belongs among the children of `TotemInfo`, since the lines are looked for under
 * `content/info/attributes`.
 */
export function AttributeLines({
  width,
  height,
  ...place
}: NodeAttributes & { width: number; height: number }) {
  return (
    <Scroll name="attributes" width={width} height={height} {...place}>
      <Arrange as="column" gapY={2} fits />
    </Scroll>
  );
}

/** What the rows of totems and the lines of attributes are copies of. */
export function TotemRow() {
  // The cells stand at -150, -50, 50 and 150; with half a cell of 46 on either side they fill the
  // 392 exactly. Their number must match `CELLS` in `TotemListBox`, or totems of a row would find
  // no cell. The row itself stays inactive, as it is only copied.
  return (
    <node name="row" active={false} width={WIDTH} height={CELL}>
      {[0, 1, 2, 3].map((index) => (
        <node name={String(index)} x={(index - 1.5) * (CELL + GAP)} width={CELL} height={CELL}>
          <Button click={[call(TotemLevelUpItem, 'onClickItem')]} />
          <TotemLevelUpItem itemFactory={totemFactory} itemNode={at('cell')} selNode={at('selSp')} />
          <node name="cell" scale={CELL / 100} />
          <SelectMark size={CELL} />
        </node>
      ))}
    </node>
  );
}

/**
 * Inactive as a template; `showAttributes` switches its copies on. Two texts are called `value`,
 * and only the path through `next` tells the new value from the current one. The name takes 184
 * from the left and the current value starts 150 before the right edge, so a width under 334 makes
 * them overlap.
 */
export function AttributeLine({ width }: { width: number }) {
  return (
    <node name="attribute" active={false} width={width} height={32}>
      <AttrItem
        attrName={at('name', Label)}
        curValue={at('value', Label)}
        upVal={at('next')}
        upValue={at('next/value', Label)}
      />
      <Text name="name" look="light" size={20} align="left" x={-width / 2 + 92} width={184} height={28} />
      <Text name="value" look="light" size={20} align="left" x={width / 2 - 120} width={60} height={28} />
      <node name="next">
        <Picture image="ui/arrow_right" x={width / 2 - 92} width={22} height={22} />
        <Text
          name="value"
          look="light"
          size={20}
          color="#00ff00"
          align="left"
          x={width / 2 - 38}
          width={76}
          height={28}
        />
      </node>
    </node>
  );
}
