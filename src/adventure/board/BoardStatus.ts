import { Component, type Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { nextDay, TOLERANCE } from '../../core/CommonData/time';
import { KovData } from '../../core/KovData';
import type { CopyBuffEntry, CopyMonsterEntry, PlayerRecord } from '../../core/records';
import type { playerInfomation } from '../../home/player/playerInfomation';
import { phrase } from '../../texts/phrases';
import type { CopyLogic2 } from './CopyLogic2';
import type { TileReply } from './records';
import type { chgTaskDesBox } from './tasks/chgTaskDesBox';
import type { copyLineUpBox } from './team/copyLineUpBox';

/** What the player sees around the board: whatever a reply changes of it shows here. */
export class BoardStatus extends Component {
  board!: CopyLogic2;
  /** The buttons to roll and to fight; one of them shows at a time. */
  btn!: Node;
  fightBtn!: Node;
  treBoxBtn!: Node;
  backToRecordBtn!: Node;
  /** How many universal dice the player has. */
  diceCount!: Label;
  chongZhiLabel!: Label;
  copyLineupBox!: copyLineUpBox;
  chgTaskDesBox!: chgTaskDesBox;
  hud!: playerInfomation;

  /** Whether a battle waits: the last word that a reply has had of it. */
  _IsBattleEnd?: number;
  _SaveData: CopyMonsterEntry[] = [];
  _ToolAddBuff: CopyBuffEntry[] = [];

  /** When the resets come back, by the server's clock. */
  private tomorrow = Number.POSITIVE_INFINITY;

  override onLoad(): void {
    this.every(1, this.lookAtClock);
  }

  /** Whether there is anything left to do on the board. */
  showButtons(areShown: boolean): void {
    this.btn.active = areShown;
    this.treBoxBtn.active = areShown;
  }

  /** Takes over whatever a reply changes of the board. */
  commonStateUpdate(reply: TileReply): void {
    const state = reply.gridData ?? reply;
    this._IsBattleEnd = state.IsBattleEnd ?? this._IsBattleEnd;
    if (state.Player) this.loadHeadBar(state.Player);
    if (state.SaveData) {
      this._SaveData = state.SaveData;
      this.copyLineupBox.initData(state.SaveData);
    }
    if (state.ToolAddBuff) this._ToolAddBuff = state.ToolAddBuff;
    if (state.CurMapTask) this.chgTaskDesBox.initData(state.CurMapTask);
    this.btn.active = state.IsBattleEnd === 0 && this.treBoxBtn.active;
    this.fightBtn.active = state.IsBattleEnd === 1;
    this.backToRecordBtn.active = state.BackGrid === true;
    CommonData._copyIsQuickMode = state.QuickBattle === 1;
    if (reply.ResetCount === undefined) return;
    this.countResets(reply.ResetCount);
    // The server may have written it before midnight.
    this.tomorrow = nextDay(CommonData.get_server_CurTime() - TOLERANCE);
  }

  /** The server is not asked: that would begin another adventure where this one is over. */
  private lookAtClock(): void {
    if (CommonData.get_server_CurTime() < this.tomorrow + TOLERANCE) return;
    this.tomorrow = Number.POSITIVE_INFINITY;
    this.countResets(0);
  }

  private countResets(used: number): void {
    const left = Number(CommonData.getConstantData('shenmikongjianchongzhicishu')) - used;
    const text = phrase(['今日剩余重置次数({0})', '今日剩餘重置次數({0})', 'Resets left today: {0}']);
    this.chongZhiLabel.text = CommonData.replaceStr(text, left);
  }

  loadHeadBar(player: PlayerRecord): void {
    CommonData.setPlayerInfo(player);
    this.hud.set_user_info(player);
    this.diceCount.text = player.DiceNum;
    KovData.panelLoadFunc(this, 'prefabs/headBarTemplate1', 'initData', player);
    KovData.panelLoadFunc(this, 'prefabs/headBarTemplate1', '_setClickFunc', () => this.board.onClickBack());
  }
}
