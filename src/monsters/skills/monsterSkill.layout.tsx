import { Arrange, at, Label, RichText, ScrollView, Spine } from '#engine';
import { newBigItem } from '../../ui/cells/newBigItem';
import { ItemLayout } from '../../ui/cells/newBigItem.prefab';
import { AniProgress } from '../../ui/effects/AniProgress';
import { Bar, Box, Scroll, Text } from '../../ui/look';
import { TAB } from '../detail/tab-size';
import { monsterSkill as MonsterSkill } from './monsterSkill';
import { monsterSkillBtn } from './monsterSkillBtn';
import { SkillButton } from './monsterSkillBtn.layout';
import { touchItem as TouchItem } from './touchItem';

const slots = [0, 1, 2];
const WIDTH = 404;

export function SkillsTab() {
  return (
    <node name="monsterSkill" active={false} {...TAB}>
      <MonsterSkill
        buttons={slots.map((slot) => at(`layout1/${slot}`, monsterSkillBtn))}
        skillName={at('name', Label)}
        level={at('level', Label)}
        richText={at('about', RichText)}
        nowText={at('layout2/now', RichText)}
        nextText={at('layout2/next', RichText)}
        skillProgerss={at('bar', AniProgress)}
        expLabel={at('bar/label', Label)}
        skeleton={at('risen', Spine)}
        expBookNode={at('books', ScrollView)}
        expBookItem={at('book')}
        hint={at('hint', Label)}
      />
      <node name="layout1" y={200} height={80}>
        <Arrange gapX={24} fits />
        {slots.map((slot) => (
          <SkillButton name={String(slot)} size={78} />
        ))}
      </node>
      <Text name="name" look="heading" align="left" x={-50} y={132} width={WIDTH - 100} height={34} />
      <Text name="level" bold align="right" x={150} y={132} width={100} height={30} />
      <Text name="about" rich align="left" size={19} y={88} width={WIDTH} height={50} />
      <Bar name="bar" tone="blue" y={40} width={WIDTH} height={30}>
        <AniProgress />
        <Text name="label" look="picture" size={18} y={1} width={WIDTH - 30} height={24} />
      </Bar>
      <Box name="ground" kind="board" y={-44} width={WIDTH + 10} height={124} />
      <node name="layout2" y={-44}>
        <Text name="now" look="light" rich align="left" size={18} y={28} width={WIDTH - 24} height={50} />
        <Text
          name="next"
          look="light"
          rich
          align="left"
          size={18}
          color="#ffd75e"
          y={-28}
          width={WIDTH - 24}
          height={50}
        />
      </node>
      <Text name="hint" look="note" y={-124} width={WIDTH} height={26} />
      <Scroll name="books" horizontal y={-188} width={WIDTH} height={100}>
        <Arrange gapX={8} fits />
      </Scroll>
      <node name="book" active={false} width={100} height={100}>
        <TouchItem
          cell={at('newBigItem', newBigItem)}
          row={at('/Canvas/PetScene/newMonsterInfoLayer/BG/rigth/monsterSkill/books', ScrollView)}
          monsterSkill={at('/Canvas/PetScene/newMonsterInfoLayer/BG/rigth/monsterSkill', MonsterSkill)}
        />
        <ItemLayout />
      </node>
      <node name="risen" active={false} y={60}>
        <Spine path="Spine/monster_level/monster_level" />
      </node>
    </node>
  );
}
