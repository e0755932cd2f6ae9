import { call } from '#engine';
import { Popup } from '../look';
import { monsterSkillInfo as MonsterSkillInfo } from './monsterSkillInfo';
import { SkillSheet, SkillSheetLine, skillSheetFields } from './monsterSkillInfo.layout';

const width = 660;

export default (
  <Popup name="monsterSkillInfo">
    <MonsterSkillInfo {...skillSheetFields} />
    <SkillSheet width={width} close={call(MonsterSkillInfo, 'onClickClose')} />
    <SkillSheetLine width={width} />
  </Popup>
);
