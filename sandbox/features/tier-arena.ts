import type { ArenaRival } from '../../src/arena/tier/records';
import type { BattleResultReply, BattleUnitData, PetRecord } from '../../src/core/records';
import { fate } from '../fate';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { type Neighbour, neighbours } from '../neighbours';
import { Refusal } from '../protocol';
import type { Player, State } from '../state';
import { tiers } from '../tables/arenaData';
import { arenaTries } from '../tables/BuyCountData';
import type { Arena } from './arenas';
import { give } from './goods';
import { sendMail } from './mail';
import { momentsOf, neighbourPower, neighbourUnits, type Viewer } from './neighbours';
import { nightOf } from './nights';
import { duel, meet } from './opponents';
import { personRecord, playersAround } from './people';
import { playerRecord } from './person';
import { chosenTeam, strongestTeam, teamUnits } from './teams';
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
const attacksKept = 30;

const stakes = { victory: 25, defeat: -10, held: 8, lost: -8 };

const day = 86400;

const CRYSTALS = 10019;
const BLADE_COINS = 10020;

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
    const getGoods = isWon ? [{ Id: BLADE_COINS, Count: 5 + 3 * arena.tier }] : [];
    give(state, player, getGoods);
    return { player: playerRecord(player, time), getGoods };
  },

  2201: (call) => ({
    Items: call.player.tierArena.attacks.map(({ by, power, time, points }) => {
      const { Name, Level, HeadId, HeadPic } = personRecord(call, by);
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
      RivalCE: strengthOf(call, rival.UserId),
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

function demandRival(call: PlayerCall): ReturnType<typeof personRecord> {
  const { fields, player } = call;
  const rival = personRecord(call, fields.number('Id'));
  if (rival.UserId === player.id) throw new Refusal('玩家不存在');
  if (triesLeft(player) <= 0) throw new Refusal('今日挑战次数已用完');
  return rival;
}

/** One of each strength, the weakest first: others each time. */
function findRivals(call: PlayerCall): ArenaRival[] {
  const { player } = call;
  const others = [
    ...neighbours.filter(({ isGone }) => !isGone).map(({ id }) => id),
    ...playersAround(call).map(({ id }) => id),
  ]
    .map((id) => ({ id, power: strengthOf(call, id) }))
    .filter(({ power }) => power > 0)
    .toSorted((one, other) => one.power - other.power);
  const share = others.length / rivalsShown;
  return Array.from({ length: rivalsShown }, (_, part) => {
    const luck = fate('arena', player.id, player.tierArena.looks, part);
    const { id, power } = others[Math.floor((part + luck) * share)]!;
    const { UserId, Name, Level, HeadId, HeadPic } = personRecord(call, id);
    const neighbour = neighbours.find((one) => one.id === id);
    const Point = neighbour ? pointsOf(neighbour, call.time) : playerPoints(call, id);
    return { UserId, Name, RivalCE: power, Point, Level, IsNPC: Number(!!neighbour), HeadId, HeadPic };
  });
}

function playerPoints(viewer: Viewer, id: number): number {
  return playersAround(viewer).find((player) => player.id === id)?.tierArena.points ?? 0;
}

/** Neighbours win and lose points from hour to hour. */
function pointsOf({ id }: Neighbour, time: number): number {
  const hour = Math.floor(time / 3600);
  return Math.round(1700 * fate('arena', id) + 60 * fate('arena', id, hour));
}

function placeOf(viewer: Viewer): number {
  const { player, time } = viewer;
  const points = [
    ...neighbours.filter(({ isGone }) => !isGone).map((neighbour) => pointsOf(neighbour, time)),
    ...playersAround(viewer).map(({ tierArena }) => tierArena.points),
  ];
  return 1 + points.filter((one) => one > player.tierArena.points).length;
}

function unitsOf(viewer: Viewer, id: number): BattleUnitData[] {
  const other = playersAround(viewer).find((player) => player.id === id);
  return other ? teamUnits(other, defendersOf(other)) : neighbourUnits(viewer, id);
}

function strengthOf(viewer: Viewer, id: number): number {
  const other = playersAround(viewer).find((player) => player.id === id);
  return other ? powerOf(defendersOf(other)) : neighbourPower(viewer, id).monsters;
}

/** The player's own team, or his strongest one as long as he has saved none. */
function defendersOf(player: Player): PetRecord[] {
  const { defenders } = player.tierArena;
  const team = player.monsters.items.filter(({ Id }) => defenders.includes(Id));
  return team.length ? team : strongestTeam(player);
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

/** Proud neighbours try the player's team once a day. */
function beAttacked(viewer: Viewer, since: number): void {
  const { player, time } = viewer;
  const attacks = neighbours
    .filter(({ mood }) => mood === 'proud')
    .flatMap((one) =>
      momentsOf(one, 'arena', since, time, day).map((moment) => ({ by: one.id, time: moment })),
    )
    .toSorted((one, other) => one.time - other.time);
  for (const attack of attacks) {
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
      { Id: BLADE_COINS, Count: nights * Math.max(10, 70 - place) },
    ],
  });
}
