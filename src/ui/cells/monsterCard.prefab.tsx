import { Arrange, at, Label, Spine, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { SkillItem } from '../monsters/skillItemForNewPet.layout';
import { Stars } from './cell-look';
import { monsterCard as MonsterCard } from './monsterCard';

export default (
  <node name="monsterCard" width={260} height={420}>
    <MonsterCard
      bone={at('figure', Spine)}
      monsterBgSp={at('ground', Sprite)}
      monsterPosSp={at('position', Sprite)}
      monsterFlyTypeSp={at('flight', Sprite)}
      monsterNameLabel={at('name', Label)}
      monsterFightLabel={at('power/value', Label)}
      starContent={at('stars')}
      levelLabel={at('level', Label)}
      skillContent={at('skills')}
    />
    <Picture name="ground" width={260} height={420} />
    <node name="figure" y={40}>
      <Spine />
    </node>
    <Text name="name" look="title" size={26} y={184} width={230} height={36} />
    <Picture name="position" x={100} y={138} />
    <Picture name="flight" x={100} y={90} />
    <Text name="level" look="picture" align="left" x={-60} y={144} width={110} height={30} />
    <Stars size={30} empty y={-54} />
    <Stars name="stars" size={30} y={-54} />
    <node name="power" y={-88} width={220} height={30}>
      <Arrange gapX={6} fits />
      <Text look="picture" size={18} height={30} textKey="prefab.zdli" />
      <Text name="value" look="picture" size={22} color="#ffd75e" height={30} />
    </node>
    <node name="skills" y={-146} width={230} height={70}>
      <Arrange gapX={8} fits />
      <SkillItem size={68} />
      <SkillItem size={68} />
      <SkillItem size={68} />
    </node>
  </node>
);
