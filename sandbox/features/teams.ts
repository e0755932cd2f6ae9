import type { FoughtPet } from '../../src/core/records';
import { type BattleUnitData, type PetRecord, PetState } from '../../src/core/records';
import type { SlotLevel } from '../../src/core/tables/rows';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { constant, table } from '../rows';
import type { Player } from '../state';
import { battleUnit, gainMonsterExperience } from './monsters';
import { statsOf } from './stats';
import { bonusesOf, petRecords } from './totems';

declare module '../state' {
  interface Player {
    /**
     * The saved teams, by what they are for: 0 defends the home, 1 fights on the war map, 2 guards the prison, 3 goes on
     * adventures.
     */
    teams: Record<number, number[]>;
  }
}

const DEFENCE = 0;
export const WAR = 1;
export const ADVENTURE = 3;

export const newPlayer = () => ({ teams: {} });

export const game: GameHandlers = {
  /** A saved team, to be changed. */
  2022: ({ fields, player }) => ({
    pets: petRecords(player),
    saveList: teamFor(player, fields.number('Type', DEFENCE)),
  }),

  /** Saves the team `Mids`. */
  2023: ({ fields, player }) => {
    const purpose = fields.number('Type', DEFENCE);
    const team = chosenTeam(player, fields.numbers('Mids'));
    player.teams[purpose] = team.map(({ Id }) => Id);
    if (purpose === DEFENCE) putOnGuard(player, team);
    return null;
  },
};

function putOnGuard({ monsters }: Player, team: readonly PetRecord[]): void {
  for (const pet of monsters.items) {
    if (pet.ST === PetState.defending) pet.ST = 0;
    // One in training guards the home as well, but is still in training.
    if (team.includes(pet) && pet.ST === 0) pet.ST = PetState.defending;
  }
}

/** A monster has nothing else to do any more: it guards the home, if it is in that team. */
export function setFree({ teams }: Player, monster: PetRecord): void {
  monster.ST = teams[DEFENCE]?.includes(monster.Id) ? PetState.defending : 0;
}

/** Who goes to the war map or on adventures with no saved team fights with his strongest, and sees them. */
function teamFor(player: Player, purpose: number): number[] {
  const saved = player.teams[purpose] ?? [];
  const isAway = purpose === WAR || purpose === ADVENTURE;
  return isAway ? savedTeam(player, saved).map(({ Id }) => Id) : saved;
}

/** The player's monsters with these ids, if they can fight together. */
export function chosenTeam({ person, monsters }: Player, chosen: readonly number[]): PetRecord[] {
  const ids = new Set(chosen);
  const team = monsters.items.filter(({ Id }) => ids.has(Id));
  if (!team.length || team.length < ids.size) throw new Refusal('请选择上阵的怪兽');
  const open = openPlaces(person.Level);
  if (team.length > open) {
    throw new Refusal([`最多只能上阵${open}个`, `最多只能上陣${open}個`, `Only ${open} can fight`]);
  }
  const races = new Set(team.map(({ MonsterId }) => table('MonsterData')[MonsterId]?.raceType));
  if (races.size < team.length) throw new Refusal('无法添加相同类型的怪兽');
  return team;
}

/** How many fight in a team of a player with this level. */
export function openPlaces(level: number): number {
  const slots: SlotLevel[] = JSON.parse(constant('Guaishouzhenwei'));
  return Math.max(...slots.filter((slot) => slot.Level <= level).map(({ Id }) => Id));
}

/** The team that guards the home. */
export function defence(player: Player): PetRecord[] {
  return savedTeam(player, player.teams[DEFENCE] ?? []);
}

/** A team that is kept by its ids, or the strongest one where there is none, or nobody of it is left. */
export function savedTeam(player: Player, ids: readonly number[]): PetRecord[] {
  const team = player.monsters.items.filter(({ Id }) => ids.includes(Id));
  return team.length ? team : strongestTeam(player);
}

/** A team for players who have saved none. */
export function strongestTeam({ person, monsters }: Player): PetRecord[] {
  const races = new Map<number | undefined, PetRecord>();
  for (const pet of monsters.items.toSorted((one, other) => other.CE - one.CE)) {
    const race = table('MonsterData')[pet.MonsterId]?.raceType;
    if (!races.has(race)) races.set(race, pet);
  }
  return [...races.values()].slice(0, openPlaces(person.Level));
}

/** The player's monsters as they go into battle, with all that totems and research have given them. */
export function teamUnits(player: Player, team: readonly PetRecord[]): BattleUnitData[] {
  return team.map((pet) => ({
    ...battleUnit(pet),
    ...statsOf(player, pet),
    TotemSkills: bonusesOf(player, pet),
  }));
}

/** What monsters learn from a victory, as its result tells it. */
export function teach({ person }: Player, team: readonly PetRecord[], amount: number): FoughtPet[] {
  const cap = table('PlayerLevData')[person.Level]?.monlv;
  return team.map((pet) => {
    const before = pet.Exp;
    gainMonsterExperience(pet, amount, cap);
    const { MonsterId, Star, Exp, Hp } = pet;
    return { MonsterId, Star, UpExp: Exp - before, Exp, CurHp: Hp, Hp };
  });
}
