import type { BattleUnitData, PetRecord, RivalRecord } from '../../src/core/records';
import { battleUnit, gainMonsterExperience, newMonster } from './monsters';

interface Neighbour {
  name: string;
  head: number;
  level: number;
  /** Kinds of monsters. */
  team: number[];
}

/** Tribes that nobody plays: the world has company from the first day. Their ids are below those of players. */
const neighbours: Record<number, Neighbour> = {
  1: { name: '石拳酋长', head: 1, level: 6, team: [10036, 10037, 10039] },
  2: { name: '月牙姑娘', head: 2, level: 9, team: [10042, 10006, 10001] },
  3: { name: '老陶匠', head: 3, level: 14, team: [10012, 10002, 10035] },
};

export function neighbourRecord(id: number): RivalRecord | undefined {
  const neighbour = neighbours[id];
  if (!neighbour) return;
  const pets = teamOf(neighbour);
  return {
    UserId: id,
    Name: neighbour.name,
    AbbName: '',
    Level: neighbour.level,
    RivalCE: pets.reduce((sum, { CE }) => sum + CE, 0),
    VipLv: 0,
    HeadId: neighbour.head,
    HeadPic: '',
    pets: pets.map(({ MonsterId, Star, Level }) => ({ MonsterId, Star, Level })),
  };
}

/** A neighbour's monsters, ready for battle. */
export function neighbourUnits(id: number): BattleUnitData[] {
  return neighbours[id] ? teamOf(neighbours[id]).map(battleUnit) : [];
}

function teamOf({ level, team }: Neighbour): PetRecord[] {
  return team.map((kind, index) => {
    const monster = newMonster(-1 - index, kind, 1);
    while (monster.Level < level) gainMonsterExperience(monster, monster.NextExp);
    return monster;
  });
}
