import type { Label, Node, Prefab, Sprite, Touch } from '#engine';
import type { BossEndInfo } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { getgood } from '../../ui/cells/getgood';
import { tellAbout } from '../../ui/information/tell-about';
import { BossHit } from './BossHit';
import { BossEnd } from './records';

const titles = {
  [BossEnd.beaten]: ['首领被打败了！', '首領被打敗了！', 'The boss is beaten!'],
  [BossEnd.escaped]: ['首领离开了', '首領離開了', 'The boss has left'],
} as const;

/** What the player had to do with the end of the boss. */
export class bossFinishBox extends BossHit {
  /** Lies behind the box and takes the touches that nothing else takes: they close it. */
  bg!: Node;
  titleFrame!: Sprite;
  titleSpriteFrame: string[] = [];
  titleLabel!: Label;
  myRanking!: Label;
  lastKill!: Node;
  layout!: Node;
  getgoods!: Prefab;
  /** Says why there are no goods yet. */
  waiting!: Node;

  override onLoad(): void {
    this.bg.on('touchStart', this.close, this);
  }

  init({ Item: [own], EndUserId, GetGoods }: BossEndInfo, end: number): void {
    if (!own) return;
    this.node.active = true;
    const isBeaten = end === BossEnd.beaten;
    this.titleFrame.image = this.titleSpriteFrame[isBeaten ? 0 : 1] ?? '';
    this.titleLabel.text = phrase(titles[isBeaten ? BossEnd.beaten : BossEnd.escaped]);
    this.showHit(own);
    this.myRanking.text = own.Id;
    this.lastKill.active = EndUserId === own.UserId;
    this.waiting.active = GetGoods.length === 0;
    this.layout.destroyChildren();
    for (const entry of GetGoods) {
      const cell = this.getgoods.create().need(getgood);
      this.layout.add(cell.node);
      cell.init(entry);
      cell.take_count_func(entry);
      cell.show_Item_Btn(true);
      cell.set_finish_fun((id) => this.show_info(id));
    }
  }

  show_info(id: number): void {
    tellAbout(this, id);
  }

  private close(touch: Touch): void {
    touch.stop();
    this.node.active = false;
  }
}
