import type { PlayerRecord } from '../../src/core/records';
import { constant, table } from '../rows';
import type { Player, State } from '../state';
import { powerOf, totalPower } from './power';
import { privilegeOf } from './privileges';
import { bonusOf } from './techs';

declare module '../state' {
  interface Player {
    person: Person;
  }
}

/** What the player record holds of its own; `playerRecord` works out the rest. */
export interface Person
  extends Omit<
    PlayerRecord,
    | 'UserId'
    | 'CE'
    | 'TimeStamp'
    | 'NextExp'
    | 'Sxe'
    | 'MaxSp'
    | 'BattleB'
    | 'NextSpRecoverTime'
    | 'AllSpRecoverTime'
    | 'BuySpMaxCount'
    | 'ActiveLimit'
    | 'BuyActiveMaxCount'
  > {
  /** When stamina last came back, and the day for which purchases are counted. */
  spTime: number;
  day: number;
  /** Seconds that the player's days are ahead of the clock, since the console has let them pass. */
  ahead: number;
}

const secondsForStamina = 240;
const activeLimit = 100;
/** The features that are buttons of a battle: it goes on by itself, or faster. */
const battleButtons = [19, 20];
/** Days begin at midnight in China. */
const dayStart = 8 * 3600;

export function newPlayer(): { person: Person } {
  const person = {
    NickName: '',
    Level: 1,
    Exp: 0,
    VipLv: 0,
    RoleCTime: 0,
    GroupId: 0,
    GuideId: 0,
    CityGuideItems: [],
    AdvenId: 1,
    HeadId: 1,
    HeadPic: '',
    Sex: 1,
    DiceNum: 3,
    Money: 300,
    Coin: 5000,
    Wood: 2000,
    Stone: 2000,
    FriendlyValue: 0,
    LMCoin: 0,
    DFCoin: 0,
    Ticket: 0,
    Gene: 0,
    DragonCoin: 0,
    Charm: 0,
    Valiant: 0,
    Flower: 0,
    Libattery: 2,
    Hebattery: 1,
    HightBattery: 0,
    Luck: 0,
    Sp: maxStamina(1),
    BuySpCount: 0,
    Active: activeLimit,
    BuyActiveCount: 0,
    spTime: 0,
    day: 0,
    ahead: 0,
  };
  return { person };
}

/** False until the player has chosen a name. */
export function hasRole(player: Player): boolean {
  return player.person.NickName !== '';
}

export function playerRecord(player: Player, time: number): PlayerRecord {
  const { spTime, day, ahead, ...kept } = player.person;
  const MaxSp = maxStamina(kept.Level);
  const missing = Math.max(0, MaxSp - kept.Sp);
  return {
    ...kept,
    UserId: player.id,
    CE: totalPower(powerOf(player)),
    TimeStamp: time,
    BattleB: battleButtons.filter((id) => (table('MainOpenData')[id]?.openlev ?? 0) <= kept.Level),
    NextExp: experienceOf(kept.Level),
    Sxe: kept.Sex,
    MaxSp,
    NextSpRecoverTime: missing ? spTime + secondsForStamina : time,
    AllSpRecoverTime: missing ? spTime + missing * secondsForStamina : time,
    BuySpMaxCount: purchasesAllowed(player.person, 'stamina'),
    ActiveLimit: activeLimit,
    EnergyRecover: Number(constant('Nenglianghuifu')) * (1 + bonusOf(player, 'energy')),
    BuyActiveMaxCount: purchasesAllowed(player.person, 'active'),
  };
}

/** Adds experience; levels rise by it and bring stamina. */
export function gainExperience({ person }: Player, amount: number): void {
  const levels = table('PlayerLevData');
  person.Exp += amount;
  while (person.Exp >= experienceOf(person.Level) && levels[person.Level + 1]) {
    person.Exp -= experienceOf(person.Level);
    person.Sp += levels[person.Level]?.getsp ?? 0;
    person.Level += 1;
  }
}

/** A level that opens all places of the formation, and a full purse. */
export function equip(_state: State, player: Player): void {
  gainExperience(player, 19_000);
  Object.assign(player.person, { Money: 50_000, Coin: 2_000_000, Gene: 50_000, Ticket: 5000 });
}

/** Brings back stamina, and at the start of a day action points and purchases. Runs before every action. */
export function letTimePass({ person }: Player, time: number): void {
  const missing = maxStamina(person.Level) - person.Sp;
  const regained = Math.floor((time - person.spTime) / secondsForStamina);
  if (regained >= missing) {
    person.Sp += Math.max(0, missing);
    person.spTime = time;
  } else {
    person.Sp += regained;
    person.spTime += regained * secondsForStamina;
  }

  const day = dayOf(time + person.ahead);
  if (day === person.day) return;
  person.day = day;
  person.Active = Math.max(person.Active, activeLimit);
  person.BuySpCount = 0;
  person.BuyActiveCount = 0;
}

export function dayOf(time: number): number {
  return Math.floor((time + dayStart) / 86400);
}

/** When the next day begins. */
export function nextDay(time: number): number {
  return (dayOf(time) + 1) * 86400 - dayStart;
}

export function experienceOf(level: number): number {
  return 100 * level + 12 * Math.max(0, level - 18) ** 2;
}

function maxStamina(level: number): number {
  return 100 + 2 * level;
}

/** How often a day the player may buy stamina or action points. */
export function purchasesAllowed(person: Person, what: 'stamina' | 'active'): number {
  return 3 + privilegeOf(person, what);
}
