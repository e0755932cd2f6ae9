import { type PetRecord, PetState, type RedItems } from '../../src/core/records';
import type { CampMonster, CampReply } from '../../src/home/camp/records';
import { Building } from '../../src/home/town/records';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { type Fields, Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { buildingRow } from './buildings';
import { gainMonsterExperience } from './monsters';
import { setFree } from './teams';
import { bonusOf } from './techs';
import { workBonus } from './workers';

declare module '../state' {
  interface Player {
    camp: Camp;
  }
}

interface Camp {
  /** Ids of the monsters in training. */
  trainees: number[];
  /** Experience in store, and when it was counted. */
  amount: number;
  time: number;
}

/** What collecting has brought each monster. */
type Gains = Map<number, { levels: number; exp: number }>;

export const newPlayer = (): { camp: Camp } => ({ camp: { trainees: [], amount: 0, time: 0 } });

/** Less than the yield of this time is not worth a walk. */
const secondsWorthCollecting = 60;

export const game: GameHandlers = {
  2007: ({ fields, player, time }) => {
    demandCamp(player, fields);
    return campReply(player, time);
  },

  /** Starts the training of the monster `MId`, `Type` 1, or ends it. */
  2008: ({ fields, player, time }) => {
    demandCamp(player, fields);
    const monster = player.monsters.items.find(({ Id }) => Id === fields.number('MId'));
    if (!monster) throw new Refusal('没有这只怪兽');
    if (fields.number('Type') === 1) start(player, monster, time);
    else stop(player, monster, time);
    return stock(player, time);
  },

  /** Hands what is in store to the monsters in training, an equal share to each. */
  2006: ({ fields, player, time }) => {
    demandCamp(player, fields);
    const { trainees } = player.camp;
    const share = Math.floor(experienceIn(player, time) / Math.max(trainees.length, 1));
    if (!trainees.length || !share) throw new Refusal('还没有训练成果');
    settleCamp(player, time);
    player.camp.amount = 0;
    const cap = table('PlayerLevData')[player.person.Level]?.monlv ?? 0;
    const gains: Gains = new Map();
    const fullyGrown: number[] = [];
    for (const monster of player.monsters.items.filter(({ Id }) => trainees.includes(Id))) {
      const { Level, Exp } = monster;
      gainMonsterExperience(monster, share, cap);
      if (monster.Level >= cap) fullyGrown.push(monster.MonsterId);
      gains.set(monster.Id, { levels: monster.Level - Level, exp: monster.Exp - Exp });
    }
    return { ...campReply(player, time, gains), LvUpItems: fullyGrown };
  },
};

/** Whoever has left the tribe makes room in the camp. */
export function letTimePass(player: Player, time: number): void {
  const { camp, monsters } = player;
  const staying = camp.trainees.filter((id) => monsters.items.some(({ Id }) => Id === id));
  if (staying.length === camp.trainees.length) return;
  settleCamp(player, time);
  camp.trainees = staying;
}

export const deeds: DeedCounters = {
  2008: (fields) => ({ trainings: Number(fields.number('Type') === 1) }),
};

export function campHasExperience(player: Player, time: number): boolean {
  return experienceIn(player, time) > speedOf(player) * secondsWorthCollecting;
}

export const redDots = ({ player, time }: PlayerCall): Partial<RedItems> => ({
  Coin4: campHasExperience(player, time),
  WorkShop4: campHasRoom(player),
});

/** There is a free place, and a monster that could take it. */
function campHasRoom(player: Player): boolean {
  const places = buildingRow(player, Building.camp)?.maxitem ?? 0;
  return player.camp.trainees.length < places && player.monsters.items.some(({ ST }) => ST === 0);
}

function demandCamp(player: Player, fields: Fields): void {
  if (fields.number('Id') !== Building.camp || !buildingRow(player, Building.camp)) {
    throw new Refusal('训练营还没有修复');
  }
}

function start(player: Player, monster: PetRecord, time: number): void {
  if (monster.ST !== 0) throw new Refusal('这只怪兽正忙着');
  const places = buildingRow(player, Building.camp)?.maxitem ?? 0;
  if (player.camp.trainees.length >= places) throw new Refusal('宠物训练已到达上限了');
  settleCamp(player, time);
  player.camp.trainees.push(monster.Id);
  monster.ST = PetState.working;
}

function stop(player: Player, monster: PetRecord, time: number): void {
  if (!player.camp.trainees.includes(monster.Id)) throw new Refusal('这只怪兽没有在训练');
  settleCamp(player, time);
  player.camp.trainees = player.camp.trainees.filter((id) => id !== monster.Id);
  setFree(player, monster);
}

/** Counts what was gathered so far, before the camp begins to work faster or slower. */
export function settleCamp(player: Player, time: number): void {
  if (time <= player.camp.time) return;
  Object.assign(player.camp, { amount: experienceIn(player, time), time });
}

function experienceIn(player: Player, now: number): number {
  const { amount, time } = player.camp;
  const room = buildingRow(player, Building.camp)?.store ?? 0;
  return Math.min(room, amount + speedOf(player) * Math.max(0, now - time));
}

/** Experience in a second, from all monsters in training. */
function speedOf(player: Player): number {
  const speed = buildingRow(player, Building.camp)?.speed ?? 0;
  const bonus = bonusOf(player, 'training') + workBonus(player, Building.camp);
  return (speed * player.camp.trainees.length * (1 + bonus)) / 3600;
}

function stock(player: Player, time: number): Pick<CampReply, 'WareHouse' | 'Produce'> {
  return {
    WareHouse: Math.floor(experienceIn(player, time)),
    Produce: Math.round(speedOf(player) * 3600),
  };
}

/** All monsters that are free or train here. */
function campReply(player: Player, time: number, gains: Gains = new Map()): CampReply {
  const { trainees } = player.camp;
  const monsters = player.monsters.items.filter(({ Id, ST }) => ST === 0 || trainees.includes(Id));
  return {
    ...stock(player, time),
    LvUpItems: [],
    Items: monsters.map(({ Id, MonsterId, Level, Star, CurExp }): CampMonster => {
      const { levels = 0, exp = 0 } = gains.get(Id) ?? {};
      return {
        Id,
        MonsterId,
        Level,
        Star,
        CurExp,
        IsWork: trainees.includes(Id),
        IsLvUp: levels > 0,
        IsAddExp: exp > 0 && levels === 0,
        AddExp: exp,
      };
    }),
  };
}
