import {
  Component,
  DragonBones,
  Node,
  NodePool,
  type Point,
  type ProgressBar,
  resources,
  screen,
  sound,
} from '#engine';
import { CommonData } from '../../../core/CommonData';
import { BuffTextItem } from '../../../ui/effects/BuffTextItem';
import { pool, putBack } from '../../../ui/effects/pool';
import { SubHpLabel } from '../../../ui/effects/SubHpLabel';
import type { BuffEffect } from '../../interfaces';
import type { Lane } from '../interfaces';
import type { HeroClose } from './HeroClose';

/** Announces a star skill. */
interface Banner extends Component {
  initData(monster: number, skill: number, isAttack: boolean, slot: number, done: () => void): void;
}

/** Some monsters have figures beside their own, such as what they throw: "monster/", their bone id and one of these. */
const effectKinds = ['attack', 'skill1', 'skill2'] as const;
type EffectKind = (typeof effectKinds)[number];

/** What a unit of the older battle shows over itself and on the field. */
export abstract class UnitEffects extends Component {
  hpbar!: ProgressBar;
  bone!: DragonBones;

  logic!: Lane;
  hero!: HeroClose;

  private readonly pools = new Map<EffectKind, NodePool>();

  /** 1 when it looks towards the higher cells, else -1. */
  protected abstract readonly facing: 1 | -1;

  /** Where blows land. */
  getAttackPos(): Point {
    return { x: this.node.x, y: this.node.y + this.hero._data.hpheight / 2 };
  }

  /** Where a bone is on the field; its own place where it has none of this name. */
  getBonePos(name: string): Point {
    const bone = this.bone.bone(name);
    const { x, y } = bone ? this.bone.node.toWorld(bone.x, bone.y) : this.node.toWorld();
    return this.logic.bg.fromWorld(x, y);
  }

  protected showHealth(): void {
    const health = this.hero.getHpBarValue();
    this.hpbar.node.active = health > 0;
    this.hpbar.progress = health;
  }

  protected floatNumber(value: number, isHeal: boolean, isCrit: boolean, isBigSkill: boolean): void {
    const whole = Math.trunc(value);
    if (whole === 0) return;
    const label = this.over(this.logic.getHpLabelFromPool()).need(SubHpLabel);
    if (isHeal) label.init2(whole);
    else if (isBigSkill) label.init4(whole);
    else if (isCrit) label.init3(whole);
    else label.init(whole);
  }

  /** Pops up a sign over the unit. */
  addBuffTextEffect(sign: string): void {
    const caption = this.logic.getBuffTextFromPool();
    if (!caption) return;
    this.over(caption).y += CommonData.getRandomNum(-10, 10);
    caption.need(BuffTextItem).playBuff(sign);
  }

  /** Shows what a totem does, at a share of the unit's height. */
  addBuffEffect(effect: string, height = 0.5): BuffEffect {
    const { hpheight, scale } = this.hero._data;
    return this.logic.BuffMng.addBuffToTarget(this.node, { x: 0, y: hpheight * height }, scale, effect);
  }

  /** Above the health bar, never mirrored. */
  private over(node: Node): Node {
    const { x, y } = this.hpbar.node;
    this.node.add(node);
    node.moveTo(x, y);
    node.scaleX = this.facing;
    return node;
  }

  protected _initBuffPool(): void {
    const { boneid, scale } = this.hero._data;
    for (const kind of effectKinds) {
      const [path] = resources.list(`monster/${boneid}${kind}`, 'dragonbones');
      if (!path) continue;
      const nodes = new NodePool(() => {
        const node = new Node(kind);
        node.scale = scale;
        node.attach(DragonBones, { path });
        pool.set(node, nodes);
        return node;
      });
      this.pools.set(kind, nodes);
    }
  }

  _clearBuffPool(): void {
    for (const nodes of this.pools.values()) nodes.clear();
  }

  /** Something on its way over the field, if the monster has such a thing. Whoever asks moves it and puts it back. */
  createBullet(animation: string, kind: EffectKind): Node | null {
    const node = this.pools.get(kind)?.get();
    if (!node) return null;
    this.logic.bg.add(node);
    node.need(DragonBones).play(animation, { loop: true });
    return node;
  }

  /** What is seen where a blow has landed. */
  createJida(): void {
    const node = this.logic.getBuffFromJidaPool();
    const { x, y } = this.getAttackPos();
    this.logic.bg.add(node);
    node.moveTo(x, y);
    node
      .need(DragonBones)
      .play('')
      .then(() => putBack(node));
  }

  addSkillShowItem(skill: number, isAttack: boolean, monster: number): void {
    const { logic } = this;
    const node = logic.getSkillShowItemFromPool();
    const x = (screen.width - node.width) / 2;
    logic.bg.add(node);
    node.moveTo(isAttack ? -x : x, 0);
    const slot = logic.getSkillShowItemCount(isAttack);
    logic.addSkillShowItemCount(isAttack, 1);
    node.need<Banner>('monsterShowSkillItem').initData(monster, skill, isAttack, slot, () => {
      logic.addSkillShowItemCount(isAttack, -1);
      putBack(node);
    });
  }

  /** The call of a monster. */
  playEffect(name: string): void {
    if (name && CommonData._openMusicEffect !== 1) sound.play(`BattleEffect/bt_${name}`);
  }
}
