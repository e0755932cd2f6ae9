/*
 * Builds the monster cell that `NewMItem` fills, or another class given as `as`, scaled from
 * `size`. `initData` reads monster and stars from the item id and picks frame, sign and role from
 * the lists passed here. `initDataForType` later reuses the monster that `initData` kept, and
 * shows its rarity in the role's place.
 */
import { at, Label, Sprite } from '#engine';
import { Picture } from '../look';
import {
  attackKinds,
  type CellAttributes,
  DeadMark,
  frames,
  LevelStrip,
  NewMark,
  SelectMark,
  Stars,
  TapArea,
} from './cell-look';
import { NewMItem } from './NewMItem';

/**
 * Indexed by the `pos` of the monster's row, so the order matters: 1 gives `monsterFrame/MFPOS_1`.
 */
const roles = ['monsterFrame/MFPOS_0', 'monsterFrame/MFPOS_1', 'monsterFrame/MFPOS_2'];

/** The cell of a monster, for a class that fills it and in any size. */
export function MonsterLayout({
  as: Monster = NewMItem,
  size = 100,
  ...place
}: CellAttributes<typeof NewMItem>) {
  const star = size * 0.14;
  // `position` is anchored at its left and scaled rather than given a width, so pictures of
  // differing widths all start at the cell's left edge. At size 100 `bossSp` spans y 26 to 70,
  // rising 20 above the cell.
  return (
    <node name="NewMItem" width={size} height={size} {...place}>
      <Sprite />
      <Monster
        frameBgSp={at('.', Sprite)}
        headIconSp={at('head', Sprite)}
        labelBG={at('labelBG')}
        MElevel={at('labelBG/level', Label)}
        blackLayout={at('blackLayout')}
        lightLayout={at('lightLayout')}
        posTypeSp={at('position', Sprite)}
        wuliOrMofaIcon={at('kind', Sprite)}
        die={at('die')}
        bossSp={at('bossSp')}
        selSp={at('selSp', Sprite)}
        newSp={at('newpic', Sprite)}
        btn={at('btn')}
        monsterBoxUI={frames}
        wuliOrMofaSpriteFrame={attackKinds}
        posTypeSpFrame={roles}
      />
      <Picture name="head" y={size * 0.03} width={size * 0.78} height={size * 0.78} />
      <LevelStrip size={size} />
      <Stars name="blackLayout" empty size={star} y={-size * 0.41} />
      <Stars name="lightLayout" size={star} y={-size * 0.41} />
      <Picture name="position" anchorX={0} x={-size * 0.5} y={size * 0.35} scale={size * 0.0064} />
      <Picture name="kind" x={size * 0.36} y={size * 0.35} width={size * 0.28} height={size * 0.28} />
      <DeadMark size={size} />
      <Picture
        name="bossSp"
        image="ui/boss"
        active={false}
        y={size * 0.48}
        width={size * 0.44}
        height={size * 0.44}
      />
      <SelectMark size={size} />
      <NewMark size={size} />
      <TapArea size={size} />
    </node>
  );
}

export default MonsterLayout({});
