import { AudioMng } from '../../../core/AudioMng';
import { ask, tell } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { lookAgain } from '../../../core/common/look-again';
import { onNewDay } from '../../../core/common/new-day';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { MissionCommon } from '../../../core/MissionCommon';
import { Scut } from '../../../core/net/Scut';
import type { CopyMapReply, PlayerRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { slideBtn } from '../../../ui/controls/slideBtn';
import { celebrateElsewhere, celebrateLevel } from '../../../ui/rewards/celebrate';
import { ChapterMap } from '../ChapterMap';
import { Mode, modeName } from '../chapters';
import type { CopyStageRecord } from '../records';
import type { stageItem } from '../stageItem';
import { furthest, modeOf, readCopies } from './copies';
import type { copyBuyTimesBox } from './copyBuyTimesBox';
import type { copyDetailBox } from './copyDetailBox';
import type { copyHeadMenu } from './copyHeadMenu';

declare module '#engine' {
  interface Scenes {
    newCopy: true;
  }
}

/** What comes back of the stamina for an adventure that is given up. */
const REFUND = 0.6;

/** The older map: the adventures by their chapters. Stands on the node "Game". */
export class newCopy extends ChapterMap {
  headBox!: copyHeadMenu;
  swtichModeBtn!: slideBtn;
  copyBuyTimesBox!: copyBuyTimesBox;

  _copyData: (CopyStageRecord | undefined)[] = [];
  /** The adventure in progress was given up, or has nothing to give back: another one can begin at once. */
  _isGiveUpCopy = false;
  _isUserCopyCost = false;

  private _nData: CopyMapReply | null = null;
  /** The chapter that shows. */
  private curSec = 0;
  /** What the player had set out for before. */
  private lastEntered: number | null = null;
  private readonly sweeping = new OneAtATime();

  override onLoad(): void {
    this.hideLands();
    Scut.events.add(2167, (reply) => this.onAction2010(reply));
    Scut.events.addErrorShow((_code, text, _data, action) => this.tellError(text, action), this);
    AudioMng.running.playMusic();
    this.swtichModeBtn.onToggleFunc = (value) => this.onClickSwitchMode(Number(value));
    const reply = CommonData._sceneNetData as CopyMapReply;
    KovData._set_player_model(reply.player, this.playerSke, 1);
    this.onAction2010(reply);
    onNewDay(this, () => this.askForTries());
  }

  private onAction2010(reply: CopyMapReply): void {
    this.showPlayer(reply.player);
    this._nData = reply;
    CommonData._curcopyId = reply.CurId;
    CommonData._curposId = reply.CurPos;
    this._isGiveUpCopy = reply.GiveUp === 1;
    this._isUserCopyCost = reply.UserCopyCost === 1;
    this._copyData = readCopies(reply);
    const { chapters, stages } = furthest(reply);
    this.lastChapters = chapters;
    [this.maxNorStageId, this.maxEtStageId] = stages as [number, number];
    if (this.curSec > 0) this.open(this.curSec, this.mode);
    else if (!this.switchToCopyPage(reply.CurId)) this.open(1, Mode.normal);
    this.onQuickEnter();
  }

  private showPlayer(player: PlayerRecord): void {
    KovData.panelLoadFunc(this, 'prefabs/headBarTemplate1', 'initData', player);
  }

  /** Whether an adventure was cleared; the tutorial asks too. */
  CheckClear(stageId: number): boolean {
    return this._nData?.ClearList.includes(stageId) ?? false;
  }

  // The land of a chapter

  /** Shows a chapter of one of the sides. */
  open(chapter: number, mode: number): void {
    const land = this.landOf(chapter, mode);
    if (!land) return;
    this.curSec = chapter;
    this.mode = mode;
    this.swtichModeBtn.scrollToPos(mode);
    this.headBox.initData(chapter, mode, this.lastChapters[mode]!);
    this.showLand(land);
  }

  protected override dress(stage: stageItem, id: number): void {
    stage.initData(id);
  }

  /** Shows the land on which an adventure lies; false where it lies on none. */
  private switchToCopyPage(stageId: number): boolean {
    const row = tables.CopyDetailsData[stageId];
    if (!row || row.secIdx === 0) return false;
    this.open(row.secIdx, modeOf(row));
    return true;
  }

  onClickNext(): void {
    this.open(this.curSec + 1, this.mode);
  }

  onClickPre(): void {
    this.open(this.curSec - 1, this.mode);
  }

  private onClickSwitchMode(mode: number): void {
    this.swtichModeBtn.btnLabel.text = modeName(mode);
    if (mode === this.mode) return;
    if (this.lastChapters[mode] === 0) {
      this.swtichModeBtn.scrollToPos(this.mode);
      toast(this, phrase('AutoTrans.D3e34ec0'));
      return;
    }
    const current = tables.CopyDetailsData[CommonData._curcopyId ?? 0];
    if (current && current.secIdx > 0 && modeOf(current) === mode) this.open(current.secIdx, mode);
    else this.open(this.lastChapters[mode]!, mode);
  }

  /** A stage that the player has jumped to is tapped for him. */
  private onQuickEnter(): void {
    const stageId = MissionCommon._smallSceneId;
    MissionCommon._smallSceneId = null;
    if (stageId && this.switchToCopyPage(stageId)) this.stageItemList.get(stageId)?.onClickStage();
  }

  // Setting out

  /** Another adventure that is still in progress would be lost. */
  confirmEntry(stageId: number): void {
    const current = tables.CopyDetailsData[CommonData._curcopyId ?? 0];
    if (!current || current.id === stageId || this._isGiveUpCopy || this._isUserCopyCost) {
      this.enterCopy(stageId);
      return;
    }
    const question = phrase([
      '当前正在挑战的副本将视为挑战失败，失去进度并返还{0}体力，是否继续？',
      '當前正在挑戰的副本將視為挑戰失敗，失去進度並返還{0}體力，是否繼續？',
      'The adventure in progress will count as lost, and {0} stamina comes back. Go on?',
    ]);
    const stamina = Math.floor(REFUND * current.CostSp);
    ask(this, CommonData.replaceStr(question, stamina), () => this.enterCopy(stageId));
  }

  enterCopy(stageId: number): void {
    this.lastEntered = CommonData._curEnterCopyId;
    CommonData._curEnterCopyId = stageId;
    CommonData.onNewShowNextScene('Copy');
  }

  private tellError(text: string, action: number): void {
    if (action !== 2011) {
      toast(this, text);
      return;
    }
    // The player stays here.
    CommonData._curEnterCopyId = this.lastEntered;
    tell(this, text, () => {});
  }

  // Tries and sweeps

  /** Shows those of the adventure at which the player looks. */
  showTries(): void {
    this.DetailBox.need<copyDetailBox>('copyDetailBox').refresh();
    this.copyBuyTimesBox.refresh();
  }

  /** On a new day there are others. */
  private askForTries(): Promise<boolean> {
    const known = () => this._nData;
    return lookAgain(this, { ActionId: 2010 }, known, (reply) => {
      this.onAction2010(reply);
      this.showTries();
    });
  }

  /** Shows what a sweep has won, and then what its end has brought. */
  sweep(stageId: number): Promise<void> {
    return this.sweeping.run(() => this.sweepStage(stageId));
  }

  private async sweepStage(stageId: number): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2150, Type: 1, Id: stageId });
    if (ErrorCode !== 0) return;
    celebrateElsewhere(this, Data.getGoods ?? [], Data);
    // Only its end brings the experience.
    if (!this.exists) return this.endSweep();
    if (Data.player) this.showPlayer(Data.player);
    AudioMng.running.playWin();
    const goOn = (): Promise<void> => this.endSweep();
    KovData.panelLoadFunc(this, 'prefabs/newWinBox', 'open', Data).then(goOn, goOn);
  }

  private async endSweep(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2032, Type: 1 });
    if (ErrorCode !== 0) return;
    const goOn = (): void => {
      if (this.exists) this.showPlayer(Data.Player);
      if (Data.IsLvUp) celebrateLevel(this, Data.Player.Level);
    };
    if (!this.exists) return goOn();
    KovData.panelLoadFunc(this, 'prefabs/newCopySucBox', 'open', Data).then(goOn, goOn);
  }
}
