import { openPlaces } from '../sandbox/features/teams';
import { triesLeft } from '../sandbox/features/towers';
import { enterGame, type Line, testKey } from '../sandbox/line';
import { allRows, table } from '../sandbox/rows';
import type { Player } from '../sandbox/state';
import { wheels } from '../sandbox/tables/activities/wheels';
import { fragmentOf } from '../sandbox/tables/newStageCopyDetailData';
import { jump } from '../sandbox/tables/SkipData';
import { towers } from '../sandbox/tables/tower-floors';
import { World } from '../sandbox/world';
import { Activity, EntryState } from '../src/activities/records';
import { BOSS_STAGE } from '../src/adventure/stages/records';
import type { BattleData, GameReplies, PetRecord, RequestRecord } from '../src/core/records';
import type { MonsterRow, StageRow } from '../src/core/tables/rows';
import { Building } from '../src/home/town/records';
import { Currency } from '../src/shops/records';
import { type Dice, isAlive, openBattle, playOut } from './without-screen';

type Fields = Omit<RequestRecord, 'ActionId'>;

/** Seconds that it takes to get to a battle and back, and to have something done in the town. */
const WAY = 30;
const WORK = 10;
/** He looks after town and team every few minutes. */
const ROUND = 120;
/** Diamonds that he keeps for what may come. */
const RESERVE = 1000;
const FRAME = 0.1;
/** Seconds that the clock of a battle shows at its beginning. */
const BATTLE = 90;
/** He tries again what he has lost when his team is so much stronger. */
const MORE = 1.06;

const SLIMES = [30001, 30002, 30003];
const books = [20101, 20102, 20103];

/** The activities that give something without being paid for. */
const gifts = [
  Activity.signIn,
  Activity.sevenDays,
  Activity.level,
  Activity.power,
  Activity.stamina,
  Activity.fateCards,
];

/** A sensible player: he does what can be done, fights on until he loses, and then makes his team stronger. */
export class Chief {
  private readonly world: World;
  private readonly tribe: Player;
  private game!: Line;
  private today = { battles: 0, lost: 0, sweeps: 0, works: 0, idle: 0, caught: 0, hatched: 0 };
  /** The last message of which he has told. */
  private told = 0;
  /** How strong the team was that has lost somewhere. */
  private readonly lostWith = new Map<number, number>();

  constructor(
    dice: Dice,
    private now: number,
  ) {
    const options = { signKey: testKey, random: dice, wait: async () => {} };
    this.world = new World({ ...options, now: () => this.now * 1000 });
    this.tribe = this.world.settle('chief01', 'secret1', '小石头');
  }

  /** Plays for so many seconds. */
  async play(from: number, seconds: number): Promise<void> {
    this.now = from;
    this.game = await enterGame(this.world, 'chief01', 'secret1');
    for (let lastRound = 0; this.now < from + seconds; ) {
      if (this.now - lastRound >= ROUND) {
        lastRound = this.now;
        await this.lookAfterTown();
        await this.raiseTeam();
        await this.winFreedom();
      }
      if (await this.fightOn()) continue;
      this.now += 60;
      this.today.idle += 1;
    }
    await this.lookAfterTown();
  }

  /** How the tribe stands, and what he has done since he was asked last. */
  tell(): string {
    const { person, town, research, stages, monsters, paths, towers: climbed } = this.tribe;
    const { battles, lost, sweeps, works, idle, caught, hatched } = this.today;
    this.today = { battles: 0, lost: 0, sweeps: 0, works: 0, idle: 0, caught: 0, hatched: 0 };
    const attacks = this.tribe.messages.players.filter(({ Id }) => Id > this.told);
    const letters = this.tribe.messages.mails.filter(({ Id }) => Id > this.told);
    const captivities = letters.filter(({ title }) => title[0] === '您被俘虏了');
    this.told = this.world.state.lastId;
    const sum = (numbers: number[]) => numbers.reduce((total, one) => total + one, 0);
    const team = this.team();
    const won = Object.keys(stages.stars).length;
    const kinds = new Set(monsters.items.map(({ MonsterId }) => MonsterId)).size;
    const awake = Object.values(paths).flatMap(({ nodes }) => nodes.map(({ EvolveLv }) => EvolveLv));
    const floors = climbed.climbs.map(({ cleared }) => cleared).join('+');
    return [
      `  level ${person.Level}, ${kinds} kinds, a team of ${this.power()}: ${team.map(({ Level, Star }) => `${Level}*${Star}`).join(' ')}`,
      `  ${person.Coin} sun, ${person.Wood} wood, ${person.Stone} stone, ${person.Money} diamonds, ${person.Gene} genes, ${hatched} eggs hatched today`,
      `  main city ${this.levelOf(Building.mainCity)}, ${sum(town.buildings.map(({ Level }) => Level))} levels of buildings, ${sum(Object.values(research.levels))} of research, ${sum(awake)} of evolution`,
      `  ${won} stages, ${floors} floors; today ${battles} battles, ${lost} lost, ${sweeps} sweeps, ${works} works begun, ${idle} minutes with nothing to do`,
      `  ${caught} others caught; attacked ${attacks.length} times, lost ${-sum(attacks.map(({ Lose }) => Lose))} sun, was taken captive ${captivities.length} times`,
    ].join('\n');
  }

  /** Whether the server has done it: he tries whatever may be possible. */
  private async does(action: number, fields?: Fields): Promise<boolean> {
    return (await this.game.refusal(action, fields))[0] === 0;
  }

  private ask<Action extends keyof GameReplies>(
    action: Action,
    fields?: Fields,
  ): Promise<GameReplies[Action]> {
    return this.game.ask(action, fields);
  }

  // The town

  private async lookAfterTown(): Promise<void> {
    for (const Id of [Building.sunflower, Building.lumberYard, Building.quarry])
      await this.does(2223, { Id });
    await this.claim();
    for (const { Id, Count } of [...this.tribe.bag.items]) {
      if (table('PropsItemsData')[Id]?.iscanuse) await this.does(2236, { Id, Count });
    }
    await this.collectGifts();
    await this.hatch();
    await this.does(2072, { Type: 2 });
    await this.shop();
    await this.build();
    await this.research();
    await this.does(2006, { Id: Building.camp });
    for (const { Id } of this.team()) await this.does(2008, { Id: Building.camp, MId: Id, Type: 1 });
    if (this.tribe.captives.length > 0) await this.does(2024, { CityId: 0 });
  }

  private async claim(): Promise<void> {
    const { Items } = await this.ask(2050);
    for (const { TaskId, IsReward, Progress } of Items) {
      if (!IsReward && Progress > 0) await this.does(2051, { Id: TaskId });
    }
    for (const { rowid } of allRows('taskHybxData')) await this.does(2248, { Id: rowid });
    for (const { rowid } of allRows('MainOpenData')) await this.does(2078, { Id: rowid });
    for (const { rowid } of allRows('newStageCopyData')) await this.does(2265, { SectionId: rowid });
  }

  /** For coming and staying, in activities and events, and in the contest. */
  private async collectGifts(): Promise<void> {
    await this.does(2269);
    for (const Id of gifts) {
      const { Item } = await this.ask(2065, { Id });
      const entries = Item.find((activity) => activity.Id === Id)?.CurActItem ?? [];
      for (const { Id: entry, State } of entries) {
        if (State === EntryState.claimable) await this.does(2101, { Id: entry, ActId: Id });
      }
    }
    for (const wheel of wheels.keys()) while (await this.does(2268, { Id: wheel + 1 }));
    for (const { rowid } of allRows('rankActData')) await this.does(2082, { Type: 1, Id: rowid });
    for (const { rowid } of allRows('onlineTimeData')) await this.does(2082, { Type: 2, Id: rowid });
  }

  /** He has batteries for it, and buys none. */
  private async hatch(): Promise<void> {
    for (const Type of [1, 2, 3]) {
      while (await this.does(2020, { Type, Count: 1, Currency: 0 })) this.today.hatched += 1;
    }
  }

  /** What the general store has is worth a quarter of his sun to him. */
  private async shop(): Promise<void> {
    const { person } = this.tribe;
    const Type = 2;
    const { Items } = await this.ask(2231, { Type });
    for (const { GoodsId, Price, Currency: currency } of Items) {
      const buys = () => currency === Currency.sun && 4 * Price < person.Coin;
      while (buys() && (await this.does(2232, { Type, GoodsId, Count: 1 })));
    }
  }

  private levelOf(building: number): number {
    return this.tribe.town.buildings.find(({ Id }) => Id === building)?.Level ?? 0;
  }

  /** Whatever has grown least comes next. He waits for it, unless he has tools or enough diamonds. */
  private async build(): Promise<void> {
    const { town, person } = this.tribe;
    for (;;) {
      if (town.construction) {
        const { CostToolItem } = await this.ask(2225, { Type: 0 });
        await this.does(2226, { Type: 0, GoodsItem: encodeURIComponent(JSON.stringify(CostToolItem)) });
        const { CostMoney } = await this.ask(2225, { Type: 0 });
        if (person.Money - CostMoney < RESERVE) return;
        await this.does(2009, { TypeId: 0, IsShow: 1 });
      }
      for (const { Id } of town.buildings.toSorted((one, other) => one.Level - other.Level)) {
        if (!town.construction && (await this.does(2005, { Id }))) this.work();
      }
      if (!town.construction) return;
    }
  }

  private async research(): Promise<void> {
    const { levels } = this.tribe.research;
    const first = allRows('NeiChengTecData').filter(({ level }) => level === 0);
    const next = first.map(({ rowid }) => table('NeiChengTecData')[rowid + (levels[rowid] ?? 0)]!);
    for (const { bigtype, index } of next.sort((one, other) => one.costcoin - other.costcoin)) {
      if (this.tribe.research.running) return;
      if (await this.does(2217, { Type: bigtype, TypeId: index })) this.work();
    }
  }

  private work(): void {
    this.now += WORK;
    this.today.works += 1;
  }

  // The team

  private team(fits: (row: MonsterRow) => boolean = () => true): PetRecord[] {
    const races = new Set<number>();
    const best = this.tribe.monsters.items.toSorted((one, other) => worth(other) - worth(one));
    const team = best.filter(({ MonsterId }) => {
      const row = table('MonsterData')[MonsterId]!;
      if (SLIMES.includes(MonsterId) || races.has(row.raceType) || !fits(row)) return false;
      races.add(row.raceType);
      return true;
    });
    return team.slice(0, openPlaces(this.tribe.person.Level));
  }

  private power(): number {
    return this.team().reduce((sum, { CE }) => sum + CE, 0);
  }

  private async raiseTeam(): Promise<void> {
    const { monsters, bag, totems } = this.tribe;
    const team = this.team();
    for (const pet of team) {
      const others = monsters.items.filter((one) => !team.includes(one) && one.ST === 0);
      const same = others.filter(({ MonsterId }) => MonsterId === pet.MonsterId);
      const slimes = others.filter(({ MonsterId }) => SLIMES.includes(MonsterId));
      for (const { Id } of same) await this.does(2004, { PetId: pet.Id, Ids: list(Id) });
      for (const { Id } of slimes) await this.does(2003, { PetId: pet.Id, Ids: list(Id) });
      for (const { Id, Count } of bag.items.filter((item) => books.includes(item.Id))) {
        const lesson = { PetId: pet.Id, Id, Count };
        for (const SkillId of [1, 2, 3]) if (await this.does(2087, { ...lesson, SkillId })) break;
      }
      for (const { Id, TotemId } of totems.filter(({ MonsterId }) => MonsterId === 0)) {
        const PosId = table('TotemData')[TotemId]!.location;
        if (!pet.TotenList[PosId - 1]) await this.does(2035, { PetId: pet.Id, TotemId: Id, PosId });
      }
      await this.evolve(pet);
    }
  }

  /** Genes wake the small nodes of a page; the big one eats monsters of whose kind there are more. */
  private async evolve({ Id: PetId }: PetRecord): Promise<void> {
    const page = this.tribe.paths[PetId]?.nodes.slice(-5) ?? [];
    if (page.length === 0) await this.does(2137, { Id: PetId });
    for (const { Id } of page) while (await this.does(2138, { PetId, Id }));
    const pets = this.tribe.monsters.items;
    const doubles = pets.filter(({ MonsterId }, at) =>
      pets.some((one, i) => i < at && one.MonsterId === MonsterId),
    );
    for (const { Id } of doubles) {
      if (!ids(this.team()).includes(Id))
        await this.does(2138, { PetId, Id: page.at(-1)?.Id, MIds: list(Id) });
    }
    await this.does(2139, { Id: PetId });
  }

  // Battles

  /** Fights or sweeps whatever is worth it; false when nothing is left to do. */
  private async fightOn(): Promise<boolean> {
    const { stars } = this.tribe.stages;
    for (const stage of allRows('newStageCopyDetailData').filter(({ Id }) => !(Id in stars))) {
      if (this.mayWin(stage.Id) && (await this.storm(stage))) return true;
    }
    for (const tower of towers.keys()) if (await this.climb(tower + 1)) return true;
    return (await this.hunt()) || this.sweep();
  }

  private mayWin(place: number): boolean {
    return this.power() > MORE * (this.lostWith.get(place) ?? 0);
  }

  private async storm({ Id }: StageRow): Promise<boolean> {
    if (!(await this.does(2262, { Id }))) return false;
    const battle = await this.ask(2263, { MIds: list(...ids(this.team())) });
    const { Result, Time, IsDie } = await this.fight(battle, Id);
    await this.does(2264, { BattleId: battle.BattleId, Result, Time, IsDie });
    return true;
  }

  /** Each tower asks for another of `AttackKind`. */
  private async climb(Id: number): Promise<boolean> {
    if (triesLeft(this.tribe, Id) < 1) return false;
    const floor = 1000 * Id + this.tribe.towers.climbs[Id - 1]!.cleared + 1;
    const team = this.team((row) => row.aType === Id);
    if (team.length > 0 && this.mayWin(floor) && (await this.does(2064, { Id: floor }))) {
      const battle = await this.ask(2059, { Id: floor, MIds: list(...ids(team)) });
      const { Result } = await this.fight(battle, floor);
      return this.does(2060, { Id: floor, Result });
    }
    this.now += WORK;
    return this.does(2150, { Id: floor - 1 });
  }

  /** Goes for the strongest that the radar finds and he can beat. */
  private async hunt(): Promise<boolean> {
    if (!(await this.does(2129, { Id: jump.radar }))) return false;
    const { Items, LeftCount } = await this.ask(2024);
    const weaker = Items.filter(({ RivalCE, UserId }) => RivalCE < this.power() && this.mayWin(UserId));
    const prey = weaker.toSorted((one, other) => other.RivalCE - one.RivalCE)[0];
    if (!prey || LeftCount === 0 || !(await this.does(2021, { Id: prey.UserId }))) return false;
    const battle = await this.ask(2025, { Id: prey.UserId, Mids: list(...ids(this.team())) });
    const { Result } = await this.fight(battle, prey.UserId);
    const end = await this.ask(2026, { Id: prey.UserId, Result });
    if ('SlaveId' in end && end.SlaveId) this.today.caught += 1;
    return true;
  }

  /** Fights whoever holds him captive. If that was in vain, he pays the next time that he thinks of it. */
  private async winFreedom(): Promise<void> {
    const { SlaveOwner } = await this.ask(2001);
    if (!SlaveOwner) return;
    const { UserId: Id, IsRevenge } = await this.ask(2034);
    if (IsRevenge) {
      await this.does(2031, { Id });
      return;
    }
    const battle = await this.ask(2025, { Id, Type: 4, Mids: list(...ids(this.team())) });
    const { Result } = await this.fight(battle, Id);
    await this.does(2028, { Id, Result });
  }

  /** Boss stages hold fragments: of new monsters, and by turns of those in the team, for their stars. */
  private async sweep(): Promise<boolean> {
    const isForStars = this.today.sweeps % 2 === 1;
    const pets = isForStars ? this.team() : this.tribe.monsters.items;
    const fragments = pets.map(({ MonsterId }) => String(fragmentOf(MonsterId)));
    const isWanted = ({ wp }: StageRow) => fragments.some((id) => wp.includes(id)) === isForStars;
    const bosses = allRows('newStageCopyDetailData').filter(({ Type }) => Type === BOSS_STAGE);
    for (const { Id } of [...bosses.filter(isWanted), ...bosses]) {
      if (!(await this.does(2267, { Id, Count: 1 }))) continue;
      this.now += WORK / 2;
      this.today.sweeps += 1;
      return true;
    }
    return false;
  }

  private async fight(data: BattleData, place: number) {
    const battle = await openBattle(data);
    this.now += WAY + (await playOut(battle, FRAME));
    const isWon = !isAlive(battle.defendlist);
    if (!isWon) this.lostWith.set(place, this.power());
    this.today.battles += 1;
    this.today.lost += Number(!isWon);
    return {
      Result: Number(isWon),
      Time: BATTLE - battle._timecount,
      IsDie: battle.attacklist.filter(({ hero }) => hero._isdead).length,
    };
  }
}

/** Stars and rarity count for more than levels, which can be had. */
function worth({ MonsterId, CE, Star }: PetRecord): number {
  return CE * (1 + 0.1 * ((table('MonsterData')[MonsterId]?.pro ?? 0) + Star));
}

function ids(team: readonly PetRecord[]): number[] {
  return team.map(({ Id }) => Id);
}

function list(...numbers: number[]): string {
  return JSON.stringify(numbers);
}
