import { Arrange, at, call, Label, RichText, Sprite } from '#engine';
import { appScene as AppScene } from '../boxes/appScene';
import { CloseButton, Picture, Popup, Text } from '../look';
import { monsterSkillInfo as MonsterSkillInfo } from './monsterSkillInfo';

const width = 660;
const inner = width - 100;

export default (
  <Popup name="monsterSkillInfo">
    <AppScene />
    <MonsterSkillInfo
      contentNode={at('content')}
      skillSp={at('content/head/icon', Sprite)}
      skillName={at('content/head/name', Label)}
      skillLevel={at('content/head/level', Label)}
      skillDes={at('content/description', RichText)}
      skillDesContent={at('content/levels')}
      skillDesItem={at('line')}
    />
    <node name="content" width={width}>
      <Sprite image="ui/panel" />
      <Arrange as="column" gapY={14} padding={52} fits />
      <node name="head" width={inner} height={100}>
        <Picture name="icon" x={50 - inner / 2} width={100} height={100} />
        <Text name="name" look="heading" align="left" x={60} y={20} width={inner - 130} height={36} />
        <Text name="level" bold align="left" x={60} y={-20} width={inner - 130} height={30} />
        <CloseButton x={width / 2 - 18} y={84} click={call(MonsterSkillInfo, 'onClickClose')} />
      </node>
      <Text name="description" rich align="left" size={20} width={inner} />
      <node name="levels" width={inner}>
        <Sprite image="ui/board" />
        <Arrange as="column" gapY={8} padding={18} fits />
      </node>
    </node>
    <Text name="line" active={false} look="light" rich align="left" size={19} width={inner - 40} />
  </Popup>
);
