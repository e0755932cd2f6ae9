import { Component, type Label, type Node, type RichText, type TextKey, type ToggleGroup } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { ask } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Patience } from '../../../core/common/Patience';
import { Scut } from '../../../core/net/Scut';
import type { RequestRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { type Applications, type Contribution, type GroupBasicData, Right } from '../../records';
import type { LegionHeader } from '../LegionHeader';
import type { checkApplyLayer } from '../lists/checkApplyLayer';
import type { viewContriLayer } from '../lists/viewContriLayer';
import type { viewPowerLayer } from '../lists/viewPowerLayer';
import type { btManagerLayer } from './btManagerLayer';
import type { changeFlagLayer } from './changeFlagLayer';
import type { changeJoinConLayer } from './changeJoinConLayer';
import type { changeNameLayer } from './changeNameLayer';
import type { changeNoticeLayer } from './changeNoticeLayer';

/** The tabs of the legion's words, and the right that it takes to change them. */
const Tab = { notice: 0, declaration: 1 } as const;
const rights = { [Tab.notice]: Right.notice, [Tab.declaration]: Right.declaration };

/** What a member sees of his legion, and the way to all the rest of it. */
export class mainLegion extends Component {
  /** All but the popups. It shows as soon as there is something to tell. */
  content!: Node;
  header!: LegionHeader;
  infoText!: RichText;
  talkLabel!: Label;
  togggleList!: ToggleGroup;
  BossTitle!: Label;
  BossTitleTime!: Label;
  redApplyList: Node[] = [];
  /** Those of the techs and the help. */
  redTechList: Node[] = [];

  btManagerLayer!: btManagerLayer;
  changeNoticeLayer!: changeNoticeLayer;
  changeNameLayer!: changeNameLayer;
  changeFlagLayer!: changeFlagLayer;
  changeJoinConLayer!: changeJoinConLayer;
  viewPowerLayer!: viewPowerLayer;
  checkApplyLayer!: checkApplyLayer;
  viewContriLayer!: viewContriLayer;

  /** The player's legion, as the server has told it last. */
  _data: GroupBasicData | null = null;

  /** The boss must have come by now, and only the server can tell how long he stays. */
  onBossDue = (): void => {};
  private readonly patience = new Patience();
  private readonly questions = new OneAtATime();
  private readonly leaving = new OneAtATime();

  override onLoad(): void {
    this.every(1, this.count);
  }

  /** Its popups close with it. */
  override onDisable(): void {
    for (const { node } of this._layerList) node.active = false;
  }

  get _layerList(): Component[] {
    return [
      this.btManagerLayer,
      this.changeNoticeLayer,
      this.changeNameLayer,
      this.changeFlagLayer,
      this.changeJoinConLayer,
      this.viewPowerLayer,
      this.checkApplyLayer,
      this.viewContriLayer,
    ];
  }

  initData(legion: GroupBasicData): void {
    this._data = legion;
    this.content.active = true;
    this.header.show(legion);
    this.infoText.text = legion.Dynamic;
    this.showWords();
    this.showCountdown();
    for (const dot of this.redApplyList) dot.active = legion.ApplyRed;
    const [tech, help] = this.redTechList;
    tech!.active = legion.TecRed;
    help!.active = legion.HelpRed;
    if (this.btManagerLayer.node.active) this.btManagerLayer.initData(legion.Role, this, legion);
  }

  /** The player has left his legion. */
  forget(): void {
    this._data = null;
    this.content.active = false;
  }

  // The legion's words

  onClickToggle(): void {
    AudioMng.running.playButton();
    this.showWords();
  }

  onClickChangeNotice(): void {
    if (!this._data) return;
    AudioMng.running.playButton();
    const { tab } = this;
    if (CommonData.checkLegionIsCanDo(rights[tab], this._data.Role)) {
      this.changeNoticeLayer.node.active = true;
      this.changeNoticeLayer.initData(tab, this.words);
    } else toast(this, phrase('AutoTrans.3e35db8'));
  }

  private get tab(): 0 | 1 {
    return this.togggleList.chosen === Tab.declaration ? Tab.declaration : Tab.notice;
  }

  private get words(): string {
    const { GroupNotice = '', Dec = '' } = this._data ?? {};
    return this.tab === Tab.notice ? GroupNotice : Dec;
  }

  private showWords(): void {
    this.talkLabel.text = this.words;
  }

  // The boss

  private count(): void {
    this.showCountdown();
    if (!this._data) return;
    const { BossStartTimeStamp, BossEndTimeStamp } = this._data;
    const now = CommonData.get_server_CurTime();
    if (BossEndTimeStamp < now && this.patience.isOver(BossStartTimeStamp, now)) this.onBossDue();
  }

  /** Counts to the end of the fight that goes on, or else to the next one. */
  private showCountdown(): void {
    if (!this._data) return;
    const { BossStartTimeStamp, BossEndTimeStamp } = this._data;
    const now = CommonData.get_server_CurTime();
    const isRunning = BossEndTimeStamp >= now;
    this.BossTitle.text = phrase(isRunning ? 'WorldBoss.end' : 'WorldBoss.start');
    const moment = isRunning ? BossEndTimeStamp : BossStartTimeStamp;
    this.BossTitleTime.text = CommonData.getTimeFormate(Math.max(moment, now));
  }

  onClickZhudi(): void {
    AudioMng.running.playButton();
    CommonData.onShowNextScene('NewLegionGround');
  }

  // What the server is asked for. The scene shows it.

  onClickMember(): void {
    this.askFor(2107);
  }

  onClickHelp(): void {
    this.askFor(2245);
  }

  onClickMsgDetail(): void {
    this.askFor(2173);
  }

  onClickViewContri(): void {
    this.askFor(2176, this.btManagerLayer);
  }

  onClickCheckApply(): void {
    this.askFor(2111, this.btManagerLayer);
  }

  private askFor(action: 2107 | 2111 | 2173 | 2176 | 2245, asker: Component = this): void {
    AudioMng.running.playButton();
    this.questions.run(() => Scut.sendFrom(asker, { ActionId: action }));
  }

  initCheckApplyData({ GAItem }: Applications): void {
    const { node } = this.checkApplyLayer;
    // The last one is dealt with.
    if (node.active && GAItem.length === 0) node.active = false;
    else {
      node.active = true;
      this.checkApplyLayer.initData(GAItem);
    }
  }

  updateViewContriData(contributions: readonly Contribution[]): void {
    this.viewContriLayer.node.active = true;
    this.viewContriLayer.initData(contributions);
  }

  // Management

  onClickManage(): void {
    if (!this._data) return;
    AudioMng.running.playButton();
    this.btManagerLayer.node.active = true;
    this.btManagerLayer.initData(this._data.Role, this, this._data);
  }

  onClickChangeName(): void {
    this.edit(this.changeNameLayer);
  }

  onClickChangeFlag(): void {
    this.edit(this.changeFlagLayer);
  }

  onClickChangeJoinCon(): void {
    this.edit(this.changeJoinConLayer);
  }

  private edit(editor: Component & { initData(legion: GroupBasicData): void }): void {
    if (!this._data) return;
    AudioMng.running.playButton();
    editor.node.active = true;
    editor.initData(this._data);
  }

  onClickViewPower(): void {
    AudioMng.running.playButton();
    this.viewPowerLayer.node.active = true;
    this.viewPowerLayer.initData();
  }

  onClickJsLegion(): void {
    this.askToLeave('associationScene.ts6', { ActionId: 2108 });
  }

  /** With his own id, as he may have become the leader meanwhile, whose request without one would end the legion. */
  onClickQuitLegion(): void {
    this.askToLeave('associationScene.ts7', { ActionId: 2108, Id: CommonData._UserId });
  }

  private askToLeave(question: TextKey, request: RequestRecord<2108>): void {
    AudioMng.running.playButton();
    ask(this.btManagerLayer, phrase(question), () => this.leaving.run(() => Scut.send(request)));
  }

  onClickShop(): void {
    AudioMng.running.playButton();
    CommonData.goToShop('legion');
  }
}
