import type { Label } from '#engine';
import type { FriendCandidate } from '../../../core/records';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import type { UserItem } from '../../../ui/cells/UserItem';

declare module '../../../core/panels' {
  interface Panels {
    playerHeaderBox: playerHeaderBox;
  }
}

/** Somebody whom the radar has found. */
export class playerHeaderBox extends BoxLayer {
  header!: UserItem;
  userName!: Label;
  userLevel!: Label;
  zhandouli!: Label;

  private userId = 0;
  private add: ((id: number) => void) | null = null;

  initBoxContent({ UserId, Name, Level, RivalCE, HeadId, HeadPic }: FriendCandidate): void {
    this.show();
    this.userId = UserId;
    this.header.initData({ HeadId, HeadPic });
    this.userName.text = Name;
    this.userLevel.text = `Lv.${Level}`;
    this.zhandouli.text = RivalCE;
  }

  addGoodFriendFunc(add: (id: number) => void): void {
    this.add = add;
  }

  addFriendButtonClick(): void {
    this.leave(() => this.add?.(this.userId));
  }

  override onClose(): void {
    this.leave();
  }
}
