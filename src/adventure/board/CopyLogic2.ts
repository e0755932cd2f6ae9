import { Component, type Label, type Node, type Prefab, type Sprite, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { CopyBoardState, PlayerRecord } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { toast } from '../../ui/boxes/toast';
import type { copyBuffInfoBox } from './buffs/copyBuffInfoBox';
import type { shaizi } from './dice/shaizi';
import type { universalDiceBox } from './dice/universalDiceBox';
import { gridfsm } from './gridfsm';
import type { copyLineUpBox } from './team/copyLineUpBox';
import type { copyTresureBox } from './treasure/copyTresureBox';
import type { dirItem } from './view/dirItem';
import type { EndAni } from './view/EndAni';
import type { PlayerAni } from './view/PlayerAni';

/** The adventure board: the player's figure walks over tiles by dice, and something happens where it stops. */
export class CopyLogic2 extends Component {
  gridContent!: Node;
  /** Has a child for each row of tiles, where the row begins. */
  gridposlist!: Node;
  gridpre!: Prefab;
  player!: PlayerAni;
  shaizi!: shaizi;
  diritem!: dirItem;
  /** The buttons to roll and to fight; one of them shows at a time. */
  btn!: Node;
  fightBtn!: Node;
  qidian!: Node;
  shopBtnNode!: Node;
  universalDiceBox!: universalDiceBox;
  endAni!: EndAni;
  chongzhiNode!: Node;
  chongZhiLabel!: Label;
  copyLineupBox!: copyLineUpBox;
  /** The die on the roll button, and its looks. */
  touziSp!: Sprite;
  touziSpFrames: string[] = [];
  copyTresureBox!: copyTresureBox;
  treBoxBtn!: Node;
  backToRecordBtn!: Node;
  copyBuffInfoBox!: copyBuffInfoBox;
  TDLayer!: Node;
  touchMoveCamLayer!: Node;

  _fsm: gridfsm | null = null;

  override onLoad(): void {
    this.node.need(AudioMng).playMusic();
    CommonData._curcopyId = CommonData._curEnterCopyId;
    Scut.events.add(2011, (board) => this.showBoard(board));
  }

  override start(): void {
    this.showBoard(CommonData._sceneNetData as CopyBoardState);
  }

  private showBoard(board: CopyBoardState): void {
    if (scenes.running.name !== 'Copy') return;
    CommonData._shopScene = 6;
    this._fsm = new gridfsm({});
    this._fsm.fire('init');
    this.loadHeadBar(board.Player);
  }

  loadHeadBar(player: PlayerRecord): void {
    KovData.panelLoadFunc(this, 'prefabs/headBarTemplate1', 'initData', player);
    KovData.panelLoadFunc(this, 'prefabs/headBarTemplate1', '_setClickFunc', () => this.onClickBack());
  }

  /** Whether the figure waits for the player. Says so if it does not. */
  checkPlayerIdle(): boolean {
    if (this._fsm?.is('idle')) return true;
    toast(this, phrase(['请先操作角色', '請先操作角色', 'Finish your move first']));
    return false;
  }

  onClickBack(): void {
    if (this._fsm && !this._fsm.is('none') && !this.checkPlayerIdle()) return;
    CommonData._shaizi = 0;
    CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
  }

  onClickTouzi(): void {}
  onClickDiceBtn(): void {}
  onClickTouziWN(_face: number): void {}
  onClickDir(): void {}
  onClickFightBtn(): void {}
  onClickShopBtn(): void {}
  onClickLineUpBtn(): void {}
  onClickTreBoxBtn(): void {}
  onClickBackToRecordBtn(): void {}
  onClickOpentoolAddBufInfoBox(): void {}
}
