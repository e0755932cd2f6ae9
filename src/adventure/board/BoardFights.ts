import { Component, DragonBones, Node, resources, scenes } from '#engine';
import type { BattleKind } from '../../core/battles';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { NO_CODE } from '../../core/net/codes';
import { Scut } from '../../core/net/Scut';
import type { BattleData, FormationData, GameReplies } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { celebrateElsewhere, celebrateLevel } from '../../ui/rewards/celebrate';
import { banditBattle } from './bandit.battle';
import { boardBattle } from './board.battle';
import type { CopyLogic2 } from './CopyLogic2';
import type { ClearReply } from './records';
import { askTile, giveUp, placeOf } from './tile-request';
import type { EndAni } from './view/EndAni';

/** Kinds of tiles with a strong enemy; the last one is the end of the board. */
const ELITE = 9;
const BOSS = 10;

/** Boards with these marks on their last tile are cleared only when the player comes to them again. */
const CLEARED_LATER = [3, 4];

const DIALOG = 'prefabs/newBuzheng';
const BANDIT_BOX = 'prefabs/hostToolBox';

/** The battles of a board: it prepares them, and takes up the player when he comes back. */
export class BoardFights extends Component {
  board!: CopyLogic2;
  endAni!: EndAni;

  /** The board shows that a battle was won, and goes on when the player has seen it. */
  private isCelebrating = false;
  /** Nobody pays the bandit twice, or attacks whom he has just paid, because the line is slow. */
  private readonly deal = new OneAtATime();

  override onLoad(): void {
    Scut.events.add(2032, (reply) => this.end(reply));
  }

  /** Monsters stand in the way. */
  async meet(): Promise<void> {
    const { board } = this;
    board.player.onBattle();
    const enemy = await askTile(board, { ActionId: 2066, ...placeOf(board) });
    if (!enemy) return;
    if (CommonData._copyIsQuickMode) await this.fightMonsters(enemy.saveList);
    else await this.choose(enemy, (ids) => this.fightMonsters(ids));
  }

  private async fightMonsters(ids: readonly number[]): Promise<void> {
    const { board } = this;
    const battle = await askTile(board, { ActionId: 2018, Id: board._curId, MIds: JSON.stringify(ids) });
    if (!battle) return;
    const kind = board.tile?.data.type;
    CommonData._curcopyBattleType = kind === ELITE || kind === BOSS ? 1 : 0;
    this.prepare(boardBattle, battle);
    if (CommonData._copyIsQuickMode) board._fsm?.fire('quickFight');
    else this.leave();
  }

  // The bandit

  async meetBandit(): Promise<void> {
    const { board } = this;
    const reply = await askTile(board, { ActionId: 2123, ...placeOf(board) });
    if (!reply || !('Items' in reply)) return;
    const [bandit] = reply.Items;
    if (!bandit) return giveUp(board);
    const { UserId } = bandit;
    CommonData._daozeLoseValue = reply.Cost;
    KovData.panelLoadFunc(this, BANDIT_BOX, 'initData', phrase('Copy.info'), bandit, 2, true);
    const captions = [phrase('Copy.giveMoney'), phrase('Copy.attack')];
    KovData.panelLoadFunc(this, BANDIT_BOX, 'set_btn_count', captions);
    const actions = [
      () => this.deal.run(() => this.payBandit(UserId)),
      () => this.deal.run(() => this.attackBandit(UserId)),
    ];
    KovData.panelLoadFunc(this, BANDIT_BOX, 'set_all_btn_func', actions);
    await KovData.panelLoadFunc(this, BANDIT_BOX, 'set_value_fun', reply.Cost);
  }

  /** A refusal leaves the bandit's box open, so that the player can attack him. */
  private async payBandit(UserId: number): Promise<void> {
    const { board } = this;
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2125, UserId, ...placeOf(board) });
    if (!this.exists || (ErrorCode !== 0 && ErrorCode !== NO_CODE)) return;
    KovData.panelLoadFunc(this, BANDIT_BOX, 'close_btn');
    // He may have his money all the same: the server knows whether he still waits.
    if (ErrorCode === NO_CODE) return giveUp(board);
    board.status.commonStateUpdate(Data);
    board.markTile();
    board.endEvent();
  }

  /** The box has no other way out: after a refusal the board shows whether he still waits. */
  private async attackBandit(UserId: number): Promise<void> {
    const { board } = this;
    const formation = await askTile(board, { ActionId: 2021, UserId, Type: 2, ...placeOf(board) });
    if (!this.exists) return;
    KovData.panelLoadFunc(this, BANDIT_BOX, 'close_btn');
    if (formation) this.choose(formation, (ids) => this.fightBandit(UserId, ids)).catch(() => giveUp(board));
  }

  private async fightBandit(Id: number, ids: readonly number[]): Promise<void> {
    const battle = await askTile(this.board, { ActionId: 2025, Type: 5, Id, MIds: JSON.stringify(ids) });
    if (!battle) return;
    CommonData._defendUserId = Id;
    this.prepare(banditBattle, battle);
    this.leave();
  }

  // The way to the battle

  /** The figure is startled first. */
  private async choose(enemy: FormationData, fight: (ids: number[]) => void): Promise<void> {
    await new Promise<void>((shown) => this.after(0.5, () => shown()));
    KovData.panelLoadFunc(this, DIALOG, 'setCallBack', fight);
    KovData.panelLoadFunc(this, DIALOG, 'setClickBackCallBack', () => this.backOut());
    await KovData.panelLoadFunc(this, DIALOG, 'initData', enemy, false);
  }

  /** The battle waits: the board comes back with a button for it. */
  private backOut(): void {
    giveUp(this.board);
    KovData.panelLoadFunc(this, DIALOG, '_onClickBack');
  }

  private prepare(kind: BattleKind, battle: BattleData): void {
    const { _curId, _passways } = this.board;
    CommonData.setBattleType(kind.type);
    CommonData.setBattleData(battle);
    CommonData.setCopyData(CommonData._curcopyId, _curId, _passways);
  }

  private leave(): void {
    this.board.endEvent({ isLeaving: true });
    CommonData.onNewShowNextScene('Battle');
  }

  // Quick battles

  /** The state "quickFighting" begins: a cloud of dust, and the battle is won. */
  async fightQuickly(): Promise<void> {
    const figure = this.board.player.node;
    figure.active = false;
    await this.raiseDust(figure);
    figure.active = true;
    this.report();
  }

  private async raiseDust(figure: Node): Promise<void> {
    const [path] = resources.list('allBones/zhudidadou', 'dragonbones');
    if (!path) return;
    const canvas = scenes.running.at('Canvas');
    const seen = figure.toScreen();
    const { x, y } = canvas.fromWorld(seen.x, seen.y);
    const node = Object.assign(new Node('dust'), { x, y: y - 30 });
    canvas.add(node);
    await node.attach(DragonBones, { path }).play('zhudidadou');
    node.destroy();
  }

  private async report(): Promise<void> {
    const { board } = this;
    const { _attackids, _curposId, _passways } = CommonData;
    const health = _attackids.flatMap((Id, index) => {
      const saved = board.status._SaveData[index];
      return saved ? [{ Id, Hp: saved.Hp }] : [];
    });
    const { ErrorCode, Data } = await Scut.ask({
      ActionId: 2019,
      Id: _curposId,
      Result: 1,
      Pass: JSON.stringify(_passways),
      Hps: JSON.stringify(health),
    });
    if (ErrorCode === 0) celebrateElsewhere(this, Data.getGoods ?? [], Data);
    if (!this.exists) return;
    if (ErrorCode === 0) this.celebrate(Data);
    else {
      CommonData._copyLeftStep = 0;
      board._fsm?.fire('fightOver');
      board.reload();
    }
  }

  private celebrate(result: GameReplies[2019]): void {
    const { board } = this;
    board.markTile();
    CommonData._isAllMonsterDie = result.IsDie;
    CommonData.setPlayerInfo(result.player);
    if (result.pets) board.status.copyLineupBox.initData(result.pets);
    board.status.commonStateUpdate(result);
    board.status._IsBattleEnd = 0;
    this.isCelebrating = true;
    const goOn = async () => {
      if (result.IsLvUp && result.player) await celebrateLevel(this, result.player.Level);
      this.goOn();
    };
    KovData.panelLoadFunc(this, 'prefabs/newWinBox', 'setCallBack', goOn);
    KovData.panelLoadFunc(this, 'prefabs/newWinBox', 'open', result).catch(goOn);
  }

  private goOn(): void {
    this.isCelebrating = false;
    // The player has never been away.
    CommonData._BattleType = null;
    this.board._fsm?.fire('fightOver');
    if (this.isWon()) this.clear();
  }

  // Back from a battle, and the end of the board

  comeBack(): void {
    const { board } = this;
    if (CommonData._isAllMonsterDie) {
      this.endAni.onShowLose();
      CommonData._isAllMonsterDie = false;
    }
    board._fsm?.fire('init');
    if (!board.tile || CommonData._BattleType !== banditBattle.type || !CommonData._daozeLoseResult) return;
    CommonData._daozeLoseResult = false;
    this.after(2, this.tellLoss);
  }

  private tellLoss(): void {
    const text = phrase('Copy.failCost').replace('%s', String(2 * CommonData._daozeLoseValue));
    toast(this, text);
  }

  /** Whether the figure stands where the boss was. */
  isWon(): boolean {
    const { tile, status } = this.board;
    return tile?.data.type === BOSS && status._IsBattleEnd === 0;
  }

  /** Ends the adventure, if that is due. */
  clear(): void {
    const { board } = this;
    const mark = board.tile?.data.diatri ?? 0;
    const isBack = CommonData.isInCopyBattle();
    if (this.isCelebrating || (isBack && CLEARED_LATER.includes(mark))) return;
    board.status.showButtons(false);
    if (!board._data.Items?.includes(board._curId)) Scut.send({ ActionId: 2032 });
  }

  private end(reply: ClearReply): void {
    const path = 'prefabs/newCopySucBox';
    const leave = () => this.leaveBoard(reply);
    KovData.panelLoadFunc(this, path, 'setCallBack', leave);
    KovData.panelLoadFunc(this, path, 'open', reply).catch(leave);
  }

  private async leaveBoard({ Player, IsLvUp }: ClearReply): Promise<void> {
    const { board } = this;
    board.status.loadHeadBar(Player);
    if (IsLvUp) await celebrateLevel(this, Player.Level);
    board.leave();
  }
}
