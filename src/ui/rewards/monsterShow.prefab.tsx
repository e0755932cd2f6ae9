import { Align, Arrange, at, Button, call, Label, Spine, Sprite } from '#engine';
import { colors, Picture, Popup, Text } from '../look';
import { SkillItem } from '../monsters/skillItemForNewPet.layout';
import { monsterShow as MonsterShow } from './monsterShow';

const width = 380;

export default (
  <Popup name="monsterShow">
    <Button click={[call(MonsterShow, 'onClose')]} zoom={1} />
    <MonsterShow
      bone={at('stage/monster', Spine)}
      elec={at('stage/lightning', Spine)}
      whiteSplash={at('whiteSplash')}
      skillContent={at('skills/panel/icons')}
      starContent={at('stars/panel/icons')}
      nameLabel={at('name/panel/label', Label)}
      fightLabel={at('power/panel/label', Label)}
      divNode={[at('name/panel'), at('stars/panel'), at('power/panel'), at('skills/panel')]}
    />
    <node name="ground" width={960} height={640} color="#2a1508" opacity={225}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Sprite image="ui/white" />
    </node>
    <node name="stage" x={-215} y={20} scale={1.6}>
      <Picture name="glow" image="ui/glow" scale={2.2} />
      <node name="lightning" y={-30}>
        <Spine path="Spine/lightning/lightning" />
      </node>
      <node name="monster">
        <Spine />
      </node>
    </node>
    <node name="name" x={230} y={170}>
      <node name="panel" width={width} height={86}>
        <Sprite image="ui/ribbon_win" />
        <Text name="label" look="title" y={8} width={width - 130} height={46} />
      </node>
    </node>
    <node name="stars" x={230} y={90}>
      <node name="panel" width={width} height={60}>
        <node name="icons">
          <Arrange gapX={4} fits />
          {[1, 2, 3, 4, 5, 6].map(() => (
            <Picture image="ui/star" width={52} height={52} />
          ))}
        </node>
      </node>
    </node>
    <node name="power" x={230} y={20}>
      <node name="panel" width={260} height={54}>
        <Sprite image="ui/pill" />
        <Picture image="ui_SeneBtn/battle" x={-100} width={46} height={46} />
        <Text name="label" look="title" color={colors.gold} x={16} width={170} height={42} />
      </node>
    </node>
    <node name="skills" x={230} y={-100}>
      <node name="panel" width={width} height={130}>
        <Sprite image="ui/board" />
        <node name="icons" y={8}>
          <Arrange gapX={24} fits />
          <SkillItem size={88} />
          <SkillItem size={88} />
          <SkillItem size={88} />
        </node>
      </node>
    </node>
    <Text name="hint" look="picture" y={-290} width={400} height={28} textKey="AutoTrans.3002034" />
    <node name="whiteSplash" width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Sprite image="ui/white" />
    </node>
  </Popup>
);
