import { type Button, Component, type Label, type Node, type Prefab, scenes } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { askInLayout } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import type { PetRecord, PlayerRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import type { playerInfomation } from '../../../home/player/playerInfomation';
import { phrase } from '../../../texts/phrases';
import { MEitem } from '../../../ui/cells/MEitem';
import { celebrate } from '../../../ui/rewards/celebrate';
import type { playerInfomationForGround } from '../../../ui/UIControls/playerInfomationForGround';
import type { petSwWorking } from './petSwWorking';
import type { SweepStateReply } from './records';
import type { SwinfoBox } from './SwinfoBox';
import type { winbgJS } from './winbgJS';

const HELP = 14;

/** The layout of a question with colours in it. */
const RICH = 9;

interface TitleBar extends Component {
  setCopyTitle(copy: number): void;
}

/** What requests say beside the team and the adventure. */
interface Fields {
  Type?: number;
  Count?: number;
}

/** Sends a team out, which goes on while the player is away, and takes in what it brings home. */
export class SweepingScene extends Component {
  /** The places of the team, each with a lock "suo", a sign "jia" that invites to fill it, and room for a "monster". */
  boxLayout!: Node;
  /** What the cells of the monsters are made from. */
  meitem!: Prefab;
  /** The power of the team. */
  celabel!: Label;
  swinfoBox!: SwinfoBox;
  petworkingNode!: petSwWorking;
  winbg!: winbgJS;

  copyId = 1;
  /** What the server has told last. */
  private data: SweepStateReply | null = null;
  private _array: readonly number[] = [];
  /** The stamina that one way takes. */
  private cost = 0;
  private readonly gains = new OneAtATime();

  override onEnable(): void {
    this.refresh();
  }

  // What differs in the tower

  protected get fields(): Fields {
    return {};
  }

  protected get startFields(): Fields {
    return {};
  }

  protected get gainFields(): Fields {
    return {};
  }

  /** How often the team goes the way. */
  protected get times(): number {
    return 1;
  }

  protected showPlayer(player: PlayerRecord): void {
    CommonData.setPlayerInfo(player);
    const canvas = scenes.running.at('Canvas');
    const bar = canvas.find('playerInfomation');
    bar?.get<playerInfomation>('playerInfomation')?.set_user_info(player);
    bar?.find('titleBackNode')?.get<TitleBar>('titleBackNode')?.setCopyTitle(this.copyId);
    const currencies = canvas.find('playerInfomationForGround');
    currencies?.get<playerInfomationForGround>('playerInfomationForGround')?.initData(player);
  }

  // How the team is doing

  private refresh(): void {
    Scut.send({ ActionId: 2148, Id: this.copyId, ...this.fields }, (state) => {
      if (!this.exists) return;
      if (state.player) this.showPlayer(state.player);
      this.cost = state.CostSp;
      this.initContent(state);
    });
  }

  /** What comes when the player has closed the panel is told anew when he opens it again. */
  private initContent(reply: SweepStateReply): void {
    if (!this.node.shown) return;
    const { saveList, pets } = reply;
    const team = saveList.flatMap((id) => pets.filter(({ Id }) => Id === id));
    this.data = reply;
    this._array = saveList;
    this.showTeam(team);
    this.petworkingNode.initData(team);
    this.swinfoBox.initContent(reply);
  }

  private showTeam(team: readonly PetRecord[]): void {
    const open = CommonData.getMonsterBoxNum();
    for (const [at, box] of this.boxLayout.children.entries()) {
      const monster = team[at];
      box.at('suo').active = at >= open;
      box.at('jia').active = at < open;
      box.at('monster').destroyChildren();
      if (monster) box.at('monster').add(this.createCell(monster));
    }
    this.celabel.text = team.reduce((sum, { CE }) => sum + CE, 0);
  }

  private createCell({ MonsterId, Star, Level }: PetRecord): Node {
    const node = this.meitem.create();
    const cell = node.need(MEitem);
    cell.initData(MonsterId);
    cell.setMoonNumber(Star);
    cell.setlevel(Level);
    // The place takes the taps.
    cell.show_Item_Btn(false);
    return node;
  }

  // What the player touches

  touchenBox({ node }: Button): void {
    AudioMng.running.playButton();
    const { data } = this;
    if (node.at('suo').active) toast(this, phrase('Home_tribal_scene.olv'));
    else if (data) {
      KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'initData', data, true);
      KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'setCallBack', (ids) => this.changeTeam(ids));
    }
  }

  private async changeTeam(ids: readonly number[]): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({
      ActionId: 2151,
      Id: this.copyId,
      ...this.fields,
      MIds: JSON.stringify(ids),
    });
    if (!this.exists) return;
    if (ErrorCode === 0) this.initContent(Data);
    else this.refresh();
  }

  onClickStart(): void {
    AudioMng.running.playButton();
    if (!this.data) return;
    const question = CommonData.replaceStr(phrase(QUESTION), this.cost * this.times);
    askInLayout(this, RICH, [question], () => this.setOut());
  }

  private async setOut(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({
      ActionId: 2149,
      Id: this.copyId,
      ...this.startFields,
      MIds: JSON.stringify(this._array),
    });
    if (!this.exists) return;
    if (ErrorCode !== 0) return this.refresh();
    if (Data.player) this.showPlayer(Data.player);
    this.initContent(Data);
  }

  /** Takes in what the team has found. */
  onClickShouhuo(): Promise<void> {
    AudioMng.running.playButton();
    return this.gains.run(() => this.gain());
  }

  private async gain(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({
      ActionId: 2150,
      ...this.gainFields,
      MIds: JSON.stringify(this._array),
    });
    if (ErrorCode !== 0) {
      if (this.exists) this.refresh();
      return;
    }
    if (this.exists && Data.player) this.showPlayer(Data.player);
    // The player may have closed the panel meanwhile.
    if (!this.running) {
      celebrate(this, Data.getGoods ?? [], Data);
      return;
    }
    AudioMng.running.playWin();
    this.winbg.init(true, Data);
    this.swinfoBox.clearData();
    this.refresh();
  }

  onClickInfo(): void {
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', 'initData', HELP);
  }

  onClickBack(): void {
    this.node.active = false;
  }
}

const QUESTION = [
  '本次扫荡需要消耗<color=green>{0}</color>体力,点击确认开始扫荡！',
  '本次掃蕩需要消耗<color=green>{0}</color>體力,點擊確認開始掃蕩！',
  'This sweep costs <color=green>{0}</color> stamina. Confirm to set out!',
] as const;
