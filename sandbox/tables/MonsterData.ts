import { AttackKind, type MonsterRow, Rarity, Role } from '../../src/core/tables/rows';
import { type Monster, monsters, skillsOf } from '../monsters';
import { firstForm, kindOf } from './bestiary';
import { keyed, type Rows, type WriteText } from './write';

/** Health, attack and defence of a plain monster at level 0, by its role. */
const strength = {
  defence: { hp: 7500, attack: 240, defence: 160, interval: 1.3, block: 1000 },
  attack: { hp: 5000, attack: 360, defence: 100, interval: 1, block: 300 },
  support: { hp: 5500, attack: 280, defence: 110, interval: 1.2, block: 300 },
};

/** Cells between fighters who stand face to face. They differ, so that each of a crowd can be seen. */
const armLength = { defence: 2, attack: 6, support: 8 };

/** How much stronger rare monsters are. */
const rank = { n: 1, r: 1.1, sr: 1.25, ssr: 1.45 };

/** Heights of the lane: who flies high, and where each height lies above the ground. */
const highFlyers = new Set([10027, 10031]);
const heights = [0, 95, 190];

/** Its tongue catches low flyers from the ground. */
const LASHFROG = 10019;

/** Bosses and the guardian are larger than the rest. */
function isGiant(id: number): boolean {
  return id >= 60000;
}

export function rarityOf(id: number): number {
  return Rarity[kindOf(id).rarity];
}

/** Players can own it. */
export function isOwnable({ id }: Monster): boolean {
  return !isGiant(id);
}

export function MonsterData(text: WriteText): Rows<'MonsterData'> {
  return keyed(
    'Id',
    [...monsters.values()].map((monster) => monsterRow(text, monster)),
  );
}

/** The twin of a monster that guards boss stages: larger and tougher. */
export function bossOf(id: number): number {
  return id < 20000 ? id + 10000 : id;
}

export function monsterRow(text: WriteText, monster: Monster): MonsterRow {
  const { id, name, boneid, flies } = monster;
  const kind = kindOf(id);
  const giant = isGiant(id);
  const { hp, attack, defence, interval, block } = strength[kind.role];
  const better = rank[kind.rarity];
  const stats = {
    hp: hp * better,
    fattack: kind.power === 'physical' ? attack * better : 0,
    mattack: kind.power === 'magic' ? attack * better : 0,
    fdef: defence * better,
    mdef: defence * better,
  };
  const flight = flies ? (highFlyers.has(id) ? 2 : 1) : 0;
  const evolves = id < 30000;
  const skills = skillsOf(monster);
  return {
    Id: id,
    NameId: text(...name),
    DesId: text(...kind.about),
    nickname: name[0],
    pro: rarityOf(id),
    pos: Role[kind.role],
    aType: flies ? AttackKind.flying : AttackKind[kind.power],
    raceType: firstForm(id),
    IndexId: 1000 * (3 - rarityOf(id)) + (id % 1000),
    isEvol: evolves ? 1 : 0,
    EvolIds: kind.next ? JSON.stringify([kind.next]) : '',

    boneid,
    pic: `head/monster_head${id}`,
    infoPic: String(id),
    sound: String(boneid),
    scale: giant ? 2.1 : 1,
    cardScale: giant ? 1.2 : 0.9,
    cardPos: JSON.stringify([0, flies ? -85 : -70]),
    hpheight: giant ? 335 : 168,
    flyspace: heights[flight]!,

    site: 100 * Role[kind.role] + (kind.reach === 'far' ? 50 : 0) + (id % 50),
    flyheightype: flight,
    attackheightype: kind.reach === 'far' ? 2 : id === LASHFROG ? 1 : flight,
    heroWidth: giant ? 16 : 8,
    range: kind.reach === 'far' ? 38 : armLength[kind.role] + (id % 3) * 2,
    walkspeed: 0.1,
    attackspeed: interval,
    bulletspeed: 0.012,

    hp: hundredths(stats.hp) * (giant ? 10 : 1),
    fattack: hundredths(stats.fattack),
    mattack: hundredths(stats.mattack),
    fdef: hundredths(stats.fdef),
    mdef: hundredths(stats.mdef),
    hplvadd: hundredths(stats.hp * 0.05),
    fattacklvadd: hundredths(stats.fattack * 0.09),
    mattacklvadd: hundredths(stats.mattack * 0.09),
    fdeflvadd: hundredths(stats.fdef * 0.05),
    mdeflvadd: hundredths(stats.mdef * 0.05),

    miss: kind.role === 'attack' ? 500 : 200,
    hit: 10000,
    crit: kind.role === 'attack' ? 1500 : 500,
    toughness: kind.role === 'defence' ? 1500 : 500,
    bloodsucking: 0,
    sunderArmor: 0,
    penetrate: 0,
    block,
    rapidly: 0,
    critDamage: 1500,

    skill1id: skills[0],
    skill2id: kind.passive ? skills[1] : 0,
    skill3id: kind.star ? skills[2] : 0,
  };
}

function hundredths(value: number): number {
  return Math.round(100 * value);
}
