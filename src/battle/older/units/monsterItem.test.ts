/*
 * Plays whole scenes of the older battle with real prefabs and figures on a faked lane. The stage
 * and the prefabs are loaded once, while lane, units and records are made anew for each test. A
 * unit has to be brought in by enter, which leaves it idle and known to the others. After that
 * fight drives the units tick by tick, whereas run only lets time pass, for motions and animations
 * that need no tick.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { DragonBones, loadPrefab, loadSkeleton, Node, type Prefab, scenes } from '#engine';
import { record, rolls, run, skills } from '../../../../test/battle';
import { emptyScene } from '../../../../test/empty-scene';
import { openStage, type Player } from '../../../../test/play';
import type { BattleMonsterData } from '../../../core/CommonData/state';
import { BattleBuffMng } from '../../buffs/BattleBuffMng';
import type { State, StateEvent } from '../../units/StateMachine';
import type { Lane } from '../interfaces';
import { monsterItem } from './monsterItem';

const BEAR = 1001;
const FIGURE = `monster/${BEAR}/${BEAR}`;

/**
 * Lifts readonly, so that a test can change the battle speed of a lane already in use.
 */
type Changing<T> = { -readonly [K in keyof T]: T[K] };

let player: Player;
let prefabs: Record<'monsterItem' | 'monsterItemBoss' | 'SubHpLabel' | 'BuffTextItem', Prefab>;
/** Skeletons stay as long as somebody holds them. */
let held: unknown;

let lane: Changing<Lane>;
let units: monsterItem[];
let records: BattleMonsterData[];

beforeAll(async () => {
  player = await openStage({ 'Plain.scene.tsx': emptyScene });
  await player.opens('Plain');
  held = await player.during(loadSkeleton(FIGURE));
  const load = (name: string) => player.during(loadPrefab(`prefabs/${name}`));
  prefabs = {
    monsterItem: await load('monsterItem'),
    monsterItemBoss: await load('monsterItemBoss'),
    SubHpLabel: await load('SubHpLabel'),
    BuffTextItem: await load('BuffTextItem'),
  };
});

/** A lane of 100 cells on which everybody's enemy is the only other unit. */
beforeEach(() => {
  expect(held).toBeDefined();
  skills({}, { value: 150 });
  rolls();
  units = [];
  records = [];
  const bg = new Node('bg');
  scenes.running.add(bg);
  // Takes no notice of cell and range, so all three searches find the same unit at any distance.
  // Whether it is in reach is left to cheackIsCanAttack.
  const enemyOf = (isAttack: boolean) =>
    units.find(({ hero, isattack }) => isattack !== isAttack && !hero._isdead) ?? null;
  lane = {
    _timescale: 1,
    gridLength: 10,
    beginPos: { x: 0, y: 0 },
    endPos: { x: 1000, y: 0 },
    bg,
    // Has to agree with gridLength, as steps move a node by gridLength and entering uses this.
    getGridPosX: (cell) => cell * 10,
    recordOf: (id) => records[id]!,
    findEnemy: enemyOf,
    findNearEnemy: enemyOf,
    findNearEnemy2: enemyOf,
    onBeginHeroEnter: vi.fn(),
    onNextRoundHeroEnter: vi.fn(),
    onHeroDead: vi.fn(),
    // Stays at 20 whatever is spent, because the mocks below only record their calls.
    getStarNum: (isAttack) => (isAttack ? 20 : 0),
    addStarNum: vi.fn(),
    costStarNum: vi.fn(),
    getHpLabelFromPool: () => prefabs.SubHpLabel.create(),
    getBuffTextFromPool: () => prefabs.BuffTextItem.create(),
    // createJida plays an animation on this node, so it needs a DragonBones.
    getBuffFromJidaPool: () => {
      const node = new Node('jida');
      node.attach(DragonBones);
      return node;
    },
    getSkillShowItemFromPool: () => new Node('banner'),
    getSkillShowItemCount: () => 0,
    addSkillShowItemCount: vi.fn(),
    BuffMng: new BattleBuffMng(),
  };
});

async function enter(
  isAttack: boolean,
  cell: number,
  data: Partial<BattleMonsterData> = {},
  prefab: 'monsterItem' | 'monsterItemBoss' = 'monsterItem',
): Promise<monsterItem> {
  // The node is put on its cell beforehand, so the walk in takes no time and the short run is
  // enough to end it. Only then does init make the unit idle, and only idle units act on a tick.
  const node = prefabs[prefab].create();
  lane.bg.add(node);
  node.x = cell * 10;
  const unit = node.need(monsterItem);
  // push returns the new length, so the id is the index under which recordOf finds the record.
  const id = records.push(record({ boneid: BEAR, walkspeed: 0.1, ...data })) - 1;
  unit.initMonster(id, isAttack, cell, lane);
  // The banner of the lane is a bare node without the component that the real method needs.
  vi.spyOn(unit, 'addSkillShowItem').mockReturnValue();
  await player.during(unit.loadhero());
  run(0.1);
  unit._fsm.fire('init');
  units.push(unit);
  return unit;
}

function fight(seconds: number): void {
  // Rounded, since a product such as 0.7 * 10 need not be whole. Each tick is 0.1 seconds of
  // battle, scaled like the walking steps.
  for (let ticks = Math.round(seconds * 10); ticks > 0; ticks -= 1) {
    for (const unit of units) unit.onHeroUpdate();
    run(0.1 * lane._timescale);
  }
}

const looks = ({ _fsm, bone }: monsterItem) => [_fsm.current, bone.animation];

test('two units meet, strike at the events of their figures, and one falls', async () => {
  const own = await enter(true, 10);
  const enemy = await enter(false, 41, { hp: 300, fattack: 10 });
  expect(lane.onBeginHeroEnter).toHaveBeenCalledTimes(2);
  fight(0.5);
  expect([looks(own), looks(enemy)]).toEqual([
    ['walking', 'walk'],
    ['walking', 'walk'],
  ]);
  fight(0.5);
  // They start 31 cells apart, so 14 means 17 steps in all: one has stopped a step before the
  // other.
  const apart = enemy.hero.getGridId() - own.hero.getGridId();
  expect([apart, looks(own), enemy.hero._hp]).toEqual([14, ['attacking', 'attack'], 300]);
  fight(0.6);
  expect([enemy.hero._hp, own.hero._hp]).toEqual([200, 990]);

  // The second order comes while the first is pending and must not be charged again.
  own.hero.doStarKill();
  own.hero.doStarKill();
  expect(lane.costStarNum).toHaveBeenCalledExactlyOnceWith(true, 5);
  fight(0.6);
  expect([own.bone.animation, looks(enemy)]).toEqual(['skill2', ['dead', 'die']]);
  expect(lane.onHeroDead).toHaveBeenCalledExactlyOnceWith(false, 10001);
  own._fsm.fire('win');
  run(2);
  expect([looks(own), enemy.node.opacity, own.hero._isInBigSkill]).toEqual([['wining', 'win'], 0, false]);
  own.onNextRoundMove();
  // Even from cell 10 the way to 1050 takes 0.1 * 95 / 3, about 3.2 seconds.
  run(4);
  expect(own.node.x).toBe(1050);
  expect(lane.onNextRoundHeroEnter).toHaveBeenCalledExactlyOnceWith(true);
});

test('what a unit throws strikes when it arrives', async () => {
  const own = await enter(true, 10, { boneid: 1002, range: 60, bulletspeed: 0.05 });
  const enemy = await enter(false, 60, { fattack: 0 });
  // Seconds per cell, so the target practically stands still while the shot flies.
  enemy.hero._walkspeed = 1000;
  fight(0.9);
  const shot = () => lane.bg.find('attack');
  expect([own._fsm.current, shot()?.shown, enemy.hero._hp]).toEqual(['attacking', true, 1000]);
  fight(2.5);
  expect(enemy.hero._hp).toBe(900);
});

test('a star skill that was paid for comes in the end, or its price is given back', async () => {
  const own = await enter(true, 10);
  const enemy = await enter(false, 20, { hp: 5000, fattack: 1000 });
  own.hero.doStarKill();
  fight(0.2);
  expect(own.bone.animation).toBe('skill2');
  // A heavy blow interrupts it.
  own.hero.takeBlow(enemy.hero, 0.3);
  expect(own.bone.animation).toBe('underattack');
  // Without this, further heavy blows could interrupt the skill again.
  enemy.hero._fattack = 0;
  fight(1.8);
  expect([enemy.hero._hp, own.hero._isInBigSkill]).toEqual([4800, false]);

  own.hero._coolTime = 0;
  // Paid for but cut off by the win before it strikes, so the 5 stars come back.
  own.hero.doStarKill();
  own._fsm.fire('win');
  expect(lane.addStarNum).toHaveBeenCalledExactlyOnceWith(true, 5);
  // On the way to the next wave nothing can be paid for that would be lost.
  own.hero.doStarKill();
  expect(lane.costStarNum).toHaveBeenCalledTimes(2);
});

test.each<[StateEvent, State]>([
  ['relife', 'relifeing'],
  ['catch', 'catching'],
  ['win', 'wining'],
])('after %s no blow reaches a unit, and the end of the battle does', async (event, state) => {
  const [own, enemy] = [await enter(true, 10), await enter(false, 20)];
  own._fsm.fire(event);
  own.hero.takeBlow(enemy.hero, 100);
  // fire answers true when the state allows the event, so losing must stay possible from each of
  // these states.
  expect([own._fsm.current, own.hero._hp, own._fsm.fire('lose')]).toEqual([state, 1000, true]);
});

test('a knock-back goes against where the unit looks, and a boss stands', async () => {
  const own = await enter(true, 40);
  const enemy = await enter(false, 60);
  const boss = await enter(false, 90, {}, 'monsterItemBoss');
  for (const unit of units) unit.rushBack(2);
  run(0.1);
  // Attackers look towards higher cells and are pushed to lower ones, 40 to 38, and the other side
  // the opposite way, 60 to 62.
  expect(units.map(({ hero, node }) => [hero.getGridId(), node.x])).toEqual([
    [38, 380],
    [62, 620],
    [90, 900],
  ]);
  own.resetDir(enemy);
  fight(1);
  expect([boss.node.x, boss.hero._isInBigSkill]).toEqual([900, false]);
  // No onHeroUpdate happens in this time, so the star skill of the boss does not depend on ticks.
  run(29);
  expect(boss.hero._isInBigSkill).toBe(true);
});

test('the confused stray at the same pace at any battle speed', async () => {
  const own = await enter(true, 10);
  lane._timescale = 0.5;
  own._fsm.fire('confuse');
  own.confuseMove();
  run(0.35);
  // At 0.1 seconds a cell three steps are done and a fourth is under way. Scaled by 0.5 it would
  // have been seven.
  expect(own.hero.getGridId()).toBe(13);
  own._fsm.fire('confuserecover');
  run(0.5);
  // The step under way is finished, 13 to 14, and no other follows, since confuseMove checks the
  // state first.
  expect(own.hero.getGridId()).toBe(14);
});

test('another figure stands in for one that cannot be loaded', async () => {
  // Has to be there first: its bone id is the one tried after 77 fails.
  await enter(true, 10);
  const odd = await enter(false, 40, { boneid: 77 });
  player.expectsError('monster/77/77');
  expect(odd.bone.path).toBe(FIGURE);
});
