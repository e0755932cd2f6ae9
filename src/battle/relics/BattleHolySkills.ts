import { tables } from '../../core/tables/tables';
import type { Battle, RelicSkills, Unit } from '../interfaces';
import { BattleHolySkill } from './BattleHolySkill';

/** The relic skills of one side. Each has one chance in a battle. */
export class BattleHolySkillsMng implements RelicSkills {
  private skillList: BattleHolySkill[];

  constructor(
    private readonly battle: Battle,
    private readonly isattack: boolean,
    ids: readonly number[],
  ) {
    const rows = ids.flatMap((id) => tables.monsterNewSkillData[id] ?? []);
    this.skillList = rows.map((row) => new BattleHolySkill(row, battle, isattack));
    if (!this.isWaiting) return;
    battle.HolySkillEffectMng.initSkillsBar(battle.bg.node, isattack);
    for (const skill of this.skillList) skill.initHolyShowItem();
  }

  private get isWaiting(): boolean {
    return this.skillList.some((skill) => skill._triggerTime > 0);
  }

  triggerByTime(): void {
    if (!this.isWaiting) return;
    for (const skill of this.skillList.toReversed()) skill.onTimer();
    this.dropUsed();
    if (!this.isWaiting) this.battle.HolySkillEffectMng.removeBar(this.isattack);
  }

  triggerByDead(unit: Unit): void {
    if (unit._hp > 0) return;
    for (const skill of this.skillList.toReversed()) skill.onHeroDead(unit);
    this.dropUsed();
  }

  private dropUsed(): void {
    this.skillList = this.skillList.filter((skill) => !skill.isTrigger);
  }
}
