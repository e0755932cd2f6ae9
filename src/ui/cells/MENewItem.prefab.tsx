/*
 * Builds the node tree of a monster cell and hands its parts to `MENewItem` by path, so a renamed
 * node needs its `at` path changed too. `initData` switches `petInfo` with the record, then fills
 * frame, head, stars, level and heights. The heights stand outside `petInfo`, so they stay for an
 * empty cell with their labels cleared.
 */
import { at, Label, ProgressBar, Sprite } from '#engine';
import { Bar, Picture, Text } from '../look';
import { AttackMark, attackKinds, frames, SelectMark, Stars } from './cell-look';
import { MENewItem } from './MENewItem';

/** The height at which a monster moves, or which it can hit. */
function Height({ name, y, image }: { name: string; y: number; image: string }) {
  // The picture spans x -44 to -16 and the label -13 to 41, so both fit the 90 wide pill without
  // touching.
  return (
    <node name={name} y={y} width={90} height={26}>
      <Sprite image="ui/pill" />
      <Picture image={image} x={-30} width={28} height={28} />
      <Text name="label" look="picture" size={15} x={14} width={54} height={22} />
    </node>
  );
}

/**
 * Paths tell `Sprite`, the rarity frame, from `sprite`, the mark of a choice, by case alone. Both
 * rows of stars share size and height, so lit stars cover their empty places. `sun` stays hidden
 * until `take_sunValue_func` gives it a price.
 */
export default (
  <node name="MENewItem" width={96} height={180}>
    <MENewItem
      petSou={at('petSou')}
      petInfo={at('petInfo')}
      frame={at('petInfo/Sprite', Sprite)}
      header={at('petInfo/header', Sprite)}
      lightLayout={at('petInfo/ItemLightLayout')}
      levelLabel={at('petInfo/level', Label)}
      wuliOrMofaIcon={at('petInfo/kind', Sprite)}
      die={at('petInfo/die')}
      HpProgressBar={at('petInfo/health', ProgressBar)}
      sprite={at('petInfo/sprite')}
      xxSprite={at('petInfo/xxSprite')}
      flyLabel={at('heights/fly/label', Label)}
      attLabel={at('heights/attack/label', Label)}
      sun={at('sun')}
      sunLabel={at('sun/Label', Label)}
      monsterBoxUI={frames}
      wuliOrMofaSpriteFrame={attackKinds}
    />
    <Picture name="petSou" image="ui/frame_0" y={15} width={90} height={90} />
    <node name="petInfo" y={15}>
      <Picture name="Sprite" width={90} height={90} />
      <Picture name="header" y={2} width={68} height={68} />
      <Text name="level" look="picture" size={17} x={-22} y={30} width={40} height={22} />
      <Picture name="kind" x={32} y={32} width={27} height={27} />
      <Stars empty size={13} y={-37} />
      <Stars name="ItemLightLayout" size={13} y={-37} />
      <Picture name="die" image="ui/dead" active={false} width={54} height={54} />
      <Bar name="health" active={false} tone="green" y={-20} width={76} height={14} />
      <AttackMark size={90} />
      <SelectMark name="sprite" size={90} />
    </node>
    <node name="heights">
      <Height name="fly" y={-47} image="monsterFrame/MFFH_1" />
      <Height name="attack" y={-75} image="monsterFrame/MFPOS_1" />
    </node>
    <node name="sun" active={false} y={75} width={90} height={26}>
      <Sprite image="ui/pill" />
      <Picture image="goods/ui_10004" x={-30} width={28} height={28} />
      <Text name="Label" look="picture" size={15} x={14} width={54} height={22} />
    </node>
  </node>
);
