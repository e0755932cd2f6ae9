import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { loadPrefab, loadSkeleton, type Prefab, Spine } from '#engine';
import { fighter, record, rolls, run, skills, standInBattle } from '../../../test/battle';
import { openStage } from '../../../test/play';
import type { BattleMonsterData } from '../../core/CommonData/state';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import type { Battle } from '../interfaces';
import type { State, StateEvent } from '../units/StateMachine';
import { newMonsterPrefab } from './newMonsterPrefab';

// Replaces the module's functions with mocks, so that calls of toast can be counted.
vi.mock('../../core/toast');

const BEAR = 'Spine/1001/1001';
/** The bone id of a monster that shoots. */
const SLINGER = 1002;

/**
 * Takes `readonly` off, so that a test can swap the battle's managers, speed and flags.
 */
type Changing<T> = { -readonly [K in keyof T]: T[K] };

let prefab: Prefab;
let battle: Changing<Battle>;
/** Skeletons stay as long as somebody holds them. */
let held: unknown[];

beforeAll(async () => {
  const player = await openStage({});
  const paths = [BEAR, `Spine/${SLINGER}_fly/${SLINGER}_fly`];
  held = await player.during(Promise.all(paths.map((path) => loadSkeleton(path))));
  prefab = await player.during(loadPrefab('prefabs/newMonsterPrefab'));
});

beforeEach(() => {
  expect(held).toHaveLength(2);
  // Tests change the battle's speed, pause flag and managers, so none may inherit it from another.
  battle = standInBattle({ skeletonOf: () => BEAR });
  skills();
  rolls();
  // Constants are kept as text. A push takes 0.02 s for each cell, which the times of pushes and
  // knock-backs below rest on.
  Object.assign(tables, {
    ConstantData: { PushSpeed: { EnvValue: '0.02' }, jinchangjiansu: { EnvValue: '0.4' } },
  });
});

/** A unit that has come to its first cell. */
function enter(isAttack: boolean, cell: number, data: Partial<BattleMonsterData> = {}): newMonsterPrefab {
  // The order matters: initMonster takes the node's parent as the unit's row and its height less
  // `flyspace` as the ground, so the node must be on the field and in place before. Here the
  // ground comes out as 0. loadHero sets the handlers of the states, so it has to come before the
  // first event is fired.
  const node = prefab.create();
  battle.bg.node.add(node);
  const actor = node.need(newMonsterPrefab);
  const own = record(data);
  node.moveTo(battle.getGridPosX(cell), own.flyspace);
  actor.initMonster(own.Id, own, isAttack, cell, battle);
  actor.loadHero();
  run(0.1);
  actor._fsm.fire('init');
  (isAttack ? (battle.attacklist as newMonsterPrefab[]) : (battle.defendlist as newMonsterPrefab[])).push(
    actor,
  );
  return actor;
}

function ticks(actor: newMonsterPrefab, count: number): void {
  // A tick is 0.1 s of the battle, and the stage runs on by the real time for it: at `_timescale`
  // 0.5 that is 0.05 s.
  for (let done = 0; done < count; done += 1) {
    actor.onHeroUpdate();
    run(0.1 * battle._timescale);
  }
}

describe('on its own feet', () => {
  test('a unit walks to its enemy, strikes at the events of its animation, and waits for its next blow', () => {
    const enemy = fighter(battle, false, 22);
    const own = enter(true, 5, { walkspeed: 0.1 });
    ticks(own, 1);
    expect([own._fsm.current, own.bone.animation]).toEqual(['walking', 'walk']);
    // Both are ten cells wide and it reaches five.
    ticks(own, 3);
    // Half of each width and the reach make 5 + 5 + 5 = 15 cells, so it stops at 22 - 15 = 7.
    expect([own._fsm.current, own.hero.getGridId(), own.node.x]).toEqual(['attacking', 7, 70]);
    expect([own.bone.animation, enemy._hp]).toEqual(['attack', 1000]);
    ticks(own, 6);
    expect(enemy._hp).toBe(900);
    // The blow lasts 1.8 s in all, longer than its animation.
    ticks(own, 4);
    expect([own._fsm.current, own.bone.animation]).toEqual(['attacking', 'wait']);
    // The first blow is over after 18 ticks; these fifteen lead past its end and on to the strike
    // of the second.
    ticks(own, 15);
    expect(enemy._hp).toBe(800);
  });

  test('at double speed everything takes half of the time', () => {
    // 0.5 makes real times half as long, so the skeleton has to play at 1 / 0.5 = 2.
    battle._timescale = 0.5;
    const enemy = fighter(battle, false, 22);
    const own = enter(true, 5, { walkspeed: 0.1 });
    ticks(own, 10);
    expect([own.bone.speed, enemy._hp]).toEqual([2, 900]);
  });

  test('without anybody to attack it stands still, and the player learns it once', () => {
    battle.checkSideIsCanAttackOther = () => false;
    const flyer = fighter(battle, false, 20, { flyheightype: 2 });
    const own = enter(true, 10, { walkspeed: 0.1 });
    ticks(own, 2);
    expect(own._fsm.current).toBe('idle');
    // Two ticks have found nobody to hit, but the first has set `_isShowAttackTipLabel`, which
    // keeps the second silent.
    expect(toast).toHaveBeenCalledExactlyOnceWith(own, '无法攻击到这个高度的敌人！', 3);
    // Once the flyer is out of reach, approach walks towards it before it asks whether anybody can
    // be hit.
    flyer.addGridId(30);
    ticks(own, 1);
    expect(own._fsm.current).toBe('walking');
    flyer._isCannotBeAttacked = true;
    ticks(own, 2);
    expect([own._fsm.current, own.bone.animation]).toEqual(['idle', 'wait']);
  });

  // Each case makes isCanWalk false by another of its conditions. The push of 30 cells takes 30 ×
  // 0.02 = 0.6 s, so it still runs after the one tick.
  test.each<[string, (own: newMonsterPrefab) => void]>([
    ['rooted', (own) => Object.assign(own, { _isCanWalk: false })],
    ['never walking', (own) => Object.assign(own.hero, { _neverWalks: true })],
    ['being pushed', (own) => own.rushBack(30, own.hero)],
  ])('%s, it does not walk', (_why, hold) => {
    fighter(battle, false, 90);
    const own = enter(true, 10);
    hold(own);
    ticks(own, 1);
    expect(own._fsm.current).toBe('idle');
    // A move that is refused must still call back, with false, or whoever waits for it would wait
    // for good.
    const dashed = vi.fn();
    own.commonMoveAction(0.1, 100, 0, dashed);
    expect(dashed).toHaveBeenCalledExactlyOnceWith(false);
  });
});

describe('a star skill', () => {
  test('stops the battle until it has been announced', () => {
    // Both callbacks are kept instead of called, so the test decides when the banner and the glow
    // are over.
    let announced = () => {};
    let glowed = () => {};
    battle.SkillHeadMng = { AddSkillHead: (_layer, _skill, _side, _bone, shown) => (announced = shown) };
    battle.SkillEffectMng = { addEffectToTarget: (_layer, _place, _scale, done) => (glowed = done) };
    fighter(battle, false, 20);
    const own = enter(true, 10);
    ticks(own, 1);
    expect(own.bone.animation).toBe('attack');
    own.hero.doStarKill();
    expect(own._fsm.current).toBe('idle');
    ticks(own, 1);
    expect(own._fsm.current).toBe('attacking');
    // The cooldown is set when the announcement begins, and updateCoolTime has already run on it
    // later in the same tick.
    expect([own.bone.animation, own.hero._isInBigSkill, own.hero._coolTime]).toEqual(['wait', true, 49]);
    expect([own.node.parent, battle.stopAllTimer]).toEqual([battle.doStarSkillBg, expect.any(Function)]);
    expect(battle.stopAllTimer).toHaveBeenCalledOnce();
    expect(battle.resumeAllTimer).not.toHaveBeenCalled();
    // Until the banner is over, `_isGoingToDoBigSKill` makes onBreakAction return at once; a hit
    // that interrupts would otherwise cost the skill.
    own.onBreakAction(1);
    expect(own._fsm.current).toBe('attacking');
    // The end of the glow puts the unit back into its row; the end of the banner resumes the
    // battle and carries out the skill.
    glowed();
    announced();
    expect(own.node.parent).toBe(battle.bg.node);
    expect([own.bone.animation, own.hero._attackcommand]).toEqual(['skill2', null]);
    expect(battle.resumeAllTimer).toHaveBeenCalledOnce();
  });

  test('is not lost with a stun in between, nor cut short by an older blow', () => {
    const banners: (() => void)[] = [];
    battle.SkillHeadMng = { AddSkillHead: (_layer, _skill, _side, _bone, shown) => banners.push(shown) };
    fighter(battle, false, 20);
    const own = enter(true, 10);
    ticks(own, 10);
    own.onBreakAction(1);
    own.hero.doStarKill();
    run(1.5);
    ticks(own, 1);
    own._fsm.fire('dizz');
    // The banner ends while the unit is stunned, so the skill is not carried out. Its command is
    // cleared only when it is, which is why a second banner follows after the stun.
    banners[0]?.();
    expect(own.bone.animation).toBe('dizz');
    own._fsm.fire('dizzrecover');
    ticks(own, 1);
    banners[1]?.();
    expect(own.bone.animation).toBe('skill2');
    // The time of that blow would be over, and the next one begun.
    ticks(own, 10);
    expect(own.bone.animation).not.toBe('attack');
  });

  // The enemy is 80 cells away. With target 7 startsAnywhere fires the attack before approach
  // could choose to walk.
  test('needs nobody in reach when it works everywhere', () => {
    skills({}, { target: 7 });
    fighter(battle, false, 90);
    const own = enter(true, 10, { walkspeed: 1 });
    own.hero.doStarKill();
    ticks(own, 1);
    expect([own._fsm.current, own.bone.animation]).toEqual(['attacking', 'skill2']);
  });
});

describe('a hit', () => {
  const waiting = 'wait';

  // Columns: the events that lead to the state, the animation playing there, the kind of hit, then
  // the state and animation expected right after it. Kind 0 never interrupts. Kind 1 does so only
  // where the state machine accepts `break`; a walking unit just flinches.
  test.each<[string, StateEvent[], string, number, State, string]>([
    ['a light one, standing', [], waiting, 0, 'idle', 'underattack'],
    ['one that interrupts, standing', [], waiting, 1, 'breaking', 'underattack'],
    ['one that interrupts, walking', ['walk'], 'walk', 1, 'walking', 'underattack'],
    ['a light one in the middle of a blow', ['attack'], 'attack', 0, 'attacking', 'attack'],
    ['a light one after a blow', ['attack'], waiting, 0, 'attacking', 'underattack'],
    ['a hard one in the middle of a blow', ['attack'], 'attack', 1, 'breaking', 'underattack'],
    ['stunned', ['dizz'], 'dizz', 1, 'dizzing', 'dizz'],
  ])('%s', (_when, events, animation, breakKind, state, shows) => {
    const own = enter(true, 50);
    for (const event of events) own._fsm.fire(event);
    // The events are fired without ticks, so the animation that belongs to the moment is played by
    // hand. A blow does not loop, the others do.
    own.bone.play(animation, { loop: animation !== 'attack' });
    own.onBreakAction(breakKind);
    expect([own._fsm.current, own.bone.animation]).toEqual([state, shows]);
    if (shows !== 'underattack') return;
    // Long enough for the flinch to end. An interrupted unit then turns idle, while another takes
    // up its former animation again.
    run(1.5);
    const isInterrupted = state === 'breaking';
    expect([own._fsm.current, own.bone.animation]).toEqual(
      isInterrupted ? ['idle', waiting] : [state, animation],
    );
  });

  test('does not cost the unit the blow that begins as it ends', () => {
    const own = enter(true, 50);
    own._fsm.fire('attack');
    own.bone.play('wait', { loop: true });
    own.onBreakAction(0);
    // The listener puts its work off to the next frame, so the blow begins before recover runs.
    // Recover must then see that the unit no longer flinches, and leave the blow alone.
    own.spineCompleteListener({ animation: 'underattack', event: '' });
    own.bone.play('attack');
    run(0.1);
    expect(own.bone.animation).toBe('attack');
  });

  // A knock-back goes 4 cells against the way the unit looks, but not past 5 or 95. From 7 it
  // would reach 3 and is held at 5, so it moves 2 cells.
  test.each([
    { at: 50, isAttack: true, lands: 46 },
    { at: 50, isAttack: false, lands: 54 },
    { at: 7, isAttack: true, lands: 5 },
    { at: 5, isAttack: true, lands: 5 },
    // From beyond the last cells it comes back in.
    { at: 2, isAttack: true, lands: 5 },
    { at: 99, isAttack: false, lands: 95 },
  ])('a knock-back from cell $at ends on cell $lands', ({ at, isAttack, lands }) => {
    const own = enter(isAttack, at);
    own.onBreakAction(2);
    run(0.3);
    // Four cells take 15 × 4 × 0.02 = 1.2 s, two take 0.6 s, so both are still in the air after
    // 0.3 s. With no cells to go there is no jump.
    expect(own.node.y > 0).toBe(lands !== at);
    // A second hit in mid-air repeats the flinch but adds no second jump.
    own.onBreakAction(2);
    run(2);
    expect([own.hero.getGridId(), own.node.x, own.node.y]).toEqual([lands, 10 * lands, 0]);
  });

  test('pushes and pulls, one at a time, keep it on the lane', () => {
    const own = enter(true, 50);
    const enemy = fighter(battle, false, 55);
    const [first, second] = [vi.fn(), vi.fn()];
    // From 50 a push of 60 is cut to 45 cells and takes 0.9 s. The second push is dropped while
    // the first runs, and its callback is never called; the second pull is dropped likewise. That
    // gives 50 - 45 + 3 = 8.
    own.rushBack(60, enemy, first);
    own.rushBack(60, enemy, second);
    own.drawBodyHere(3, 0.5);
    own.drawBodyHere(3, 0.5);
    run(1.5);
    // Pulled three cells while it was pushed 45.
    expect([own.hero.getGridId(), first.mock.calls.length, second.mock.calls.length]).toEqual([8, 1, 0]);
    own.drawBodyHere(2);
    run(1.1);
    expect(own.node.x).toBe(100);
  });

  test('the confused stray to the end of the lane', () => {
    const own = enter(true, 90, { walkspeed: 0.1 });
    // Does nothing yet, as the unit is not confused. After the event it takes five steps of 0.1 s
    // and stops at 95 for want of room.
    own.confuseMove();
    own._fsm.fire('confuse');
    own.confuseMove();
    run(2);
    expect([own.hero.getGridId(), own._fsm.current]).toEqual([95, 'confusing']);
  });
});

test('a frozen unit stands still, whatever stops and goes on around it', () => {
  const own = enter(true, 50);
  own._fsm.fire('frozen');
  // Stopping and resuming both set the speed anew, and resuming must not wake a frozen skeleton.
  // The same holds below for a paused battle.
  own.stopSpineTimer();
  own.resumeSpineTimer();
  own.onInterruptLastAttack();
  expect(own.bone.speed).toBe(0);
  own._fsm.fire('frozencover');
  expect(own.bone.speed).toBe(1);
  battle._isTimePause = true;
  own._fsm.fire('dizz');
  own.resumeSpineTimer();
  expect(own.bone.speed).toBe(0);
});

test('the dead fall to the ground from where they are, and stay out of sight', () => {
  const own = enter(true, 50, { flyspace: 95 });
  const started = vi.fn();
  // Dies in mid-jump: the jump has to be stopped, or the rest of its arc would add to the fall and
  // the body would miss the ground.
  own.onBreakAction(2);
  run(0.3);
  expect(own.node.y).toBeGreaterThan(95);
  own.after(3, started);
  own.hero.subHp({
    Sender: null,
    Value: 5000,
    Type: 0,
    IsCrit: false,
    IsBigSkill: false,
    IsBlock: false,
    break: 1,
  });
  expect(battle.onHeroDead).toHaveBeenCalledExactlyOnceWith(true, 10001);
  expect([own._fsm.current, own.bone.animation]).toEqual(['dead', 'die']);
  // Four seconds cover the fall, which is over after 0.5 + 0.8 s, and the timer of 3 s. That timer
  // must still fire, so the node stays active and only its opacity drops to 0.
  ticks(own, 40);
  expect([own.node.y, own.node.opacity, own.node.active]).toEqual([0, 0, true]);
  expect(started).toHaveBeenCalledOnce();
});

test('a revive that nothing ends is over with the 101st tick', () => {
  const own = enter(true, 50);
  const ending = vi.spyOn(own.hero, 'onRelifeTimeout');
  own._fsm.fire('relife');
  // Adding 0.1 a hundred times in floating point gives slightly less than 10, so the limit is
  // reached one tick later.
  ticks(own, 100);
  expect([own._fsm.current, ending.mock.calls.length]).toEqual(['relifeing', 0]);
  ticks(own, 1);
  expect([own._fsm.current, ending.mock.calls.length]).toEqual(['idle', 1]);
});

test('numbers can be read whichever way the unit looks, and say what has happened', () => {
  const shown = vi.fn((_parent, _value: number, _kind: number) => battle.bg.node);
  battle.SubHpLabelManager = { addHpLabelToTarget: shown };
  const own = enter(false, 50);
  own.hero._hp = 250;
  // Fractions are cut off, so 55.5 shows as 55. Healing is decided first, then the values -1 and
  // 0, then a block, which therefore wins over the critical hit in the third call.
  own.createHpLabel(55.5);
  own.createHpLabel(40, false, true, true);
  own.createHpLabel(12, false, true, false, true);
  own.createHpLabel(0);
  own.createHpLabel(-1);
  own.createHpLabel(25, true);
  expect(shown.mock.calls.map(([, value, kind]) => [value, kind])).toEqual([
    [55, 0],
    [40, 5],
    [12, 6],
    [0, 4],
    [-1, 7],
    [25, 3],
  ]);
  const { hpbar } = own;
  expect([hpbar.progress, hpbar.bar?.shown]).toEqual([0.25, true]);
  // The unit is mirrored as it looks left, but its bar hangs on the field and is not.
  expect(hpbar.node.worldTransform.a).toBe(1);
  own.resetDir(fighter(battle, true, 60));
  expect([own.node.scaleX, hpbar.node.worldTransform.a]).toEqual([1, 1]);
  // Where it would lie under the header, it lies lower.
  const high = enter(true, 40, { hpheight: 244, flyspace: 190 });
  expect(high.hpbar.node).toMatchObject({ x: 400, y: 300 });
  // The bar is no child of the unit, so it would stay on the field if onDestroy did not remove it.
  high.node.destroy();
  run(0.1);
  expect(high.hpbar.node.exists).toBe(false);
});

test('hits show on the body that is hit', () => {
  const own = enter(true, 50);
  const enemy = enter(false, 60, { scale: 0.5 });
  skills({ beffect: 'hit_common' });
  own.addBEffectToTarget(enemy.hero);
  // The flag overrides the effect of the skill with `hit_wing`. The scale passed along is that of
  // the body hit, 0.5.
  own.hero._isInYinyiAttack = true;
  own.addBEffectToTarget(enemy.hero);
  const place = enemy.getBonePosLocal('body');
  expect(place.y).toBeGreaterThan(0);
  expect(vi.mocked(battle.JidaMangager.addToSpine).mock.calls).toEqual([
    [enemy.node, place, 'hit_common', 'hit', 0.5],
    [enemy.node, place, 'hit_wing', 'hit', 0.5],
  ]);
  // It looks to the left.
  expect(enemy.getBonePos('body').x).toBe(600 - place.x);
});

test('shots fly on the field until somebody takes them away, other effects go by themselves', () => {
  const own = enter(true, 50, { boneid: SLINGER, scale: 0.8 });
  const enemy = enter(false, 60, { scale: 0.5 });
  const shot = own.createBullet('animation');
  const ended = vi.fn();
  const still = own.createBullet2('fly', ended);
  // createBullet2 only builds the shot and sets its callback; the caller starts the animation.
  still.at('bone', Spine).play('animation');
  own.createEffect(enemy.hero, 'animation');
  const effect = enemy.node.children.at(-1);
  // Shots take the scale of the shooter, effects that of the target.
  expect([shot.at('bone').scale, effect?.at('bone').scale]).toEqual([0.8, 0.5]);
  run(3);
  // The looping shot stays, while the effect destroys its node when its animation ends.
  expect([shot.parent, effect?.exists]).toEqual([battle.bg.node, false]);
  expect(ended).toHaveBeenCalledExactlyOnceWith('animation');
});
