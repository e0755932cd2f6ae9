import type { ToggleGroup } from '#engine';
import { CommonData } from '../../core/CommonData';
import { BoxLayer } from '../../ui/boxes/BoxLayer';
import { CharUtility, History, type PublicHistory, type StoredMessage } from './CharUtility';
import type { charScrollLayer } from './charScrollLayer';

/** The window with the public rooms. The player sees that of the legion only while he is in one. */
export class newCharLayer extends BoxLayer {
  /** A toggle for each room, in the order of the histories. */
  pageLayer!: ToggleGroup;
  charScrollLayer!: charScrollLayer;

  /** Opens at a room, or where the player has left it. */
  initData(tab: number = History.system): void {
    const rooms = CommonData.getPlayerInfo()?.GroupId ? 3 : 2;
    this.pageLayer.toggles.forEach(({ node }, index) => {
      node.active = index < rooms;
    });
    if (tab !== History.system && tab < rooms) this.pageLayer.chosen = tab;
    else if (this.pageLayer.chosen >= rooms) this.pageLayer.chosen = History.system;
    this.show();
    this.update_content();
  }

  update_content(): void {
    this.charScrollLayer.update_content(this.pageLayer.chosen as PublicHistory);
  }

  appendData(message: StoredMessage): void {
    this.charScrollLayer.addOneMsg(message);
  }

  /** Leads to the private talks: here, or in the scene of friends. */
  onClickSiliao(): void {
    if (!CharUtility.seedPrivateCharInfo(CommonData._UserId ?? 0))
      CommonData.onNewShowNextScene('NewGoodFirends');
  }

  override onClose(): void {
    CharUtility.stayClosed();
    this.leave(() => {
      this.pageLayer.chosen = History.system;
    });
  }
}
