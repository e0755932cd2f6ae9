/*
 * Runs the page of the player's own legion. Replies to 2106 fill its labels and decide which
 * buttons the player sees; they also come after a change in the settings popup, which sends 2106
 * itself. The remaining methods answer taps: they open the popups, switch to the camp or the
 * bounty missions, or send a paid broadcast as 2114.
 */
import { Component, type EditBox, type Label, type Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { askToSpend } from '../../../core/ask';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import type { playerInfomation } from '../../../home/player/playerInfomation';
import { phrase } from '../../../texts/phrases';
import { asMember, catchUp } from '../catch-up';
import type { associationApply } from '../members/associationApply';
import type { LegionMembers } from '../members/LegionMembers';
import type { OlderLegion } from '../records';
import { OlderRole } from '../roles';
import type { associationSet } from './associationSet';

/** What words for everybody cost, in diamonds. */
const PRICE = 100;

/** Where monsters are for hire. It has the way back. */
interface Camp extends Component {
  /**
   * Called right after the camp's node is switched on.
   */
  send2038(): void;
}

/** The player's own legion, and the way to all that its members do. */
export class associationShow extends Component {
  Name!: Label;
  Id!: Label;
  Lev!: Label;
  count!: Label;
  Exp!: Label;
  notice!: Label;
  /** The buttons "chengyuan", "shenqing" and "set": members, applications, settings. */
  rightBg!: Node;
  /** Words for everybody. */
  radio!: EditBox;
  associationSet!: associationSet;
  LegionMembers!: LegionMembers;
  associationApply!: associationApply;
  camp!: Camp;
  /**
   * A plain node, since this class does no more than switch it on.
   */
  bountyMissions!: Node;
  /** Names the page that shows. */
  title!: Label;
  playerBar!: playerInfomation;

  /**
   * Guards the broadcast, which costs diamonds each time.
   */
  private readonly speaking = new OneAtATime();

  /**
   * Starts with the rights of a plain member, so the leader's buttons stay hidden until a 2106
   * reply has told the role.
   */
  override onLoad(): void {
    this.showRights(OlderRole.member);
    Scut.events.add(2106, ({ GroupBasicItem: [legion], Player }) => {
      this.playerBar.set_user_info(Player);
      // GroupBasicItem can be empty; then the page keeps what it showed and only the player bar
      // changes.
      if (legion) this.show(legion);
    });
    Scut.events.add(2114, ({ Player }) => {
      this.playerBar.set_user_info(Player);
      // Cleared on the reply and not on sending, so the words stay in the field until the server
      // has answered.
      this.radio.text = '';
      toast(this, phrase('associationScene.ts14'));
    });
  }

  get_scene(): void {
    this.node.active = true;
    catchUp(this);
  }

  private show(legion: OlderLegion): void {
    this.Name.text = legion.GroupName;
    this.Id.text = legion.GroupId;
    this.Lev.text = legion.GroupLv;
    this.Exp.text = legion.GroupExp;
    // Members now and at most: 12 of 30 reads "12/30".
    this.count.text = `${legion.CurNum}/${legion.MaxNum}`;
    this.notice.text = legion.GroupNotice;
    this.showRights(legion.Role);
  }

  /**
   * Only role 2, the leader, sees settings and applications; a deputy (1) or an elite (3) is
   * treated like a member (0). This hides buttons and checks nothing else.
   */
  private showRights(role: number): void {
    for (const name of ['set', 'shenqing']) this.rightBg.at(name).active = role === OlderRole.leader;
  }

  association_set(): void {
    AudioMng.running.playButton();
    this.associationSet.open_associationSet();
  }

  open_LegionMembers(): void {
    AudioMng.running.playButton();
    this.LegionMembers.open_legionMember();
  }

  open_association_apply(): void {
    AudioMng.running.playButton();
    this.associationApply.open_association_apply();
  }

  /**
   * The words are read in sure, when askToSpend calls back, and not at this tap.
   */
  radio_btn(): void {
    AudioMng.running.playButton();
    askToSpend(this, PRICE, 'broadcast', () => this.sure());
  }

  /**
   * When the encoded text is empty, a toast appears and no request goes out.
   */
  sure(): void {
    AudioMng.running.playButton();
    const GroupRadio = Scut.Utils.encodeUtf8(this.radio.text);
    if (GroupRadio === '') toast(this, phrase('associationScene.ts15'));
    else this.speaking.run(() => asMember(this, Scut.send({ ActionId: 2114, GroupRadio })));
  }

  /**
   * This page stays active beneath the camp, unlike with the bounty missions.
   */
  goto_MercenaryYD_scene(): void {
    AudioMng.running.playButton();
    this.camp.node.active = true;
    this.camp.send2038();
  }

  /**
   * The missions take the place of this page under the same title bar, so the page is switched off
   * and the title rewritten.
   */
  gotoBtTaskScene(): void {
    AudioMng.running.playButton();
    this.node.active = false;
    this.title.text = phrase('associationScene.sjrw');
    this.bountyMissions.active = true;
  }
}
