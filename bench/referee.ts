import type { newMonsterPrefab } from '../src/battle/actor/newMonsterPrefab';
import { newHeroBuff } from '../src/battle/buffs/newHeroBuff';
import type { newBattleLogic } from '../src/battle/newBattleLogic';

/** Seconds after which a monster that does nothing is stuck. */
const STUCK = 15;

/** What is gained for the rest of a battle: by two monsters, by their skeletons, and through two bonuses of totems. */
const forGood: Record<number, string> = { 1003: '_penetrate', 1005: '_fattack' };
const revenge = [11, 12];

/** The buffs of all battles, and how many of them those kept out that ran on the unit already. */
export const buffs = { tried: 0, refused: 0 };

const judge: (this: newHeroBuff) => boolean = Reflect.get(newHeroBuff.prototype, 'isRefused');
Reflect.set(newHeroBuff.prototype, 'isRefused', function (this: newHeroBuff) {
  const isRefused = judge.call(this);
  buffs.tried += 1;
  buffs.refused += Number(isRefused);
  return isRefused;
});

/** Watches a battle, from before anybody has walked in, for what must not happen in any. */
export class Referee {
  readonly faults = new Set<string>();
  private readonly before = new Map<newMonsterPrefab, Values>();
  private readonly last = new Map<newMonsterPrefab, { action: string; since: number }>();
  private seconds = 0;

  constructor(private readonly battle: newBattleLogic) {
    for (const actor of this.living) this.before.set(actor, valuesOf(actor));
  }

  private get living(): newMonsterPrefab[] {
    const { attacklist, defendlist } = this.battle;
    return [...attacklist, ...defendlist].filter(({ hero }) => !hero._isdead);
  }

  private blame({ hero }: newMonsterPrefab, fault: string): void {
    this.faults.add(`${hero._data.boneid} ${fault}`);
  }

  /** Nobody who could fight stands still for good. */
  look(seconds: number): void {
    if (this.battle._isTimePause) return;
    this.seconds += seconds;
    for (const actor of this.living) {
      const { hero, node, bone, _fsm } = actor;
      const action = `${_fsm.current}, "${bone.animation}" at ${Math.round(node.x)}`;
      const last = this.last.get(actor);
      const isWaiting = _fsm.is('idle') && (hero._neverWalks || !hero.getNearEnemy());
      // At the end of the lane it stands until that wears off; with lucky dice it never does.
      const isConfused = _fsm.is('confusing') && hero._bufflist.some((buff) => !buff._isend);
      if (last?.action !== action || isWaiting || isConfused)
        this.last.set(actor, { action, since: this.seconds });
      else if (this.seconds - last.since > STUCK) this.blame(actor, `is stuck: ${action}`);
    }
  }

  /** Without buffs everybody is as before. `rest` lets what still flies and falls arrive. */
  async end(rest: () => Promise<void>): Promise<void> {
    for (const { hero } of this.living) hero.clearState();
    await rest();
    for (const { hero } of this.living) for (const buff of hero._bufflist) buff.doPlayEnd();
    await rest();
    for (const actor of this.living) {
      const before = this.before.get(actor);
      for (const [name, value] of Object.entries(valuesOf(actor))) {
        const isSame = Math.abs(Number(value) - Number(before?.[name])) < 1e-6;
        if (!isSame && !isForGood(actor, name)) {
          this.blame(actor, `keeps ${name} ${value}, not ${before?.[name]}`);
        }
      }
    }
  }
}

function isForGood({ hero }: newMonsterPrefab, name: string): boolean {
  const { boneid, totemlist } = hero._data;
  const isAvenger = totemlist.some((id) => revenge.includes(id));
  return forGood[boneid] === name || (isAvenger && ['_fattack', '_mattack'].includes(name));
}

type Values = Record<string, number | boolean>;

/** All that buffs and skills may change for a while. */
function valuesOf({ hero, node, _isCanWalk }: newMonsterPrefab): Values {
  const { _fattack, _mattack, _fdef, _mdef, _hit, _attackspeed, _walkspeed, _sunderArmor, _penetrate } = hero;
  const { _flyheightype, _isCanDoBigSkill, _isCannotBeAttacked, _isMustBeAttack, _isInRefletEffet } = hero;
  return {
    ...{ _fattack, _mattack, _fdef, _mdef, _hit, _attackspeed, _walkspeed, _sunderArmor, _penetrate },
    ...{
      _flyheightype,
      _isCanDoBigSkill,
      _isCannotBeAttacked,
      _isMustBeAttack,
      _isInRefletEffet,
      _isCanWalk,
    },
    health: hero._data.hp,
    height: Math.round(node.y),
  };
}
