import { type Label, log, type Node, resources } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { battleLand } from '../../core/battle-land';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { lookAgain } from '../../core/common/look-again';
import { onNewDay } from '../../core/common/new-day';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { MissionCommon } from '../../core/MissionCommon';
import { Scut } from '../../core/net/Scut';
import type { ChapterListReply, FormationData, PlayerRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { slideBtn } from '../../ui/controls/slideBtn';
import { celebrate } from '../../ui/rewards/celebrate';
import { askForSums } from '../../ui/UIControls/bars';
import type { ChapterList } from './ChapterList';
import { ChapterMap } from './ChapterMap';
import {
  chapterAndMode,
  lastOpen,
  Mode,
  modeName,
  openNext,
  readChapters,
  readStages,
  rowOf,
} from './chapters';
import type { copyDetailBox2 } from './copyDetailBox2';
import type { copyHeadBox } from './copyHeadBox';
import type { CaptureEntry, ChapterReply, StageEntry } from './records';
import type { StarRewardLayer } from './StarRewardLayer';
import { stageBattle } from './stage.battle';
import type { stageItem } from './stageItem';
import type { newSaodangLayer } from './sweep/newSaodangLayer';

declare module '#engine' {
  interface Scenes {
    newStateCopy: true;
  }
}

/** The stage map: a row of chapters, and the land of each with its stages. */
export class newStateCopy extends ChapterMap {
  headBox!: copyHeadBox;
  /** Chooses the normal or the elite side. */
  swtichModeBtnN!: slideBtn;
  fightNode!: Node;
  /** The star chest, its glow, and the stars that the player has. */
  rewardNode!: Node;
  guang!: Node;
  rewardLabel!: Label;
  rewardLayerNode!: StarRewardLayer;
  saodangLayerNode!: newSaodangLayer;
  captureLayer!: ChapterList;

  _captureData: CaptureEntry[] = [];
  _copyData: (StageEntry | undefined)[] = [];
  /** The chapter that shows, and the stage that the player has come to there. */
  curCap = 0;
  curCopyId = 0;

  private _data!: ChapterListReply;
  private readonly chapters = new Latest();
  private readonly fights = new Latest();
  private _curQuickStageId: number | null = null;
  private readonly chest = new OneAtATime();

  override onLoad(): void {
    onNewDay(this, () => this.askForTries());
    this.hideLands();
    AudioMng.running.playMusic();
    this.swtichModeBtnN.onToggleFunc = (value) => this.onClickSwitchMode(Number(value));
    this.showChapters(CommonData._sceneNetData as ChapterListReply);
  }

  // The row of chapters

  private showChapters(reply: ChapterListReply): void {
    this.take(reply);
    KovData._set_player_model(reply.Player, this.playerSke, 1);
    this.playerSke.node.active = false;
    this.setUpUIBtnActive(false);
    this.showPlayer(reply.Player);
    this.goOn();
  }

  private take(reply: ChapterListReply): void {
    this._data = reply;
    // Which chapters are open depends on the player's level.
    CommonData.setPlayerInfo(reply.Player);
    this._captureData = readChapters(reply);
    this.findLastChapters();
  }

  /** To a stage that the player has jumped to, to the chapter that he has fought in, or to the choice. */
  private goOn(): void {
    const stage = tables.newStageCopyDetailData[MissionCommon._smallSceneId ?? 0];
    MissionCommon._smallSceneId = null;
    this._curQuickStageId = stage?.Id ?? null;
    if (stage) this.comeTo(stage.CapId);
    else if (CommonData._isInCopyDetail) this.comeTo(CommonData._curCopyCap);
    else this.showList();
  }

  /** The land is there at once: an empty row of chapters would flash up after every battle. */
  private comeTo(rowid: number): void {
    const { chapter, mode } = chapterAndMode(rowid);
    const land = this.landOf(chapter, mode);
    if (land) {
      this.captureLayer.node.active = false;
      this.openLand(land, false);
    }
    this.openChapter(rowid);
  }

  private showList(): void {
    this.captureLayer.show(this._captureData);
  }

  private findLastChapters(): void {
    this.lastChapters = this.lastChapters.map((known, mode) => lastOpen(this._captureData, mode) ?? known);
  }

  // The land of a chapter

  /** Asks for the stages of a chapter and shows them. The player stays where he is when the server refuses. */
  async openChapter(rowid: number): Promise<void> {
    const { chapter, mode } = chapterAndMode(rowid);
    this.fights.forget();
    const isLatest = this.chapters.begin();
    const isWanted = (): boolean => this.exists && isLatest();
    if (this.landOf(chapter, mode)) {
      await Scut.send({ ActionId: 2261, SectionId: rowid }, (reply) => {
        if (isWanted()) this.showChapter(rowid, reply);
      });
    }
    if (!isWanted()) return;
    if (this.curCap === 0) this.showList();
    else this.swtichModeBtnN.scrollToPos(this.mode);
  }

  /** The player turns to something in this chapter: no other one, and no line-up, that is still on its way gets in. */
  stay(): void {
    this.chapters.forget();
    this.fights.forget();
    this.swtichModeBtnN.scrollToPos(this.mode);
  }

  private showChapter(rowid: number, reply: ChapterReply): void {
    this._copyData = readStages(rowid, reply);
    this.curCap = rowid;
    CommonData._curCopyCap = rowid;
    this.captureLayer.node.active = false;
    this.curCopyId = reply.CurMissionId;
    CommonData._curcopyId = reply.CurMissionId;
    // The line-up stands where the fight will be: that is there when the player has found his stage.
    resources.loadPicture(battleLand()).catch((error) => log.info(error));
    this.maxNorStageId = reply.Items.at(-1)?.Id ?? this.maxNorStageId;
    this.open();
    if (this._curQuickStageId) this.stageItemList.get(this._curQuickStageId)?.onClickStage();
    this._curQuickStageId = null;
  }

  private open(): void {
    const { chapter, mode } = chapterAndMode(this.curCap);
    this.setUpUIBtnActive(true);
    this.mode = mode;
    this.swtichModeBtnN.scrollToPos(mode);
    this.headBox.initData2(chapter, mode, this.lastChapters[mode]!);
    this.showLand(this.landOf(chapter, mode)!);
    this.showStars();
  }

  protected override dress(stage: stageItem, id: number): void {
    stage.initData2(id);
  }

  private showStars(): void {
    const chapter = this.chapter;
    if (!chapter) return;
    const { StarCount, maxstar, IsRed } = chapter;
    this.rewardLabel.text = `${StarCount}/${maxstar}`;
    this.guang.active = IsRed;
    const before = CommonData.getCurOldStarCount();
    if (before.curCap !== this.curCap || before.StarCount === StarCount || StarCount !== maxstar) return;
    // The last battle has brought the last star.
    CommonData.setCurOldStarCount(0, 0);
    if (this.find(this.curCap + 1)?.isOpen) this.onClickNext();
  }

  private get chapter(): CaptureEntry | undefined {
    return this.find(this.curCap);
  }

  private find(id: number): CaptureEntry | undefined {
    return this._captureData.find(({ rowid }) => rowid === id);
  }

  private setUpUIBtnActive(isActive: boolean): void {
    const { headBox, swtichModeBtnN, fightNode, rewardNode } = this;
    for (const node of [headBox.node, swtichModeBtnN.node, fightNode, rewardNode]) node.active = isActive;
  }

  // What the player touches

  onClickPre(): void {
    this.openChapter(this.curCap - 1);
  }

  onClickNext(): void {
    this.openChapter(this.curCap + 1);
  }

  onClickBack(): void {
    if (this.captureLayer.node.active) {
      CommonData._isInCopyDetail = false;
      CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
      return;
    }
    // Of a chapter that is still on its way he wants nothing any more.
    this.chapters.forget();
    this.DetailBox.active = false;
    this.saodangLayerNode.node.active = false;
    openNext(this._captureData, this._data.Items);
    this.findLastChapters();
    this.showList();
  }

  private onClickSwitchMode(mode: number): void {
    this.swtichModeBtnN.btnLabel.text = modeName(mode);
    if (mode === this.mode) {
      // The player may have thought better of the other side before that has come.
      this.chapters.forget();
      return;
    }
    const { chapter } = chapterAndMode(this.curCap);
    if (mode === Mode.normal || this.find(chapter)?.isOpenJy) {
      this.openChapter(rowOf(chapter, mode));
      return;
    }
    this.swtichModeBtnN.scrollToPos(this.mode);
    toast(this, phrase(ELITE_REASONS[chapter === 1 ? 'first' : 'later']));
  }

  onClickReward(): void {
    const { chapter } = this;
    if (!chapter) return;
    if (chapter.StarCount < chapter.maxstar || !chapter.IsRed) {
      this.rewardLayerNode.initData(chapter.getgoods, chapter.StarCount >= chapter.maxstar);
      return;
    }
    this.chest.run(() => this.openChest(chapter));
  }

  private async openChest(chapter: CaptureEntry): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2265, SectionId: chapter.rowid });
    askForSums();
    if (ErrorCode === 0) celebrate(this, Data.GetGoods);
    if (!this.exists) return;
    if (ErrorCode !== 0) return this.lookAgain();
    chapter.IsRed = false;
    this.showChests();
  }

  /** A chest that was refused may be open already. */
  private async lookAgain(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2260 });
    if (ErrorCode !== 0 || !this.exists) return;
    this.take(Data);
    this.showChests();
  }

  /** The player may have gone back to the chapters by now. */
  private showChests(): void {
    if (this.captureLayer.node.active) this.showList();
    else this.showStars();
  }

  // Battles

  onClickFight(): void {
    this.enterStage(this.maxNorStageId);
  }

  /** Lets the player choose who goes to a stage, unless he has gone back or on to another chapter meanwhile. */
  async enterStage(stageId: number, isWanted = () => true): Promise<void> {
    this.stay();
    const isLatest = this.fights.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2262, Id: stageId });
    if (!this.exists || this.captureLayer.node.active || !isLatest()) return;
    if (ErrorCode !== 0) this.refreshStages();
    else if (isWanted()) this.chooseTeam(Data);
  }

  private chooseTeam(formation: FormationData): void {
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'setCallBack', (ids) => this.onClickBattle(ids));
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'initData', formation);
  }

  private async onClickBattle(ids: readonly number[]): Promise<void> {
    CommonData.setCurOldStarCount(this.curCap, this.chapter?.StarCount ?? 0);
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2263, MIds: JSON.stringify(ids) });
    if (!this.exists) return;
    if (ErrorCode !== 0) return this.refreshStages();
    CommonData._curBattleId = Data.BattleId;
    CommonData.setBattleType(stageBattle.type);
    CommonData.setBattleData(Data);
    CommonData.onNewShowNextScene('Battle');
  }

  /** A refused stage may have been fought as often as today allows, on another device or before midnight. */
  refreshStages(): void {
    const { curCap } = this;
    Scut.send({ ActionId: 2261, SectionId: curCap }, (reply) => {
      if (this.exists && curCap === this.curCap) this.takeStages(reply);
    });
  }

  private takeStages(reply: ChapterReply): void {
    this._copyData = readStages(this.curCap, reply);
    this.showTries();
  }

  /** Nobody waits for those that a new day brings. */
  private async askForTries(): Promise<boolean> {
    if (this.curCap === 0) return true;
    const known = () => this._copyData;
    return lookAgain(this, { ActionId: 2261, SectionId: this.curCap }, known, (reply) =>
      this.takeStages(reply),
    );
  }

  // Sweeps

  onOpenSaodang(stageId: number): void {
    this.stay();
    this.saodangLayerNode.open(stageId);
  }

  /** So many tries of a stage were used. */
  updateSaodangTimes(stageId: number, count: number): void {
    const stage = this._copyData[stageId];
    if (stage) stage.BattleCount += count;
    this.showTries();
  }

  private showTries(): void {
    if (this.saodangLayerNode.node.active) this.saodangLayerNode.initTitle();
    if (this.DetailBox.active) this.DetailBox.need<copyDetailBox2>('copyDetailBox2').updateSaodangTimes();
  }

  showPlayer(player: PlayerRecord): void {
    KovData.panelLoadFunc(this, 'prefabs/headBarTemplate1', 'initData', player);
    KovData.panelLoadFunc(this, 'prefabs/headBarTemplate1', '_setClickFunc', () => this.onClickBack());
  }
}

const ELITE_REASONS = {
  first: [
    '达到等级或者通关第一章解锁经验关卡',
    '達到等級或者通關第一章解鎖經驗關卡',
    'Clear the first chapter and reach the level of its elite side',
  ],
  later: [
    '达到等级或者通关上一关精英关卡解锁',
    '達到等級或者通關上一關精英關卡解鎖',
    'Clear the elite chapter before this one and reach its level',
  ],
} as const;
