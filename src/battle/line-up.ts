import { log } from '#engine';
import { type BattleKind, battleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import type { BattleMonsterData } from '../core/CommonData/state';
import { skillId } from '../core/tables/ids';
import { tables } from '../core/tables/tables';
import { consoleBattle } from '../developer/console.battle';

type Records = (BattleMonsterData | undefined)[];

/** Who fights whom. Both sides stand in line, the front first. */
interface LineUp {
  kind: BattleKind;
  /** The units of both sides by id. */
  records: Records;
  attackids: number[];
  defendids: number[];
}

/** What the last screen has set up; without that the developers' test battle, which reports to nobody else. */
export function readLineUp(): LineUp {
  const isTest = CommonData.getMonsterData() === null;
  if (isTest) {
    log.info('no battle was set up');
    CommonData.setTestData();
    CommonData.setBattleType(consoleBattle.type);
  }
  const records = CommonData.getMonsterData() ?? [];
  // Nobody fights a battle twice, or reports it again.
  CommonData._MonsterDatas = null;
  return {
    kind: battleKind(CommonData._BattleType) ?? consoleBattle,
    records,
    attackids: inLine(CommonData._attackids, records),
    defendids: inLine(CommonData._emenyKids[0] ?? [], records),
  };
}

export function inLine(ids: readonly number[], records: Readonly<Records>): number[] {
  const site = (id: number): number => records[id]?.site ?? 0;
  return ids.filter((id) => records[id]).sort((one, other) => site(one) - site(other));
}

/** Whom the tutorial sends to help: strong enough to win alone. */
export function tutorialHelper(): BattleMonsterData {
  const row = tables.MonsterData[10030]!;
  return {
    ...row,
    Id: 99999,
    MonsterId: 10030,
    level: 10,
    hp: 100000,
    curhp: 100000,
    fattack: 200,
    damagereduction: 0,
    totemlist: [],
    attackheightype: 3,
    _attackheightype: 3,
    skill1id: skillId(row.skill1id),
    skill2id: skillId(row.skill2id),
    skill3id: skillId(row.skill3id),
  };
}
