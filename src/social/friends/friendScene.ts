import { Component } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { RivalRecord } from '../../core/records';
import type { headBarTemplate1 } from '../../ui/UIControls/headBarTemplate1';
import type { MiddleChatInfo } from '../chat/MiddleChatInfo';
import { askForFriendship } from './ask-for-friendship';
import type { friendMain } from './friendMain';
import { Tab } from './tabs';

/** The page of the scene on which dates are made, as other screens ask for it. */
const DATES = 2;

/** The friends of the player, and dates with them. */
export class friendScene extends Component {
  friendMain!: friendMain;
  /** With the way back: it is there whatever the server answers. */
  headBar!: headBarTemplate1;
  privateTalks!: MiddleChatInfo;

  override onLoad(): void {
    AudioMng.running.playBigOpen();
    this.headBar.initData(CommonData.getPlayerInfo() ?? undefined);
    Scut.events.add(2250, (contacts) => this.privateTalks.open_newPrivateChat(contacts));
    Scut.events.add(2076, ({ Items: [player] }) => player && this.introduce(player));
    const isForDates = CommonData._scene_page === DATES;
    CommonData.setScenePage(1);
    this.friendMain.open(isForDates ? Tab.dates : Tab.friends);
  }

  /** Whoever goes to the shop comes back to the same page. */
  override onDestroy(): void {
    const isMakingDates = this.friendMain.shown === Tab.dates;
    if (isMakingDates && CommonData.getNextScene() === 'NewShopScene') CommonData.setScenePage(DATES);
  }

  /** Shows somebody with whom the player talks, and lets him make friends. */
  private introduce(player: RivalRecord): void {
    KovData.panelLoadFunc(this, 'prefabs/userInfomationBox', null, player);
    KovData.panelLoadFunc(this, 'prefabs/userInfomationBox', 'set_click_btn', () => {
      askForFriendship(this, player.UserId);
    });
  }
}
