import { Arrange, animate, Component, copy, type Node, stopMotions, type TextKey, to } from '#engine';
import type { PetRecord } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { growUpAttri } from '../../ui/monsters/growUpAttri';

/** In the order of `AddValueList`. */
const names: readonly TextKey[] = [
  'PetScene.hp',
  'PetScene.wla',
  'PetScene.wf',
  'PetScene.ma',
  'PetScene.mf',
  'AutoTrans.3dc04a0',
  'AutoTrans.D3003014',
  'AutoTrans.3dc2da0',
  ['暴伤', '暴傷', 'Crit Damage'],
  'AutoTrans.D3003015',
  'AutoTrans.D3003021',
  'AutoTrans.D3003017',
  'AutoTrans.D3003016',
  ['格挡', '格擋', 'Block'],
  'AutoTrans.D3003022',
];
const physicalAttack = 1;
const magicAttack = 3;
/** From here on only what is raised is listed. */
const firstRare = 6;

const SECONDS = 0.1;
/** Where the list stands when it is closed, and how far its end lies from there when it is open; so for the arrow. */
const LIST = { closed: -80.5, open: -204.5 };
const ARROW = { closed: -231.5, open: -229.5 };

/** Lists what a monster's totems add to it. Where the list is longer than its room, an arrow pulls it up. */
export class TotemGains extends Component {
  attContentList!: Node;
  /** What its lines are copies of. */
  growUpAttri!: Node;
  jiaoTouBtn!: Node;

  private isOpen = false;

  initData({ AddValueList, FAttack, MAttack }: PetRecord): void {
    const { attContentList, jiaoTouBtn } = this;
    attContentList.destroyChildren();
    const lines = [...AddValueList.entries()].filter(([index, value]) => {
      if (index === magicAttack && FAttack > 0) return false;
      if (index === physicalAttack && MAttack > 0) return false;
      return index < firstRare || value !== 0;
    });
    for (const [index, value] of lines) attContentList.add(this.createLine(names[index]!, value));
    attContentList.need(Arrange).arrange();
    jiaoTouBtn.active = lines.some(([index, value]) => index >= firstRare && value > 0);
    this.isOpen &&= jiaoTouBtn.active;
    this.place(0);
  }

  onMoveRect2(): void {
    this.isOpen = !this.isOpen;
    this.place(SECONDS);
  }

  private createLine(name: TextKey, value: number): Node {
    const line = copy(this.growUpAttri);
    line.active = true;
    line.need(growUpAttri).initData2(phrase(name), '', Number(value).toFixed(2));
    return line;
  }

  private place(seconds: number): void {
    const { attContentList: list, jiaoTouBtn: arrow, isOpen } = this;
    const { height } = list;
    stopMotions(list);
    stopMotions(arrow);
    animate(list, to(seconds, { y: isOpen ? height + LIST.open : LIST.closed }));
    animate(arrow, to(seconds, { y: isOpen ? height + ARROW.open : ARROW.closed, angle: isOpen ? 180 : 0 }));
  }
}
