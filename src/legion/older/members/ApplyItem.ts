/*
 * Writes one applicant into a row and passes its three buttons on to the list. The row sends no
 * request and keeps no state of its own; the list decides what a tap leads to.
 */
import type { Label } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { UserItem } from '../../../ui/cells/UserItem';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { GAItem } from '../../records';
import type { associationApply } from './associationApply';

/** Somebody who wants to join. */
export class ApplyItem extends BoxRow<GAItem> {
  headerSprite!: UserItem;
  playerName!: Label;
  lev!: Label;
  zhandouli!: Label;
  list!: associationApply;

  override initData({ Name, Level, CE, HeadId, HeadPic }: GAItem): void {
    this.headerSprite.initData({ HeadId, HeadPic });
    this.playerName.text = Name;
    this.lev.text = `Lv.${Level}`;
    this.zhandouli.text = CommonData.toThousands(CE);
  }

  click_ok_button(): void {
    // Goes out as Type 1 in request 2112, a refusal as Type 0.
    this.list.decide(this.data, true);
  }

  click_cancel_button(): void {
    this.list.decide(this.data, false);
  }

  click_look_button(): void {
    this.list.look(this.data);
  }
}
