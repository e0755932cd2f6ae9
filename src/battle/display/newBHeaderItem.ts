import { Component, Node, type ProgressBar, Sprite } from '#engine';
import { tables } from '../../core/tables/tables';

/** Of an icon. */
const SIZE = 18;

/** The head of a unit in the header, with its health and what lasts on it. */
export class newBHeaderItem extends Component {
  head!: Sprite;
  deadNode!: Node;
  bar!: ProgressBar;
  buffLayout!: Node;

  /** How many buffs of each group run; they share an icon. */
  private readonly buffIdCountList = new Map<number, number>();

  setHead(monsterId: number): void {
    this.head.image = tables.MonsterData[monsterId]?.pic ?? '';
    this.bar.progress = 1;
  }

  setDead(isDead: boolean): void {
    this.deadNode.active = isDead;
  }

  /** The share that is left. */
  updateHp(health: number): void {
    this.bar.progress = health;
  }

  addBuff(icon: string, group: number): void {
    const count = this.count(group, 1);
    if (count > 1) return;
    const node = new Node(String(group));
    node.widthFixed = node.heightFixed = true;
    node.resize(SIZE, SIZE);
    node.attach(Sprite, { image: `buffIcon/${icon}` });
    this.buffLayout.add(node);
  }

  removeBuff(group: number): void {
    if (this.count(group, -1) === 0) this.buffLayout.find(String(group))?.destroy();
  }

  private count(group: number, more: 1 | -1): number {
    const count = (this.buffIdCountList.get(group) ?? 0) + more;
    this.buffIdCountList.set(group, count);
    return count;
  }
}
