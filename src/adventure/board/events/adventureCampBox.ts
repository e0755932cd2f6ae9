import { Label, type Node, Sprite, Toggle } from '#engine';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import { showHead } from '../../../ui/cells/refill';
import { showVipFrame } from '../../../ui/information/vip-frame';
import type { CampGuest } from '../records';

declare module '../../../core/panels' {
  interface Panels {
    adventureCampBox: adventureCampBox;
  }
}

/** Players who sit at the fire of a camp, to be invited. */
export class adventureCampBox extends BoxLayer {
  /** Has the rows for them. */
  friendListContent!: Node;

  private guests: readonly CampGuest[] = [];
  /** The ids of those who are ticked. */
  private selected: number[] = [];
  private invite: ((guests: string) => void) | null = null;

  initData(guests: readonly CampGuest[]): void {
    this.show();
    const rows = this.friendListContent.children;
    this.guests = guests.slice(0, rows.length);
    this.selected = this.guests.map(({ UserId }) => UserId);
    for (const [index, row] of rows.entries()) {
      const guest = this.guests[index];
      row.active = guest !== undefined;
      if (guest) fillRow(row, guest);
    }
  }

  /** A row was ticked, or no longer is. */
  select_friend_click({ on }: Toggle, row: string): void {
    const guest = this.guests[Number(row)];
    if (!guest) return;
    this.selected = this.selected.filter((id) => id !== guest.UserId);
    if (on) this.selected.push(guest.UserId);
  }

  /** Hears the ids of those who are invited, as JSON. */
  set_add_func(invite: (guests: string) => void): void {
    this.invite = invite;
  }

  require_add_friend(): void {
    this.invite?.(JSON.stringify(this.selected));
    this.close_box();
  }

  close_box(): void {
    this.leave();
  }

  override onClose(): void {
    this.close_box();
  }
}

function fillRow(row: Node, guest: CampGuest): void {
  showHead(row.at('headerSp', Sprite), guest);
  row.at('nameLabel', Label).text = guest.Name;
  row.at('lvLabel', Label).text = guest.Level;
  row.at('fight', Label).text = guest.CE;
  row.at('vipLevel', Label).text = guest.VipLv;
  showVipFrame(row.at('vipBg', Sprite), guest.VipLv);
  row.at('toggle', Toggle).on = true;
}
