import type { CopyMonsterEntry, PetRecord } from '../../src/core/records';
import type { GarrisonMember } from '../../src/legion/ground/records';
import { Refusal } from '../protocol';
import { allRows } from '../rows';
import type { Player, State } from '../state';
import { winnersLeft } from './fight-reports';
import { campOf } from './ground-company';
import { dayOf } from './person';
import { statsOf } from './stats';
import { savedTeam, WAR } from './teams';
import { bonusOf } from './techs';
import { petRecord } from './totems';

/* How the player's monsters are on the war map, and which powers crystals have given them. */

declare module '../state' {
  interface Player {
    campaign: {
      /** What monsters have lost of their health, from 0 to 1, by their ids. */
      wounds: Record<number, number>;
      /** Up to when wounds have healed. */
      time: number;
      /** Rows of `AllBuffData`. They last for `day`. */
      powers: number[];
      day: number;
    };
  }
}

export const newPlayer = (): Pick<Player, 'campaign'> => ({
  campaign: { wounds: {}, time: 0, powers: [], day: 0 },
});

/** Who has less health left has to rest. */
const tooWeak = 0.1;

/** Seconds in which who has fallen gets well. In a camp it takes a third of that. */
const recovery = 1800;
const careInCamp = 3;

/** For those who are away, too: others meet them on the map. */
export function letTimePass(_player: Player, time: number, state: State): void {
  for (const player of state.players) recover(state, player, time);
}

function recover(state: State, player: Player, time: number): void {
  const { campaign, person } = player;
  const hurt = Object.keys(campaign.wounds).map(Number);
  const care = hurt.length > 0 && campOf({ state, time }, player) !== null ? careInCamp : 1;
  for (const id of hurt) heal(campaign, id, (care * (time - campaign.time)) / recovery);
  campaign.time = time;
  const day = dayOf(time + person.ahead);
  if (campaign.day !== day) Object.assign(campaign, { day, powers: [] });
}

function heal({ wounds }: Player['campaign'], id: number, share: number): void {
  const left = (wounds[id] ?? 0) - share;
  if (left > 0) wounds[id] = left;
  else delete wounds[id];
}

export function healAll({ campaign }: Player): void {
  campaign.wounds = {};
}

/** The player's monsters that fight here. */
function warTeam(player: Player): PetRecord[] {
  return savedTeam(player, player.teams[WAR] ?? []);
}

const healthOf = ({ campaign }: Player, { Id }: PetRecord): number => 1 - (campaign.wounds[Id] ?? 0);

/** The health of the whole team, from 0 to 1. */
export function teamHealth(player: Player): number {
  const team = warTeam(player);
  return team.reduce((sum, pet) => sum + healthOf(player, pet), 0) / Math.max(1, team.length);
}

export function isFit(player: Player): boolean {
  return teamHealth(player) >= tooWeak;
}

/** The monsters that fight here, as others see them. */
export function warMonsters(player: Player): GarrisonMember['MonsterItems'] {
  return warTeam(player).map((pet) => {
    const { MonsterId, Star, Level } = pet;
    const { Hp } = statsOf(player, pet);
    return { MonsterId, Star, Level, CurHp: Math.round(healthOf(player, pet) * Hp), Hp };
  });
}

/** Research helps whoever attacks by `siege`, and whoever is attacked by `garrison`. */
type Research = 'siege' | 'garrison';

/** How strong his team is where he is attacked, when it is well. */
export function fullPower(player: Player): number {
  return powerWith(player, 'garrison', () => 1);
}

/** What decides fights here. */
export function warPower(player: Player, research: Research): number {
  return powerWith(player, research, (pet) => healthOf(player, pet));
}

function powerWith(player: Player, research: Research, health: (pet: PetRecord) => number): number {
  const power = warTeam(player).reduce((sum, pet) => sum + petRecord(player, pet).CE * health(pet), 0);
  const bonus = powersOf(player).reduce((sum, { value }) => sum + value / 1000, 0);
  return Math.round(power * (1 + bonus / kindsOfPower + bonusOf(player, research)));
}

/** The team loses such a share of its health. The weakest fall first. */
export function wound(player: Player, share: number): void {
  const team = warTeam(player).toSorted((one, other) => one.CE - other.CE);
  let left = share * team.reduce((sum, pet) => sum + healthOf(player, pet), 0);
  for (const pet of team) {
    const health = healthOf(player, pet);
    const lost = Math.min(health, left);
    if (lost > 0) player.campaign.wounds[pet.Id] = 1 - health + lost;
    left -= lost;
  }
}

/** The stronger side wins. Returns how much of the player's team has been left over. */
export function fight(
  player: Player,
  enemy: number,
  research: Research,
): { isWon: boolean; power: number; left: number } {
  if (!isFit(player)) throw new Refusal('怪兽们需要休息，回城可以立即恢复');
  const power = warPower(player, research);
  const isWon = power >= enemy;
  const left = isWon ? winnersLeft(power, enemy) : 0;
  wound(player, 1 - left);
  return { isWon, power, left };
}

// Crystals

/** Kinds of rows in `AllBuffData`: two help a monster, the others make all of them stronger. */
export const Help = { revival: 1, cure: 2 } as const;
const lastKind = 9;
const kindsOfPower = lastKind - Help.cure;

export const isHelp = (kind: number): boolean => kind === Help.revival || kind === Help.cure;

/** All that crystals can give. */
export function crystalPowers() {
  return allRows('AllBuffData').filter(({ typeid }) => typeid <= lastKind);
}

/** The powers that the player holds. Of each kind the strongest counts. */
export function powersOf({ campaign }: Player) {
  const rows = crystalPowers().filter(({ rowid }) => campaign.powers.includes(rowid));
  return rows.filter(
    (row) =>
      !rows.some(
        ({ typeid, value, rowid }) =>
          typeid === row.typeid && (value > row.value || (value === row.value && rowid > row.rowid)),
      ),
  );
}

/** The monsters that have fallen and are still too weak to stand, and those that are only hurt. */
export function patients(player: Player): { fallen: CopyMonsterEntry[]; hurt: CopyMonsterEntry[] } {
  const all = player.monsters.items
    .filter((pet) => healthOf(player, pet) < 1)
    .map((pet) => {
      const { Id, MonsterId, Star, Level } = pet;
      const { Hp } = statsOf(player, pet);
      const health = healthOf(player, pet);
      return { Id, MonsterId, Star, Level, CurHp: health < tooWeak ? 0 : Math.ceil(Hp * health), Hp };
    });
  return { fallen: all.filter(({ CurHp }) => CurHp === 0), hurt: all.filter(({ CurHp }) => CurHp > 0) };
}

export function takePower(player: Player, power: number, monster: number): void {
  const row = crystalPowers().find(({ rowid }) => rowid === power);
  if (!row) throw new Refusal('这里什么也没有');
  if (!isHelp(row.typeid)) {
    player.campaign.powers.push(row.rowid);
    return;
  }
  const { fallen, hurt } = patients(player);
  // Who was offered as fallen may have come round while the player was choosing.
  const group = row.typeid === Help.revival ? [...fallen, ...hurt] : hurt;
  if (!group.some(({ Id }) => Id === monster)) throw new Refusal('这只怪兽用不上');
  heal(player.campaign, monster, row.typeid === Help.revival ? 1 : row.value / 1000);
}
