import { loadSkeleton, log, resources } from '#engine';
import { CommonData } from '../core/CommonData';
import type { BattleMonsterData } from '../core/CommonData/state';
import type { BuffConfig, SkillRow } from '../core/tables/rows';
import { readList, tables } from '../core/tables/tables';

/** What any battle may show. */
const common = [
  'wing_fly',
  'hit_wing',
  'skillglow',
  'shenwuicon',
  'buff_hearthit',
  'buff_tuteng10',
  'swfazhan',
  'swcanon',
  'snowblast',
  'swlight',
];

/**
 * The skeletons of a battle: all are there before the first blow, so that what shows them never waits. They stay as long
 * as this does.
 */
export class BattleSkeletons {
  private readonly held = new Map<string, object>();

  async load(units: readonly BattleMonsterData[], relicSkills: readonly number[]): Promise<void> {
    const healing = CommonData.getConstantData('Addhpeffect') ?? '';
    const effects = [healing, ...common].map(pathOf);
    const paths = new Set([...units.flatMap(skeletonsOf), ...effectsOf(relicSkills), ...effects]);
    await Promise.all([...paths].filter((path) => resources.has(path)).map((path) => this.hold(path)));
  }

  /** The path of a monster's skeleton. Another one stands in for it where it could not be loaded. */
  pathOf(boneId: number): string {
    const path = pathOf(boneId);
    if (this.held.has(path)) return path;
    // What could not be loaded is in the log already, and a monster that the tables lack has none.
    if (boneId && !resources.has(path)) log.error(`the skeleton of ${boneId} is missing`);
    return [...this.held.keys()].find((other) => /^Spine\/\d+\//.test(other)) ?? path;
  }

  private async hold(path: string): Promise<void> {
    try {
      this.held.set(path, await loadSkeleton(path));
    } catch (error) {
      log.error(error);
    }
  }
}

function pathOf(name: string | number): string {
  return `Spine/${name}/${name}`;
}

/** Its own, those of its effects, and those of its skills and totems. */
function skeletonsOf({ boneid, skill1id, skill2id, skill3id, totemlist }: BattleMonsterData): string[] {
  const effects = resources.list('Spine', 'spine').filter((path) => path.startsWith(`Spine/${boneid}_`));
  const totems = totemlist.flatMap((id) => {
    const row = tables.TutenSkillData[id];
    return row ? [row.bonename, row.bonename2, ...looksOf(row)] : [];
  });
  const shown = totems.filter((name) => name).map(pathOf);
  return [pathOf(boneid), ...effects, ...effectsOf([skill1id, skill2id, skill3id]), ...shown];
}

function effectsOf(skills: readonly number[]): string[] {
  return skills.flatMap((id) => {
    const row = tables.monsterNewSkillData[id];
    return row ? [row.beffect, ...looksOf(row)].filter((name) => name).map(pathOf) : [];
  });
}

/** The effects of the buffs that a skill puts on units. */
function looksOf({ buffaddvalue, buffsubvalue }: Pick<SkillRow, 'buffaddvalue' | 'buffsubvalue'>): string[] {
  const buffs = [...readList<BuffConfig>(buffaddvalue), ...readList<BuffConfig>(buffsubvalue)];
  return buffs.map(({ Buffid }) => tables.battleBuffData[Buffid]?.ename ?? '');
}
