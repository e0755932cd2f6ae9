/*
 * Lays out the full-screen view of one monster: a scrolling list at the left, the portrait beside
 * it, and at the right a bar of tabs above the sheet that their contents share. The component on
 * the root finds its parts by path, so a node renamed here needs the same change in its `at`. A
 * tap on a tab calls `onSelectPage` with the tab's index as text, and the component then activates
 * the content of that tab and hides the others. `row` and `item` stay inactive, since they only
 * serve as patterns for the list.
 */
import {
  Align,
  Arrange,
  at,
  Clips,
  call,
  clip,
  Label,
  ScrollView,
  Sprite,
  type TextKey,
  Toggle,
  ToggleGroup,
} from '#engine';
import { EvenLetters } from '../../ui/controls/EvenLetters';
import { StyleMenu } from '../../ui/lists/drop-downs';
import { monsterChoose } from '../../ui/lists/monsterChoose';
import { Backdrop, Box, CloseButton, Picture, Scroll, Text } from '../../ui/look';
import { monsterEvolution } from '../evolution/monsterEvolution';
import { EvolutionTab } from '../evolution/monsterEvolution.layout';
import { monsterSkill } from '../skills/monsterSkill';
import { SkillsTab } from '../skills/monsterSkill.layout';
import { monsterStar } from '../stars/monsterStar';
import { StarsTab } from '../stars/monsterStar.layout';
import { newMonsterTotem } from '../totems/newMonsterTotem';
import { TotemsTab } from '../totems/newMonsterTotem.layout';
import { MonItemViewCell } from './MonItemViewCell';
import { MonPetItem } from './MonPetItem';
import { monsterAttribute } from './monsterAttribute';
import { AttributesTab } from './monsterAttribute.layout';
import { monstetImg } from './monstetImg';
import { OwnPortrait } from './monstetImg.layout';
import { newMonsterInfoLayer as NewMonsterInfoLayer } from './newMonsterInfoLayer';

/**
 * The order has to match `Tab` in newMonsterInfoLayer.ts, because the index is all that links a
 * caption to its content. 'Skills' has index 2: its node is named "2", a tap passes "2", and
 * `Tab.skills` is 2.
 */
const tabs: TextKey[] = [
  ['属性', '屬性', 'Stats'],
  ['图腾', '圖騰', 'Totems'],
  ['技能', '技能', 'Skills'],
  ['升星', '升星', 'Stars'],
  ['进化', '進化', 'Evolve'],
];

/**
 * Repeats the names of the nodes from `BG` down to the one in `TabBar`; with an index added it
 * leads to one toggle, as `.../3` to that of the stars.
 */
const TABS = 'BG/WK_X/New ToggleContainer';

/**
 * Starts one full panel height (640) below its place, so nothing of the panel shows at first, and
 * slows down towards 0.
 */
const arrive = clip('downToTop', { 0: { y: -640 }, 0.2: { y: 0, ease: 'quadOut' } });

/** Names and order of its nodes are known to the tutorial. */
export function MonsterDetail() {
  // The contents of all tabs sit in `rigth`, which has the same centre as `sheet` (254, -58). The
  // sheet is 442 by 512, so the 430 by 496 of `TAB` leave a margin of 6 at the sides and 8 above
  // and below.
  return (
    <node name="newMonsterInfoLayer" active={false} width={960} height={640}>
      <Align left={0} right={0} />
      <Clips clips={[arrive]} playOnShow />
      <NewMonsterInfoLayer
        scrollView={at('BG/scrollView', ScrollView)}
        petTableViewCell={at('BG/row')}
        spacing={6}
        monsterImg={at('BG/monstetImg', monstetImg)}
        monsterChoose={at('BG/monsterChoose', monsterChoose)}
        tabs={tabs.map((_, index) => at(`${TABS}/${index}`, Toggle))}
        attributes={at('BG/rigth/monsterAttribute', monsterAttribute)}
        totems={at('BG/rigth/monsterTotem', newMonsterTotem)}
        skills={at('BG/rigth/monsterSkill', monsterSkill)}
        stars={at('BG/rigth/monsterStar', monsterStar)}
        evolution={at('BG/rigth/monsterEvolution', monsterEvolution)}
      />
      <Backdrop image="homeScene/ui_beijing_login" />
      <node name="BG" width={960} height={640}>
        <OwnPortrait x={-166} y={-32} />
        <Box name="sheet" x={254} y={-58} width={442} height={512} />
        <node name="WK_X" x={228} y={224}>
          <TabBar />
        </node>
        <CloseButton
          name="OVER"
          x={452}
          y={226}
          width={50}
          height={50}
          click={call(NewMonsterInfoLayer, 'onClose')}
        />
        <node name="rigth" x={254} y={-58}>
          <AttributesTab />
          <TotemsTab />
          <SkillsTab />
          <StarsTab />
          <EvolutionTab />
        </node>
        <Scroll x={-420} y={2} width={108} height={496} />
        <node name="row" active={false} width={108} height={104}>
          <MonItemViewCell prefabItem={at('/Canvas/PetScene/newMonsterInfoLayer/BG/item')} />
          <Arrange padding={4} />
        </node>
        <ListedMonster />
        <StyleMenu x={-420} y={-284} width={108} />
      </node>
    </node>
  );
}

/**
 * The toggles take 5 * 76 + 4 * 2 = 388 of the width of 390. The first begins switched on, in step
 * with the `selectTag` that the component starts with.
 */
function TabBar() {
  return (
    <node name="New ToggleContainer" width={390} height={50}>
      <ToggleGroup />
      <Arrange gapX={2} />
      <EvenLetters />
      {tabs.map((textKey, index) => (
        <node name={String(index)} width={76} height={50}>
          <Sprite image="ui/tab_off" />
          <Toggle
            mark={at('mark')}
            on={index === 0}
            click={[call(NewMonsterInfoLayer, 'onSelectPage', String(index))]}
          />
          <Picture name="mark" image="ui/tab_on" width={76} height={50} />
          <Text name="btnLabel" look="button" size={19} y={2} width={66} height={32} textKey={textKey} />
        </node>
      ))}
    </node>
  );
}

/** What the monsters of the list are copies of. */
function ListedMonster() {
  // The other measures follow from this one: the glow is 130 wide, the picture 78, the level 92.
  // The row of the list does not follow: its 108 are these 100 plus a padding of 4 on both sides,
  // so change them together.
  const size = 100;
  return (
    <node name="item" active={false} width={size} height={size}>
      <MonPetItem
        Item={at('picture', Sprite)}
        Lv={at('level', Label)}
        sprite={at('sprite')}
        sprite2={at('sprite2')}
        BX_2={at('BX_2')}
      />
      <Picture name="BX_2" image="ui/glow" width={size + 30} height={size + 30} />
      <Picture name="sprite" width={size} height={size} />
      <Picture name="sprite2" width={size} height={size} />
      <Picture name="picture" y={4} width={size - 22} height={size - 22} />
      <Text name="level" look="picture" size={17} y={-34} width={size - 8} height={22} />
    </node>
  );
}
