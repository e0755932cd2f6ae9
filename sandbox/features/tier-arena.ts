import type { ArenaRival } from '../../src/arena/tier/records';
import type { BattleResultReply, BattleUnitData, PetRecord, RivalRecord } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import { fate } from '../fate';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { neighbours } from '../neighbours';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import type { Player, State } from '../state';
import { tiers } from '../tables/arenaData';
import { arenaTries } from '../tables/BuyCountData';
import type { Arena } from './arenas';
import { bladePower, bladeRecord, bladeUnits } from './blade-ladder';
import { give } from './goods';
import { sendMail } from './mail';
import { findNeighbour, momentsOf, neighbourShare, type Viewer } from './neighbours';
import { nightOf } from './nights';
import { duel, meet } from './opponents';
import { personRecord, playersAround } from './people';
import { playerRecord } from './person';
import { chosenTeam, savedTeam, teamUnits } from './teams';
import { petRecords } from './totems';
import { buyTries } from './tries';

declare module '../state' {
  interface Player {
    tierArena: {
      points: number;
      /** From 1 to 5. */
      tier: number;
      /** The player has not seen yet that he is in another tier. */
      news: 'up' | 'down' | null;
      /** The monsters that defend his points, and those that fought for them last. */
      defenders: number[];
      fighters: number[];
      /** Tries used and bought on `day`. */
      used: number;
      bought: number;
      day: number;
      /** How often he has looked for rivals. */
      looks: number;
      /** The fight that has begun last, until it ends. */
      fight: { id: number; rival: number } | null;
      fights: number;
      /** Attacks on his team, the newest first. */
      attacks: Attack[];
      /** Until when others have attacked, and the last night that was paid; null before his first visit. */
      since: { attack: number; night: number } | null;
    };
  }
}

interface Attack {
  by: number;
  power: number;
  time: number;
  /** What they have brought the player. */
  points: number;
}

export const newPlayer = (): Pick<Player, 'tierArena'> => ({
  tierArena: {
    points: 100,
    tier: 1,
    news: null,
    defenders: [],
    fighters: [],
    used: 0,
    bought: 0,
    day: 0,
    looks: 0,
    fight: null,
    fights: 0,
    attacks: [],
    since: null,
  },
});

const triesOfDay = 5;
const rivalsShown = 4;
/** Among how many the arena chooses each of them. */
const choices = 4;
/** How many attack the player's team once a day. */
const attackers = 10;
const attacksKept = 30;

const stakes = { victory: 25, defeat: -10, held: 8, lost: -8 };

const day = 86400;

const CRYSTALS = 10019;

export const game: GameHandlers = {
  2117: (call) => {
    const { player, time } = call;
    const { tierArena: arena } = player;
    arena.since ??= { attack: time, night: nightOf(time) };
    arena.looks += 1;
    return {
      Player: playerRecord(player, time),
      Point: arena.points,
      Ranking: placeOf(call),
      PVPLev: arena.tier,
      CE: powerOf(defendersOf(player)),
      LeftCount: triesLeft(player),
      BuyCount: arena.bought,
      DownLev: Number(arena.news === 'down'),
      UpLev: Number(arena.news === 'up'),
      Items: findRivals(call),
    };
  },

  2126: ({ player }) => {
    player.tierArena.news = null;
    return null;
  },

  /** The end of a fight. One that was broken off costs no try. */
  2200: (call): BattleResultReply => {
    const { fields, state, player, time } = call;
    const { tierArena: arena } = player;
    const { fight } = arena;
    if (!fight || fight.id !== fields.number('PVPId')) throw new Refusal('战斗已经结束');
    arena.fight = null;
    arena.used += 1;
    const isWon = fields.number('Result') === 1;
    score(player, isWon ? stakes.victory : stakes.defeat);
    const rival = playersAround(call).find(({ id }) => id === fight.rival);
    if (rival) {
      const power = powerOf(player.monsters.items.filter(({ Id }) => arena.fighters.includes(Id)));
      suffer(rival, { by: player.id, power, time, points: isWon ? stakes.lost : stakes.held });
    }
    const getGoods = isWon ? [{ Id: ItemId.bladeCoins, Count: 5 + 3 * arena.tier }] : [];
    give(state, player, getGoods);
    return { player: playerRecord(player, time), getGoods };
  },

  2201: (call) => ({
    Items: call.player.tierArena.attacks.map(({ by, power, time, points }) => {
      const { Name, Level, HeadId, HeadPic } = rivalRecord(call, by);
      return { Name, Level, HeadId, HeadPic, RivalCE: power, DefenTimeStamp: time, Point: points };
    }),
    TimeStamp: call.time,
  }),
};

export const deeds: DeedCounters = {
  2200: (fields) => ({ victories: Number(fields.number('Result') === 1) }),
};

/** What it answers to the requests that all arenas share. */
export const tierArena: Arena = {
  meet: (call) => {
    const { player } = call;
    const rival = demandRival(call);
    return {
      ...meet(call, rival),
      saveList: player.tierArena.fighters.filter((id) => player.monsters.items.some(({ Id }) => Id === id)),
      Items: unitsOf(call, rival.UserId),
      RivalCE: rival.RivalCE,
    };
  },

  fight: (call) => {
    const { fields, player } = call;
    const { tierArena: arena } = player;
    const rival = demandRival(call);
    const team = chosenTeam(player, fields.numbers('MIds'));
    arena.fighters = team.map(({ Id }) => Id);
    arena.fights += 1;
    arena.fight = { id: arena.fights, rival: rival.UserId };
    return {
      ...duel(call, rival, team),
      RoundItems: [{ Items: unitsOf(call, rival.UserId) }],
      PVPId: arena.fight.id,
    };
  },

  showTeam: ({ player }) => ({
    pets: petRecords(player),
    saveList: defendersOf(player).map(({ Id }) => Id),
  }),

  saveTeam: ({ fields, player }) => {
    player.tierArena.defenders = chosenTeam(player, fields.numbers('MIds')).map(({ Id }) => Id);
    return null;
  },
};

/** Others have attacked his team all the time. */
export function equip(_state: State, { tierArena: arena }: Player): void {
  Object.assign(arena, { points: 420, tier: 2, since: { attack: 0, night: 1e9 } });
}

export function letTimePass(player: Player, time: number, state: State, language?: string): void {
  const { tierArena: arena, person } = player;
  if (arena.day !== person.day) Object.assign(arena, { day: person.day, used: 0, bought: 0 });
  if (!arena.since) return;
  beAttacked({ state, player, time, language }, arena.since.attack);
  payNights({ state, player, time, language }, arena.since.night);
  arena.since = { attack: time, night: nightOf(time) };
}

/** How many tries the player has after he has bought more. */
export function buyArenaTries(player: Player): number {
  buyTries(player, arenaTries, player.tierArena);
  return triesLeft(player);
}

function triesLeft({ tierArena: { used, bought } }: Player): number {
  return triesOfDay + bought - used;
}

// Rivals

function demandRival(call: PlayerCall): RivalRecord {
  const { fields, player } = call;
  const id = fields.number('Id');
  if (id === player.id) throw new Refusal('玩家不存在');
  if (triesLeft(player) <= 0) throw new Refusal('今日挑战次数已用完');
  return rivalRecord(call, id);
}

/** The player can beat some of them, and some not yet: others each time. */
function findRivals(call: PlayerCall): ArenaRival[] {
  const { player } = call;
  const peers = peersOf(call, rivalsShown * choices);
  return Array.from({ length: rivalsShown }, (_, part) => {
    const luck = fate('arena', player.id, player.tierArena.looks, part);
    const id = peers[Math.floor((part + luck) * choices)]!;
    const { UserId, Name, RivalCE, Level, HeadId, HeadPic } = rivalRecord(call, id);
    const IsNPC = Number(findNeighbour(id) !== undefined);
    return { UserId, Name, RivalCE, Point: pointsOf(call, id), Level, IsNPC, HeadId, HeadPic };
  });
}

/** The stronger neighbours have more, and all win and lose some from hour to hour. */
function pointsOf(viewer: Viewer, id: number): number {
  const neighbour = findNeighbour(id);
  if (!neighbour) return findPlayer(viewer.state, id)?.tierArena.points ?? 0;
  const hour = Math.floor(viewer.time / 3600);
  return Math.round(1700 * neighbourShare(neighbour) + 60 * fate('arena', id, hour));
}

function placeOf(viewer: Viewer): number {
  const { points } = viewer.player.tierArena;
  return 1 + othersOf(viewer).filter((id) => pointsOf(viewer, id) > points).length;
}

/** Neighbours have the same team in all arenas, players one of their own for each. */
function rivalRecord(viewer: Viewer, id: number): RivalRecord {
  const other = findPlayer(viewer.state, id);
  if (!other) return bladeRecord(viewer, id);
  return { ...personRecord(viewer, id), RivalCE: powerOf(defendersOf(other)) };
}

function unitsOf(viewer: Viewer, id: number): BattleUnitData[] {
  const other = findPlayer(viewer.state, id);
  return other ? teamUnits(other, defendersOf(other)) : bladeUnits(viewer, id);
}

function strengthOf(viewer: Viewer, id: number): number {
  const other = findPlayer(viewer.state, id);
  return other ? powerOf(defendersOf(other)) : bladePower(viewer, id);
}

/** So many who are about as strong as the player, half of them weaker if there are as many, the weakest first. */
function peersOf(viewer: Viewer, count: number): number[] {
  const own = powerOf(defendersOf(viewer.player));
  const others = othersOf(viewer)
    .map((id) => ({ id, power: strengthOf(viewer, id) }))
    .toSorted((one, other) => one.power - other.power);
  const weaker = others.filter(({ power }) => power < own).length;
  const from = Math.max(0, Math.min(weaker - count / 2, others.length - count));
  return others.slice(from, from + count).map(({ id }) => id);
}

function othersOf(viewer: Viewer): number[] {
  return [...neighbours.filter(({ isGone }) => !isGone), ...playersAround(viewer)].map(({ id }) => id);
}

function defendersOf(player: Player): PetRecord[] {
  return savedTeam(player, player.tierArena.defenders);
}

function powerOf(team: readonly PetRecord[]): number {
  return team.reduce((sum, { CE }) => sum + CE, 0);
}

// Points

function score({ tierArena: arena }: Player, points: number): void {
  arena.points = Math.max(0, arena.points + points);
  const { up, down } = tiers[arena.tier - 1]!;
  if (up && arena.points >= up) Object.assign(arena, { tier: arena.tier + 1, news: 'up' });
  else if (arena.points < down) Object.assign(arena, { tier: arena.tier - 1, news: 'down' });
}

function suffer(player: Player, attack: Attack): void {
  const { tierArena: arena } = player;
  arena.attacks = [attack, ...arena.attacks].slice(0, attacksKept);
  score(player, attack.points);
}

/** Those who are about as strong try the player's team once a day. */
function beAttacked(viewer: Viewer, since: number): void {
  const { player, time } = viewer;
  const attacks = neighbours
    .flatMap((one) =>
      momentsOf(one, 'arena', since, time, day).map((moment) => ({ by: one.id, time: moment })),
    )
    .toSorted((one, other) => one.time - other.time);
  const peers = attacks.length ? peersOf(viewer, attackers) : [];
  for (const attack of attacks.filter(({ by }) => peers.includes(by))) {
    const power = strengthOf(viewer, attack.by);
    const luck = 0.7 + 0.6 * fate('defence', attack.by, attack.time);
    const isHeld = powerOf(defendersOf(player)) * luck >= power;
    suffer(player, { ...attack, power, points: isHeld ? stakes.held : stakes.lost });
  }
}

/** Rewards come by mail. Whoever was away gets those of all nights together. */
function payNights(viewer: Viewer, paid: number): void {
  const { state, player, time } = viewer;
  const nights = nightOf(time) - paid;
  if (nights <= 0) return;
  const place = placeOf(viewer);
  const { name, crystals } = tiers[player.tierArena.tier - 1]!;
  sendMail(state, player, time, {
    title: ['竞技场每晚奖励', '競技場每晚獎勵', 'Your reward from the arena'],
    text: [
      `您在${name[0]}段位，排名第${place}。继续挑战，奖励会更好。`,
      `您在${name[1]}段位，排名第${place}。繼續挑戰，獎勵會更好。`,
      `You are in the ${name[2]} tier, at place ${place}. Climb further for more.`,
    ],
    goods: [
      { Id: CRYSTALS, Count: nights * crystals },
      { Id: ItemId.bladeCoins, Count: nights * Math.max(10, 70 - place) },
    ],
  });
}
