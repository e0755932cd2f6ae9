import { Component, Sprite } from '#engine';
import { KovData } from '../../core/KovData';
import { showPicture } from '../../ui/cells/refill';
import type { SetBonusRow } from '../tables';
import { bonusText } from './set-bonus';

/** A screen with a place of its own to tell about a bonus. */
export interface BonusTeller {
  showDialog(bonus: SetBonusRow): void;
  unShowDialog(): void;
}

/** The icon of a set bonus of totems. While a finger is on it, its text shows. */
export class skillInfoItem extends Component {
  icon!: Sprite;
  /** The ground that its own node shows, filled and empty. */
  frame: string[] = [];

  private owner: BonusTeller | null = null;
  private bonus: SetBonusRow | null = null;

  override onLoad(): void {
    this.node.on('touchStart', this.tell, this);
    this.node.on('touchEnd', this.fallSilent, this);
    this.node.on('touchCancel', this.fallSilent, this);
  }

  /** Without a bonus it is empty; without an owner it tells about one in a tip of its own. */
  initData(owner: BonusTeller | null, bonus: SetBonusRow | null = null): void {
    this.owner = owner;
    this.bonus = bonus;
    this.node.need(Sprite).image = this.frame[bonus ? 0 : 1] ?? '';
    showPicture(this.icon, bonus?.pic);
  }

  private tell(): void {
    const { owner, bonus, icon } = this;
    if (!bonus) return;
    if (owner) owner.showDialog(bonus);
    else KovData.panelLoadFunc(this, 'prefabs/tipsDialog', null, bonusText(bonus), icon.node.toWorld());
  }

  private fallSilent(): void {
    if (!this.bonus) return;
    if (this.owner) this.owner.unShowDialog();
    else KovData.panelLoadFunc(this, 'prefabs/tipsDialog', 'unShow');
  }
}
