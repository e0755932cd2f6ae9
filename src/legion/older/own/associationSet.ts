/*
 * Runs the popup with a legion's settings. Opening it sends request 2113; the listeners set up in
 * onLoad put the replies to 2113, 2115 and 2116 into the fields through one method. The arrows
 * change the join type and level only locally, until the OK button sends both with the notice as
 * 2115. A new name goes its own way, through a second box, a question about the price and request
 * 2116.
 */
import type { Button, EditBox, Label, Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { askToSpend } from '../../../core/ask';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import type { playerInfomation } from '../../../home/player/playerInfomation';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { payIn } from '../../../ui/boxes/pay-in';
import { asMember } from '../catch-up';
import type { OlderSettings } from '../records';

/** What another name costs, in diamonds. */
const PRICE = 300;

/** Whether one joins at once or has to be taken in. */
const JOIN_TYPES = ['associationScene.ts10', 'associationScene.ts11'] as const;
const HIGHEST_LEVEL = 60;

/** What the leader can change: the notice, who can join, and the name. */
export class associationSet extends LayerCommon {
  associationName!: Label;
  joinLimit!: Label;
  joinLev!: Label;
  notice!: EditBox;
  /** The box for another name. */
  changeName!: Node;
  changeNameEditBox!: EditBox;
  okButton!: Button;
  playerBar!: playerInfomation;

  /**
   * What will be sent on saving. Both change only through setJoinType and setJoinLevel, which keep
   * the labels in step.
   */
  private joinLimitType = 0;
  private joinLevType = 0;
  /**
   * Saving and renaming have a guard each, so one is not counted as the other.
   */
  private readonly saving = new OneAtATime();
  private readonly renaming = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    Scut.events.add(2113, (settings) => this.show(settings));
    Scut.events.add(2115, (settings) => {
      this.show(settings);
      this.tellChange(phrase('associationScene.ts13'));
    });
    Scut.events.add(2116, (settings) => {
      this.show(settings);
      // The box closes and its text is cleared here, on the reply, and not when the request is
      // sent.
      this.changeName.active = false;
      this.changeNameEditBox.text = '';
      this.tellChange(phrase('associationScene.ts12'));
    });
  }

  /** Until the settings have come, nothing can be saved: it would take their place. */
  open_associationSet(): void {
    // The node is switched on before the request goes out, since onLoad registers the listener for
    // the reply.
    this.node.active = true;
    this.changeName.active = false;
    this.okButton.interactable = false;
    asMember(this, Scut.send({ ActionId: 2113 }));
  }

  /**
   * Replaces what stands in the form, edits not yet saved included, by what the server sent.
   */
  private show({ GSItem: [settings], Player }: OlderSettings): void {
    this.playerBar.set_user_info(Player);
    // With an empty GSItem only the player bar is updated; the fields and the state of the OK
    // button stay as they were.
    if (!settings) return;
    this.associationName.text = settings.GroupName;
    this.notice.text = settings.GroupNotice;
    this.setJoinType(settings.JoinType);
    this.setJoinLevel(settings.JoinLv);
    this.okButton.interactable = true;
  }

  /**
   * The reply to 2106 is handled by associationShow, so the page of the legion shows the new name
   * or notice too.
   */
  private tellChange(text: string): void {
    Scut.send({ ActionId: 2106 });
    toast(this, text);
  }

  /**
   * Swaps the two indexes of JOIN_TYPES: 1 - 0 is 1, and 1 - 1 is 0.
   */
  left1_btn(): void {
    AudioMng.running.playButton();
    this.setJoinType(1 - this.joinLimitType);
  }

  /** There are two only, so both ways lead to the other one. */
  right1_btn(): void {
    this.left1_btn();
  }

  /**
   * Goes round below 1: from 35 to 34, but from 1 to 60.
   */
  left2_btn(): void {
    AudioMng.running.playButton();
    this.setJoinLevel(this.joinLevType > 1 ? this.joinLevType - 1 : HIGHEST_LEVEL);
  }

  /**
   * Goes round at the top: from 59 to 60, and from 60 to 1.
   */
  right2_btn(): void {
    AudioMng.running.playButton();
    this.setJoinLevel(this.joinLevType < HIGHEST_LEVEL ? this.joinLevType + 1 : 1);
  }

  /**
   * A number without an entry in JOIN_TYPES is shown with the first wording, yet kept as it came.
   */
  private setJoinType(type: number): void {
    this.joinLimitType = type;
    this.joinLimit.text = phrase(JOIN_TYPES[type] ?? JOIN_TYPES[0]);
  }

  private setJoinLevel(level: number): void {
    this.joinLevType = level;
    this.joinLev.text = level;
  }

  change_notice(): void {
    AudioMng.running.playButton();
    this.notice.edit();
  }

  /**
   * Nothing in the form is touched here; the listener for 2115 fills it again and tells of the
   * change.
   */
  sure_changeSet_btn(): void {
    AudioMng.running.playButton();
    const GroupNotice = Scut.Utils.encodeUtf8(this.notice.text);
    const { joinLimitType: JoinType, joinLevType: JoinLv } = this;
    this.saving.run(() => asMember(this, Scut.send({ ActionId: 2115, GroupNotice, JoinType, JoinLv })));
  }

  change_Name(): void {
    AudioMng.running.playButton();
    this.changeName.active = true;
  }

  /**
   * Sends nothing itself: the request is made in the callback handed to askToSpend.
   */
  take_sure_btn(): void {
    AudioMng.running.playButton();
    askToSpend(this, PRICE, 'rename', () => this.sure_changeName_Btn());
  }

  /**
   * Unlike saving, this request passes through payIn, because a name has a price.
   */
  sure_changeName_Btn(): void {
    AudioMng.running.playButton();
    const GroupName = Scut.Utils.encodeUtf8(this.changeNameEditBox.text);
    this.renaming.run(() => asMember(this, payIn(this, Scut.send({ ActionId: 2116, GroupName }))));
  }

  click_close_btn(): void {
    AudioMng.running.playCancel();
    this.onClose();
  }

  /**
   * Leaves the typed name in the field, so it is still there when the box is opened again.
   */
  click_changeNameclose_btn(): void {
    AudioMng.running.playCancel();
    this.changeName.active = false;
  }
}
