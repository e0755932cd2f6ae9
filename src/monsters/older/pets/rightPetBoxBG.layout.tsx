/*
 * Builds the two halves of the view of a selected monster: the card with figure, skills and
 * experience, and the board with its four stats. One component, rightPetBoxBG on the card, fills
 * both, so the card's fields reach into the board by path. Those paths are plain strings: a node
 * renamed in one half must be renamed in the wiring too, and both halves must stand directly under
 * PetScene.
 */
import { at, Button, call, Label, type NodeAttributes, ProgressBar, Spine, Sprite } from '#engine';
import { Stars } from '../../../ui/cells/cell-look';
import { Bar, Box, colors, Picture, Text } from '../../../ui/look';
import { mainPetBG } from './mainPetBG';
import { rightPetBoxBG as RightPetBoxBG } from './rightPetBoxBG';
import { ShowZhanliNode as ShowPower } from './ShowZhanliNode';
import { Heights, statIcons, traitFields } from './traits.layout';

/**
 * With a leading slash a path starts at the root, as needed for the list and the board, which lie
 * outside the card. Paths without one, such as bg/name, start at the card itself.
 */
const SCENE = '/Canvas/PetScene';
const BOARD = `${SCENE}/attributeBottomBG`;
/**
 * Skill slots count from zero in node names and arrays, but the click passes slot + 1, so the top
 * button sends '1'. open_skill_scene subtracts one again to find the lock.
 */
const slots = [0, 1, 2];
/**
 * The order must match the stat texts in rightPetBoxBG and the entries of statIcons: attack,
 * health, physical and magic defence.
 */
const stats = [0, 1, 2, 3];

/**
 * Stars stand twice at the same place: the empty ones as a background, and over them those named
 * stars, which are lit by the pet's count. The frames of proSprite are listed by rarity, 0 to 3,
 * as they are indexed by the row's pro.
 */
export function MonsterCard(place: NodeAttributes) {
  return (
    <node name="rightPetBoxBG" width={400} height={510} {...place}>
      <RightPetBoxBG
        {...traitFields(BOARD, 'bg/heights')}
        mainPetBG={at(`${SCENE}/mainPetBG`, mainPetBG)}
        ShowZhanliNode={at('bg/ShowZhanliNode', ShowPower)}
        proSprite={at('bg/rarity', Sprite)}
        proSpriteFrame={[0, 1, 2, 3].map((rarity) => `monsterFrame/MFPRO_${rarity}`)}
        petname={at('bg/name', Label)}
        levelLabel={at('bg/level', Label)}
        itemLightLayout={at('bg/stars')}
        gradeProgressBar={at('bg/bar', ProgressBar)}
        progressLabel={at('bg/bar/progressLabel', Label)}
        dragonBones={at('bg/stage/dragonBones', Spine)}
        jnSprite={slots.map((slot) => at(`bg/skills/${slot}/icon`, Sprite))}
        suoSprite={slots.map((slot) => at(`bg/skills/${slot}/suoSprite`))}
        showLevelLable={slots.map((slot) => at(`bg/skills/${slot}/level`, Label))}
        values={stats.map((stat) => at(`${BOARD}/${stat}/value`, Label))}
        bonuses={stats.map((stat) => at(`${BOARD}/${stat}/bonus`, Label))}
        attributeBottomBG={at(BOARD)}
        showSpInfo={at(`${BOARD}/showSpInfo`)}
        suiInfoLabel={at(`${BOARD}/showSpInfo/suiInfoLabel`, Label)}
      />
      <Box name="bg" width={400} height={510}>
        <Picture name="rarity" x={-160} y={226} scale={0.8} />
        <Text name="name" look="heading" size={22} x={4} y={226} width={230} height={32} />
        <Text name="level" bold size={20} x={158} y={226} width={70} height={28} />
        <Stars size={24} empty y={196} />
        <Stars name="stars" size={24} y={196} />
        <node name="stage" x={-30} y={84} width={190} height={170}>
          <Button zoom={1} click={[call(RightPetBoxBG, 'playMonsterAnimation')]} />
          <node name="dragonBones" y={0}>
            <Spine />
          </node>
        </node>
        <Heights x={-138} y={150} />
        <node name="ShowZhanliNode" x={-60} y={-2} width={200} height={32}>
          <ShowPower label={at('label', Label)} />
          <Picture image="ui/battle" x={-84} width={28} height={28} />
          <Text name="label" look="picture" size={22} align="left" x={20} width={160} height={30} />
        </node>
        <node name="skills" x={156}>
          {slots.map((slot) => (
            <node name={String(slot)} y={150 - 68 * slot} width={62} height={62}>
              <Sprite image="ui/box_dark" />
              <Button click={[call(RightPetBoxBG, 'open_skill_scene', String(slot + 1))]} />
              <Picture name="icon" width={54} height={54} />
              <Picture name="suoSprite" image="ui/lock" width={34} height={34} />
              <Text name="level" look="picture" size={15} y={-22} width={58} height={20} />
            </node>
          ))}
        </node>
        <Bar name="bar" tone="green" y={-36} width={360} height={26}>
          <Text name="progressLabel" look="picture" size={16} y={1} width={340} height={22} />
        </Bar>
      </Box>
    </node>
  );
}

/** The lower half of the card: what the monster can do. */
export function StatBoard(place: NodeAttributes) {
  // The four rows must stay the first children, since the touch handler takes that many and looks
  // for sprite_1 in each. The explanation comes after them, starts hidden, and is moved to the
  // height of the touched row: 72, 24, -24 or -72.
  return (
    <node name="attributeBottomBG" width={380} height={196} {...place}>
      {stats.map((stat) => (
        <node name={String(stat)} y={72 - 48 * stat} width={376} height={44}>
          <Sprite image="ui/row" />
          <Picture name="sprite_1" image={statIcons[stat]} x={-160} width={34} height={34} />
          <Text name="value" align="left" bold x={-66} width={140} height={30} />
          <Text name="bonus" align="left" color={colors.good} bold x={58} width={100} height={30} />
          <Picture name="grade" x={156} scale={0.8} />
        </node>
      ))}
      <Box name="showSpInfo" kind="board" active={false} x={26} width={320} height={64}>
        <Text name="suiInfoLabel" look="light" size={18} width={296} height={50} />
      </Box>
    </node>
  );
}
