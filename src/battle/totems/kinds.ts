/*
 * Gives each totem skill id the handlers with which it reacts to battle events. A kind takes a
 * skill and answers just the handlers it needs; numbers and chances come from the skill's row.
 * Work handed to `onShowTutenSkill` runs when the effect has been played, while changes to a
 * blow's record are made at once, because `takeHurt` reads it right after the handlers. What
 * happens only once is remembered in the closure, so separately for each skill of each wearer.
 */
import { confuse, stun } from '../buffs/control';
import { lasting, protect, silence } from '../buffs/lasting';
import type { Totems, Unit, Wearer } from '../interfaces';
import { fixedHurt, type HurtRecord } from '../records';
import type { TotemSkill } from './TotemSkill';

/** What a totem skill does when something happens. Without an effect to show it does so at once. */
type Kind = (skill: TotemSkill) => Partial<Totems>;

/** Changes, or lives on, the blows of its wearer. */
export interface BlowSkill {
  onHurtAfter(target: Wearer, hurt: Pick<HurtRecord, 'Value' | 'IsCrit'>): void;
}
type BlowKind = (skill: TotemSkill<Wearer>) => BlowSkill;

/** Heals the wearer by a share of each blow. */
const leech: BlowKind = (skill) => ({
  onHurtAfter: (_target, hurt) => healAfterShow(skill, () => hurt.Value),
});

/** Hits harder who is weak, or who is well. */
const harder =
  (isMeant: (health: number, limit: number) => boolean): BlowKind =>
  (skill) => ({
    onHurtAfter(target, hurt) {
      // `trivalue` is in percent: at 40, a target with 400 of 1000 health is still weak, since the
      // limit itself counts. Its health is that before this blow.
      if (!isMeant(target.getHpBarValue(), skill._config.trivalue / 100)) return;
      hurt.Value = Math.floor(skill.raised(hurt.Value));
      skill.onShowTutenSkill();
      skill.onShowOtherTutenSkill(target);
    },
  });

/** The first fallen friend makes the wearer stronger for good. */
const revenge: Kind = (skill) => {
  let isStronger = false;
  return {
    onOtherDead(isAttack) {
      const { _hero } = skill;
      if (isStronger || isAttack !== _hero._isattack) return;
      // Set before the effect plays, so a second death meanwhile adds nothing.
      isStronger = true;
      skill.onShowTutenSkill(() => {
        // Adds only the gain over the base value, so other changes to `AttackValue` stay: base 100
        // and 50 percent add 50, whatever it is now.
        _hero.AttackValue += skill.raised(_hero.DataAttackValue) - _hero.DataAttackValue;
      });
    },
  };
};

const control =
  (hold: typeof stun): Kind =>
  (skill) => ({
    onHurtAfter(target) {
      const { debuff } = skill;
      if (debuff && skill.happens()) skill.onShowTutenSkill(() => hold(target, debuff));
    },
  });

/** Gives a part of each blow back. */
const reflect: Kind = (skill) => ({
  onGetHurt({ Sender, Value, Type }) {
    if (!Sender || Value <= 0 || !skill.happens()) return;
    // Sent with `null` as sender, so a reflecting attacker does not answer it and two such units
    // cannot go on forever.
    Sender.subHp(fixedHurt((Value * skill._config.addvalue) / 100, null, Type));
    skill.onShowTutenSkill();
  },
});

const damageCut: Kind = (skill) => ({
  onBattleBegin: () => skill.onShowTutenSkill(() => protect(skill._hero, skill.buff)),
});

/** Shields the whole side, by the wearer's health. */
const shieldAll: Kind = (skill) => ({
  onBattleBegin() {
    skill.onShowTutenSkill(() => {
      for (const friend of skill._hero.getFriendList()) shield(skill, friend);
    });
  },
});

/** The badly wounded wearer shields itself, once. */
const lastShield: Kind = (skill) => {
  let isUsed = false;
  return {
    onGetHurtAfter() {
      const { _hero, _config } = skill;
      // Runs after the loss of health, so the shield helps from the next blow on. At 0 health it
      // is too late.
      if (isUsed || _hero._hp <= 0 || _hero.getHpBarValue() > _config.trivalue / 100) return;
      isUsed = true;
      skill.onShowTutenSkill(() => shield(skill, _hero));
    },
  };
};

const revive: Kind = (skill) => ({
  onGetHurtAfter() {
    const { _hero } = skill;
    const { _fsm } = _hero._armor;
    // The roll comes before `fire`, which changes the state; from a state that does not allow
    // `relife` there is no return. `fall` then finds the unit `relifeing` and leaves it alive.
    if (_hero._hp > 0 || !skill.happens() || !_fsm.fire('relife')) return;
    _hero._armor.after(1, () => {
      // Health first: once the unit is idle, blows reach it again.
      _hero.addHp({ Value: skill.share(_hero._data.hp) });
      _fsm.fire('stoprelift');
    });
    skill.onShowTutenSkill();
  },
});

/** Leaves health to the weakest friend. */
const legacy: Kind = (skill) => ({
  onHeroDead() {
    const friend = skill._hero.getMinHpFriend();
    if (!friend) return;
    const heal = () => friend.addHp({ Value: skill.share(skill._hero._data.hp) });
    skill.onShowTutenSkill(heal, friend);
  },
});

const critLeech: BlowKind = (skill) => ({
  onHurtAfter(_target, hurt) {
    if (hurt.IsCrit) healAfterShow(skill, () => hurt.Value);
  },
});

const harderCrit: BlowKind = (skill) => ({
  onHurtAfter(target, hurt) {
    if (!hurt.IsCrit || !skill.happens()) return;
    hurt.Value = Math.floor(skill.raised(hurt.Value));
    skill.onShowOtherTutenSkill(target);
    skill.onShowTutenSkill();
  },
});

const feast: Kind = (skill) => ({
  onKillOther: () => healAfterShow(skill, () => skill._hero._data.hp),
});

/** Burns the killer. */
const lastCurse: Kind = (skill) => ({
  onHeroDead() {
    const { _hero, debuff } = skill;
    const { _killer: killer } = _hero;
    if (!killer || !debuff || !skill.happens()) return;
    skill.onShowTutenSkill();
    lasting(killer, debuff, {
      trigger: (percent) => killer.subHp(fixedHurt(Math.floor((_hero.AttackValue * percent) / 100))),
    });
  },
});

const hush: Kind = (skill) => ({
  onHurtAfter(target, hurt) {
    const { debuff } = skill;
    if (!debuff || !target._isCanDoBigSkill || !skill.happens()) return;
    hurt.break = 1;
    skill.onShowTutenSkill(() => silence(target, debuff));
  },
});

const betterHeals: Kind = (skill) => ({
  onHealCall(target, heal) {
    heal.Value = skill.raised(heal.Value);
    skill.onShowOtherTutenSkill(target);
  },
});

export const blowKinds = byId<BlowKind>([
  [[2, 3], leech],
  [[5, 6], harder((health, limit) => health <= limit)],
  [[8, 9], harder((health, limit) => health >= limit)],
  [[38, 39], critLeech],
  [[41, 42], harderCrit],
]);

export const kinds: Partial<Record<number, Kind>> = {
  ...blowKinds,
  ...byId<Kind>([
    [[11, 12], revenge],
    [[14, 15], control(confuse)],
    [[17, 18], control(stun)],
    [[20, 21], reflect],
    [[23, 24], damageCut],
    [[26, 27], shieldAll],
    [[29, 30], revive],
    [[32, 33], lastShield],
    [[35, 36], legacy],
    [[44, 45], feast],
    [[53, 54], lastCurse],
    [[56, 57], hush],
    [[59, 60], betterHeals],
  ]),
};

/** Each kind has a weaker and a stronger skill. */
function byId<Any>(list: [number[], Any][]): Partial<Record<number, Any>> {
  // The tables above call this while the module loads, which works because a function declaration
  // is hoisted. `[[2, 3], leech]` becomes `{ 2: leech, 3: leech }`.
  return Object.fromEntries(list.flatMap(([ids, kind]) => ids.map((id) => [id, kind])));
}

/**
 * Takes a function, so the amount is read when the effect is over, not when the blow lands. With
 * an `addvalue` of 50, a whole of 100 heals 50.
 */
function healAfterShow(skill: TotemSkill<Wearer>, whole: () => number): void {
  skill.onShowTutenSkill(() => skill._hero.addHp({ Value: skill.share(whole()) }));
}

function shield(skill: TotemSkill, unit: Unit): void {
  const buff = lasting(unit, skill.buff);
  // Measured by the wearer's present health, not by that of the shielded unit: 600 at 50 percent
  // gives 300.
  if (buff) buff.ShieldValue = skill.share(skill._hero._hp);
}
