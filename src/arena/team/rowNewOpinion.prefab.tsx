import { Arrange, at, call, Label, Sprite } from '#engine';
import {
  FightButton,
  MonsterRow,
  Monsters,
  Power,
  Tabs,
  Team,
  teamParts,
} from '../../capture/team/team.layout';
import { IconLayout } from '../../ui/cells/MEitem.prefab';
import { Panel, Picture, Popup, Text, Title } from '../../ui/look';
import { rowNewOpinion as RowNewOpinion } from './rowNewOpinion';

const ENEMIES = [0, 1, 2, 3, 4];

export default (
  <Popup name="rowNewOpinion">
    <RowNewOpinion
      {...teamParts}
      emenyLayout={at('box/enemies')}
      titleBackNode={at('box/title')}
      enemyName={at('box/enemy/name', Label)}
      enemyLevel={at('box/enemy/level', Label)}
      enemyHead={at('box/enemy/head', Sprite)}
    />
    <Panel name="box" width={920} height={610} close={call(RowNewOpinion, 'onBack')}>
      <Title textKey={['选择队伍', '選擇隊伍', 'Your team']} y={291} />
      <Power x={-200} y={228} />
      <Team x={-210} y={166} scale={0.68} />
      <node name="enemy" x={210} y={228}>
        <Picture name="head" x={-170} width={46} height={46} />
        <Text name="name" look="heading" x={-20} width={230} height={34} align="left" />
        <Text name="level" look="body" x={145} width={90} height={30} align="right" />
      </node>
      <node name="enemies" x={210} y={166}>
        <Arrange as="row" gapX={11} fits />
        {ENEMIES.map((index) => (
          <IconLayout name={`enemy${index}`} size={68} />
        ))}
      </node>
      <Tabs y={96} />
      <Monsters y={-56} />
      <FightButton y={-222} />
    </Panel>
    <MonsterRow />
  </Popup>
);
