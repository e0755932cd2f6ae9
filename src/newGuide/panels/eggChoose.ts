import { Component, type Node, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { RewardEntry } from '../../core/records';
import type { sanItemSelTips } from '../../monsters/relics/sanItemSelTips';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import type { monsterShow } from '../../ui/rewards/monsterShow';
import { newMonsterOf } from '../../ui/rewards/present-monster';
import { tell } from '../tell';

declare module '../../core/panels' {
  interface Panels {
    eggChoose: eggChoose;
  }
}

declare module '../../core/records' {
  interface GameReplies {
    /** The player's first egg is the item `Id`. Tells who has hatched, if that has happened at once. */
    2128: { GetGoods?: RewardEntry[] } | null;
  }
}

/** In the order in which they lie in the nest. */
const eggs: readonly { item: number; kind: Words }[] = [
  { item: 320002, kind: ['SSR攻击型', 'SSR攻擊型', 'SSR attack'] },
  { item: 320001, kind: ['SSR辅助型', 'SSR輔助型', 'SSR support'] },
  { item: 320003, kind: ['SSR防御型', 'SSR防禦型', 'SSR defence'] },
];

const ABOUT: Words = [
  '<outline color=#20375c>根据基因检测这颗蛋以后将会孵化出 <color=#6bff23>【{0}】</c>怪兽</outline>',
  '<outline color=#20375c>根據基因檢測這顆蛋以後將會孵化出 <color=#6bff23>【{0}】</c>怪獸</outline>',
  '<outline color=#20375c>Its genes say that an <color=#6bff23>{0}</c> monster will hatch from this egg</outline>',
];

/** A new player chooses the egg from which the first monster hatches. */
export class eggChoose extends Component {
  /** Holds the eggs. */
  eggContent!: Node;
  selTips!: sanItemSelTips;
  desRichText!: RichText;

  /** From 1 on; 0 while the player has not chosen. */
  private curSelIndex = 0;
  private onOkFunc = (): void => {};
  private readonly hatching = new OneAtATime();

  /** Settles when the player has his first monster. */
  open(): Promise<void> {
    this.node.active = true;
    return new Promise((chosen) => {
      this.onOkFunc = chosen;
    });
  }

  onClickEgg(_button: unknown, index: string): void {
    this.onSelEgg(Number(index));
  }

  /** Another one than before. */
  onClickRandomBtn(): void {
    let index = this.curSelIndex;
    while (index === this.curSelIndex) index = CommonData.getRandomNum(1, eggs.length);
    this.onSelEgg(index);
  }

  onClickOkBtn(): void {
    const egg = eggs[this.curSelIndex - 1];
    if (!egg) {
      tell(this, phrase(['请选择一个蛋', '請選擇一個蛋', 'Choose an egg first']));
      return;
    }
    this.hatching.run(() => this.hatch(egg.item));
  }

  /** Servers refuse whoever has his egg already, as after a restart: he goes on. All others choose again. */
  private async hatch(Id: number): Promise<void> {
    const { ErrorCode, ErrorInfo, Data } = await Scut.ask({ ActionId: 2128, Id }, { showErrors: false });
    const isDone = ErrorCode === 0 || (await hasMonster());
    if (!this.exists) return;
    if (isDone) {
      const [monster] = Data?.GetGoods ?? [];
      if (monster) await this.present(monster);
      this.onOkFunc();
      this.node.destroy();
    } else if (ErrorInfo) tell(this, ErrorInfo);
  }

  /** Lets the monster appear in place of the eggs: touches reach nothing below the tutorial's own panels. */
  private async present(monster: RewardEntry): Promise<void> {
    const panel = await dymaicLoader.instance.load('prefabs/monsterShow', this);
    if (!panel || !this.exists) return;
    this.node.parent?.add(panel);
    this.node.active = false;
    await panel.need<monsterShow>('monsterShow').initData(newMonsterOf(monster));
    // The tutorial's layer outlives the scene that the panel belongs to.
    panel.destroy();
  }

  private onSelEgg(index: number): void {
    this.curSelIndex = index;
    const [egg, node] = [eggs[index - 1], this.eggContent.children[index - 1]];
    if (!egg || !node) return;
    this.selTips.node.active = true;
    this.selTips.setTargetI(node);
    this.desRichText.node.active = true;
    this.desRichText.node.moveTo(node.x, node.y - 150);
    this.desRichText.text = CommonData.replaceStr(phrase(ABOUT), phrase(egg.kind));
  }
}

async function hasMonster(): Promise<boolean> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2002 }, { showErrors: false });
  return ErrorCode === 0 && Data.Items.length > 0;
}
