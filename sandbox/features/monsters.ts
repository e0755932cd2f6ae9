import type { BattleUnitData, PetRecord } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { playerRecord } from './person';

export interface Monsters {
  items: PetRecord[];
  /** Ids of the monsters that the player has not looked at. */
  unseen: number[];
}

const skillBooks = [20101, 20102, 20103];

export function newMonsters(): Monsters {
  return { items: [], unseen: [] };
}

export const monsters: GameHandlers = {
  /** All monsters. `ItemList` names those that the player has looked at since; -1 means every one. */
  2002: ({ fields, player, time }) => {
    const { monsters } = player;
    const seen = fields.numbers('ItemList');
    monsters.unseen = seen.includes(-1) ? [] : monsters.unseen.filter((id) => !seen.includes(id));
    return {
      Player: playerRecord(player, time),
      Items: monsters.items,
      SkillBookItems: player.bag.items.filter((item) => skillBooks.includes(item.Id)),
      RedItems: monsters.unseen,
      IsHecDb: false,
    };
  },
};

export function addMonster(state: State, player: Player, MonsterId: number, Star: number): void {
  const monster = newMonster(++state.lastId, MonsterId, Star);
  player.monsters.items.push(monster);
  player.monsters.unseen.push(monster.Id);
}

/** A monster of level 1. */
export function newMonster(Id: number, MonsterId: number, Star: number): PetRecord {
  const row = table('MonsterData')[MonsterId];
  if (!row) throw new Refusal('没有这种怪兽');
  const growths = Object.values(table('MonsterGrowData'));
  const growth = growths.find((grow) => grow?.MonsterId === MonsterId && grow.Star === Star);
  // The tables hold a hundred times what players see.
  const stat = (base: number, perLevel: number, grow = 0) =>
    Math.floor((base + (grow / 10000) * perLevel) / 100);
  const stats = {
    Hp: stat(row.hp, row.hplvadd, growth?.HpStarAdd),
    FAttack: stat(row.fattack, row.fattacklvadd, growth?.FAStarAdd),
    MAttack: stat(row.mattack, row.mattacklvadd, growth?.MAStarAdd),
    FDef: stat(row.fdef, row.fdeflvadd, growth?.FDStarAdd),
    MDef: stat(row.mdef, row.mdeflvadd, growth?.MDStarAdd),
  };
  return {
    Id,
    MonsterId,
    Level: 1,
    Exp: 0,
    CurExp: 0,
    NextExp: table('MonsterUpgradeData')[1]?.exp ?? 0,
    Star,
    StarEnergy: 0,
    CE: Math.round(stats.Hp / 10 + stats.FAttack + stats.MAttack + stats.FDef + stats.MDef),
    ...stats,
    AddValueList: Array(15).fill(0),
    AttackHeighType: row.attackheightype,
    Skill1Id: atFirstLevel(row.skill1id),
    Skill2Id: atFirstLevel(row.skill2id),
    Skill3Id: atFirstLevel(row.skill3id),
    Skill1Exp: 0,
    Skill2Exp: 0,
    Skill3Exp: 0,
    TotenList: [0, 0, 0, 0, 0, 0],
    ST: 0,
    State: 0,
    IsLock: false,
    CurHp: null,
  };
}

/** How a monster goes into battle. */
export function battleUnit(monster: PetRecord): BattleUnitData {
  const row = table('MonsterData')[monster.MonsterId];
  if (!row) throw new Refusal('没有这种怪兽');
  return {
    Id: monster.Id,
    MonsterId: monster.MonsterId,
    Hp: monster.Hp,
    AttackHeighType: monster.AttackHeighType,
    FAttack: monster.FAttack,
    FDef: monster.FDef,
    MAttack: monster.MAttack,
    MDef: monster.MDef,
    Level: monster.Level,
    Skill1Id: monster.Skill1Id,
    Skill2Id: monster.Skill2Id,
    Skill3Id: monster.Skill3Id,
    DamageReduction: 0,
    TotemSkills: [],
    Miss: row.miss,
    Hit: row.hit,
    Crit: row.crit,
  };
}

function atFirstLevel(skill: number): number {
  return skill && skill * 10 + 1;
}
