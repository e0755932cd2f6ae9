import type { Button, Label, Node, RichText, Sprite, ToggleGroup } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { Patience } from '../../../core/common/Patience';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { newMonsItem } from '../../../ui/cells/newMonsItem';
import { ListLayer } from '../../../ui/lists/ListLayer';
import { mineKinds } from '../mine-kinds';
import type { GatherCandidates } from '../records';
import type { Candidate } from './caiTeamTableViewCell';
import { type ShownTeam, secondsAtWork, strengthOf, type TargetMine } from './gather-teams';
import type { TeamRequests } from './TeamRequests';

/** The most monsters of a team. */
const MOST = 5;

/** Where a team goes, or the monsters from which it is put together. */
export class caiTeamRight extends ListLayer<Candidate> {
  /** Shows while the team has no mine. */
  NoWork!: Node;
  /** The list of monsters, and how it is sorted: by power or by load. */
  heroBag!: Node;
  order!: ToggleGroup;
  mineInfo!: Node;
  minerichtext0!: RichText;
  minerichtext1!: RichText;
  minerichtext2!: RichText;
  minerichtext3!: RichText;
  minerichtext4!: RichText;
  /** Sends the team, or calls it back. */
  action!: Button;
  mBtnLabel1!: Label;
  mBtnLabel2!: Label;
  mineImg!: Sprite;
  requests!: TeamRequests;
  /** Shows a team with the chosen monsters. */
  preview: (team: ShownTeam) => void = () => {};

  rData: ShownTeam | null = null;
  /** The order of the list, 0 by power and 1 by load. */
  private index = 0;
  /** In the order in which the player has chosen them. */
  private _curSelectList: Candidate[] = [];
  private readonly patience = new Patience();

  /** It is part of a popup, and none itself. */
  override onLoad(): void {}

  get isChoosing(): boolean {
    return this.heroBag.active;
  }

  // The mine

  initData(team: ShownTeam): void {
    this.rData = team;
    const mine = team.MinesItems;
    this.heroBag.active = false;
    this.NoWork.active = !mine;
    this.mineInfo.active = Boolean(mine);
    if (mine) this.upDataFormineInfo(team, mine);
  }

  /** To be called every second. */
  updataTime(): void {
    if (!this.rData?.MinesItems) return;
    const { TeamId, State, MinesItems: mine } = this.rData;
    if (State === 1) {
      this.showProduct(this.rData, mine);
      this.showTime(this.rData, mine);
    }
    const { LeftTimeStamp } = mine;
    if (LeftTimeStamp === 0 || this.requests.isBusy) return;
    // In the very second of the end, the server may still find the team at work.
    if (this.patience.isOver(LeftTimeStamp + 1)) this.requests.refresh(TeamId);
  }

  onActOrBack(): void {
    if (!this.rData) return;
    AudioMng.running.playButton();
    const { TeamId, State, MinesItems } = this.rData;
    const tile = MinesItems?.tilePos;
    const correct = () => this.requests.correct(TeamId);
    if (State === 1) this.requests.send({ ActionId: 2209, TeamId }, correct);
    else if (tile) this.requests.send({ ActionId: 2184, Id: TeamId, X: tile.x, Y: tile.y }, correct);
  }

  private upDataFormineInfo(team: ShownTeam, mine: TargetMine): void {
    const { replaceStr } = CommonData;
    const isOut = team.State === 1;
    const kind = mineKinds[mine.TypeId - 1];
    this.mineImg.image = kind?.image ?? '';
    this.minerichtext0.text = replaceStr('{0}   {1}', `Lv: ${mine.Level}`, kind ? phrase(kind.name) : '');
    this.showProduct(team, mine);
    const speed = phrase(['采集速度:', '採集速度:', 'Speed:']);
    this.minerichtext2.text = replaceStr('{0} {1}', speed, `${mine.Speed}/h`);
    this.minerichtext3.text = replaceStr(
      '{0} {1}{2} {3}{4}',
      phrase(['速度增益:', '速度增益:', 'Bonus:']),
      phrase([' 当前采集人数(', ' 當前採集人數(', ' gatherers (']),
      team.caiNum,
      '/5)+',
      `${mine.SpeedAdd}/h`,
    );
    this.showTime(team, mine);
    this.mBtnLabel1.node.active = !isOut;
    this.mBtnLabel2.node.active = isOut;
    this.action.interactable = isOut || Boolean(mine.tilePos);
  }

  /** While the team digs there, large mines tell how much they lose. */
  private showProduct(team: ShownTeam, { Product, Speed }: TargetMine): void {
    const left = Math.max(0, Product - secondsAtWork(team) * Math.floor(Speed / 3600));
    const caption = phrase(['资源总量:', '資源總量:', 'Left in it:']);
    this.minerichtext1.text = CommonData.replaceStr('{0}<color=#ec6513> {1}</color>', caption, left);
  }

  private showTime(team: ShownTeam, mine: TargetMine): void {
    const time =
      team.State === 1 ? CommonData.getTimeFormate(mine.LeftTimeStamp) : estimate(team.ProductLimit, mine);
    this.minerichtext4.text = time && CommonData.replaceStr('{0} {1}', phrase('AutoTrans.3dcb788'), time);
  }

  // The choice of monsters

  /** Asks for the list; in the same order it can be asked for again. */
  listMonsters(order: number): void {
    AudioMng.running.playButton();
    if (!this.requests.isBusy) this.index = order;
    this.order.chosen = this.index;
    this.requests.send({ ActionId: 2182, ...(order > 0 && { Type: order }) });
  }

  /** Shows the list. In another order, it keeps what the player has chosen. */
  openMonsterList({ Items, MinesTypeRatioItems }: GatherCandidates, team: ShownTeam): void {
    const kind = team.MinesItems?.TypeId;
    const ratio = MinesTypeRatioItems.find(({ Type }) => Type === kind)?.Ratio ?? 0;
    const chosen = this.isChoosing ? this._curSelectList : team.MonsterItems;
    const candidates = Items.map((monster) => ({
      ...monster,
      ProductLimit: ratio > 0 ? Math.round(monster.FuZhong / ratio) : 0,
      isRecoverSel: chosen.some(({ Id }) => Id === monster.Id),
    }));
    this.rData = team;
    this.NoWork.active = false;
    this.mineInfo.active = false;
    this.heroBag.active = true;
    this._curSelectList = chosen.flatMap(({ Id }) => candidates.find((one) => one.Id === Id) ?? []);
    this.setAllMonster(candidates);
    this.showChoice();
  }

  /** Those of the team come first. */
  override getAllList(candidates: readonly Candidate[]): readonly Candidate[] {
    const isSaved = ({ Id }: Candidate) => this.rData?.MonsterItems.some((monster) => monster.Id === Id);
    return [...candidates.filter(isSaved), ...candidates.filter((candidate) => !isSaved(candidate))];
  }

  override isCanAddSelectItem(item: newMonsItem<Candidate>): boolean {
    const kind = item.getData()?.MonsterId;
    if (this._curSelectList.some(({ MonsterId }) => MonsterId === kind)) {
      toast(this, phrase('AutoTrans.3db9f98'));
      return false;
    }
    return this._curSelectList.length < MOST;
  }

  override onSelectCellItem(item: newMonsItem<Candidate>): void {
    const candidate = item.getData();
    if (!candidate) return;
    this._curSelectList = this._curSelectList.filter(({ Id }) => Id !== candidate.Id);
    if (candidate.isRecoverSel) this._curSelectList.push(candidate);
    this.showChoice();
  }

  onSaveData(): void {
    if (!this.rData) return;
    AudioMng.running.playButton();
    const Mids = JSON.stringify(this._curSelectList.map(({ Id }) => Id));
    this.requests.send({ ActionId: 2183, Id: this.rData.TeamId, Mids });
  }

  private showChoice(): void {
    if (!this.rData) return;
    const chosen = this._curSelectList;
    const sum = (field: 'FuZhong' | 'ProductLimit') => chosen.reduce((all, one) => all + one[field], 0);
    this.preview({
      ...this.rData,
      ...strengthOf(chosen),
      MonsterItems: chosen,
      TeamFuZhong: sum('FuZhong'),
      TeamFuZhongAdd: 0,
      CurProduct: 0,
      ProductLimit: sum('ProductLimit'),
    });
  }
}

/** How long it takes to dig what is there, or what the team can carry. Together it goes faster. */
function estimate(limit: number, { Product, Speed, Items }: TargetMine): string {
  const help = Items.length > 0 ? Number(CommonData.getConstantData('caijixiaolvdizeng')) : 0;
  const speed = Speed + help;
  if (speed <= 0) return '';
  return CommonData.getNewTime2(Math.floor((Math.min(Product, limit) / speed) * 3600));
}
