import { vi } from 'vitest';
import type { Actor, Battle, BuffEffect, Unit } from '../src/battle/interfaces';
import { newMonsterFsm } from '../src/battle/units/newMonsterFsm';
import type { BattleMonsterData } from '../src/core/CommonData/state';
import type { BuffConfig, SkillRow, SkillStep } from '../src/core/tables/rows';
import { tables } from '../src/core/tables/tables';
import { step } from '../src/engine/frame';
import { react } from '../src/engine/layout/react';
import { clock, setClock } from '../src/engine/time/clock';
import { show } from '../src/engine/tree/life';
import { Node } from '../src/engine/tree/node';
import { Spine } from '../src/engine/widgets/Spine';

/*
 * Plain objects in place of the parts of a battle that a test is not about. They do at once what takes its time in the
 * game, show nothing, and remember how they were called: `expect(unit._armor.createHpLabel).toHaveBeenCalled...`.
 */

/** The dice of the next rolls, each from 0 up to 1; after them comes 0.5. */
export function rolls(...dice: number[]): void {
  setClock(Date.now, () => dice.shift() ?? 0.5);
}

/** Lets motions and timers run for so many seconds. */
export function run(seconds: number): void {
  for (let left = seconds; left > 1e-6; left -= 0.05) step(0.05);
}

const effect: BuffEffect = {
  playOnceAndCallback: (done) => done?.(),
  playOnce() {},
  playForever() {},
  clear() {},
};

/** The lane has 100 cells of 10, from x 0. */
export function standInBattle(fields: Partial<Battle> = {}): Battle {
  const scene = new Node('scene');
  show(scene);
  const [field, beginPos, endPos] = [new Node('field'), new Node(), new Node()];
  scene.add(field);
  endPos.x = 1000;
  const relics = { triggerByTime: vi.fn(), triggerByDead: vi.fn() };
  return {
    _timescale: 1,
    _isTimePause: false,
    _isShowAttackTipLabel: false,
    beginPos,
    endPos,
    gridLength: 10,
    maxindex: 100,
    getGridPosX: (cell) => cell * 10,
    getGridFromPosx: (x) => Math.floor(x / 10),
    skeletonOf: (boneId) => `Spine/${boneId}/${boneId}`,
    bg: { node: field },
    doStarSkillBg: new Node(),
    skillHeadBg: new Node(),
    attacklist: [],
    defendlist: [],
    onBeginHeroEnter: vi.fn(),
    onHeroDead: vi.fn(),
    stopAllTimer: vi.fn(),
    resumeAllTimer: vi.fn(),
    getStarNum: () => 20,
    costStarNum: vi.fn(),
    checkSideIsCanAttackOther: () => true,
    header: { addBuffToHead: vi.fn(), removeBuffToHead: vi.fn() },
    shanAni: { startAni: vi.fn() },
    SubHpLabelManager: { addHpLabelToTarget: () => new Node() },
    JidaMangager: { addToSpine: vi.fn() },
    SkillEffectMng: { addEffectToTarget: (_parent, _position, _scale, done) => done() },
    YinyiMng: {
      farAttackYinyi: vi.fn((_parent, _animation, _start, _end, _seconds, done) => {
        done?.();
        return new Node();
      }),
    },
    SkillHeadMng: { AddSkillHead: (_parent, _skill, _isAttack, _boneId, shown) => shown() },
    BuffMng: { addBuffToTarget: () => effect },
    BuffTextMng: { addBuffTextToTarget: () => new Node() },
    HolySkillEffectMng: {
      initSkillsBar: vi.fn(),
      removeBar: vi.fn(),
      getEffectNode: () => ({ showPer: vi.fn() }),
    },
    getHolySkillsMng: () => relics,
    ...fields,
  };
}

const NORMAL = 11;
const PASSIVE = 21;
const STAR = 31;

/** A skill's row, its lists not yet as text. */
type Skill = Partial<SkillRow> & { buffs?: BuffConfig[]; debuffs?: BuffConfig[]; steps?: SkillStep[] };

function row({ buffs, debuffs, steps, ...fields }: Skill): Partial<SkillRow> {
  const lists = { buffaddvalue: buffs, buffsubvalue: debuffs, triggervalue: steps };
  const texts = Object.entries(lists).map(([name, list]) => [name, list ? JSON.stringify(list) : '']);
  const plain = { cd: 50, energy: 5, range: 0, value: 100, break: 0, anitime: 80, soundelay: 20, tripro: -1 };
  return { ...plain, ...Object.fromEntries(texts), ...fields };
}

/**
 * Fills the skills of all fighters anew: what is given, and otherwise a plain blow and a plain star skill, without extra
 * effects.
 */
export function skills(normal: Skill = {}, star: Skill = {}, passive?: Skill): void {
  Object.assign(tables, {
    monsterNewSkillData: {
      [NORMAL]: row({ Id: NORMAL, type: 3, ...normal }),
      [STAR]: row({ Id: STAR, type: 1, ...star }),
      ...(passive && { [PASSIVE]: row({ Id: PASSIVE, type: 2, ...passive }) }),
    },
  });
}

/** A buff of so many seconds; one that acts again and again does so `every` so many. */
export function lasts(seconds: number, Value = 0, every = 0): BuffConfig {
  return {
    Buffid: 0,
    Lasttime: seconds * 100,
    TriggerTime: every * 10,
    Value,
    Freshtype: 0,
    Stackvalue: 0,
  };
}

/** Lets time go by for motions and buffs, ten ticks a second. */
export function pass(battle: Battle, seconds: number): void {
  for (let left = Math.round(seconds * 10); left > 0; left -= 1) {
    run(0.1);
    for (const { hero } of [...battle.attacklist, ...battle.defendlist]) {
      for (const buff of hero._bufflist.filter((buff) => buff.update())) {
        hero._bufflist.splice(hero._bufflist.indexOf(buff), 1);
      }
    }
  }
}

const plainFighter = {
  Id: 1,
  MonsterId: 10001,
  boneid: 0,
  hp: 1000,
  fattack: 100,
  mattack: 0,
  fdef: 0,
  mdef: 0,
  level: 1,
  miss: 0,
  hit: 10000,
  crit: 0,
  critDamage: 1500,
  toughness: 0,
  bloodsucking: 0,
  sunderArmor: 0,
  penetrate: 0,
  block: 0,
  damagereduction: 0,
  flyheightype: 0,
  attackheightype: 0,
  _attackheightype: 0,
  flyspace: 0,
  heroWidth: 10,
  range: 5,
  walkspeed: 0.5,
  attackspeed: 1,
  bulletspeed: 0.1,
  scale: 1,
  hpheight: 100,
  totemlist: [],
  skill1id: NORMAL,
  skill2id: PASSIVE,
  skill3id: STAR,
};

/** A plain monster with the values that are given. */
export function record(data: Partial<BattleMonsterData> = {}): BattleMonsterData {
  return { ...plainFighter, curhp: data.hp ?? plainFighter.hp, ...data } as BattleMonsterData;
}

type Fighter = ReturnType<typeof newMonsterFsm.createHero>;

/** A unit on one side of the battle; the class of its `boneid`, with a plain actor. */
export function fighter(
  battle: Battle,
  isAttack: boolean,
  cell: number,
  data: Partial<BattleMonsterData> = {},
): Fighter {
  const node = new Node('unit');
  node.x = battle.getGridPosX(cell);
  battle.bg.node.add(node);
  const bone = {
    animation: '',
    play: vi.fn(async (animation: string) => {
      bone.animation = animation;
    }),
  };
  const bullet = (): Node => {
    const made = new Node('bullet');
    const skeleton = new Node('bone');
    skeleton.attach(Spine);
    made.add(skeleton);
    battle.bg.node.add(made);
    return made;
  };
  let hero: Fighter;
  const actor: Actor = {
    node,
    bone,
    get hero() {
      return hero;
    },
    _fsm: newMonsterFsm.initFsm(),
    _logic: battle,
    isattack: isAttack,
    isreverse: false,
    _isCanWalk: true,
    _isPushBack: false,
    after: (seconds, task) => void clock.after(seconds, task),
    onInterruptLastAttack: vi.fn(),
    addTimerEndStopAttack: vi.fn(),
    stopSpineTimer: vi.fn(),
    resumeSpineTimer: vi.fn(),
    createHpLabel: vi.fn(),
    onBreakAction: vi.fn(),
    resetDir: vi.fn(),
    resetDirByBool: vi.fn(),
    rushBack: vi.fn((_cells, _pusher, done) => done?.()),
    drawBodyHere: vi.fn(),
    confuseMove: vi.fn(),
    commonMoveAction: vi.fn((_seconds, x, _y, done) => {
      node.x += x;
      hero.readCell();
      done(true);
    }),
    doShake: vi.fn(),
    getBonePos: () => ({ x: node.x, y: node.y }),
    getBonePosLocal: () => ({ x: 0, y: 0 }),
    createBullet: vi.fn(bullet),
    createBullet2: vi.fn(bullet),
    createEffect: vi.fn(),
    addBEffectToTarget: vi.fn(),
    addBuffEffect: vi.fn(() => effect),
    addBuffText: vi.fn(() => new Node()),
    playEffect: vi.fn(),
  };
  hero = newMonsterFsm.createHero(record(data), isAttack, cell, actor);
  actor._fsm.fire('init');
  (isAttack ? battle.attacklist : battle.defendlist).push(actor);
  return hero;
}

export const healthOf = (units: readonly Unit[]): number[] => units.map(({ _hp }) => _hp);

/** The last effect that a unit has shown strikes, and ends. */
export function playEffect({ _armor }: Unit): void {
  const { calls, results } = vi.mocked(_armor.createBullet2).mock;
  react(results.at(-1)!.value.at('bone', Spine).event, { animation: '', event: 'hit' });
  calls.at(-1)![1]('');
}
