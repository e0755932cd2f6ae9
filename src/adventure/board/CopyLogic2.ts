import {
  animate,
  type Button,
  Component,
  type Node,
  type Point,
  type Prefab,
  type Sprite,
  scenes,
  stopMotions,
  to,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { askInLayout } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { CopyBoardState, PlayerRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { BoardCamera } from './BoardCamera';
import type { BoardFights } from './BoardFights';
import { BoardMap, type BoardTile, trigger } from './BoardMap';
import type { BoardStatus } from './BoardStatus';
import type { shaizi } from './dice/shaizi';
import type { universalDiceBox } from './dice/universalDiceBox';
import { gridfsm } from './gridfsm';
import type { TileEvents } from './TileEvents';
import type { BoardLand } from './view/BoardLand';
import type { CopyShowLayer } from './view/CopyShowLayer';
import type { dirItem } from './view/dirItem';
import { landOf } from './view/lands';
import type { PlayerAni } from './view/PlayerAni';

/** The refusal of a roll for which the player has no stamina. */
const NO_STAMINA = 10002;

/** The layout of the question in the prompt box. */
const BUY_DIE = 12;

/** The highest face of a die. Two dice can come as one value. */
const FACES = 6;

/** Seconds that the dice tumble before the figure sets out, and that a step takes. */
const TUMBLING = 0.7;
const STEP = 0.25;

/** A tile with a shop, and one from which the figure can walk on over tiles that it came by later. */
const SHOP = 5;
const CROSSROADS = 27;

/** Steps of the tutorial in which the dice are not left to chance, and what they show. */
const GUIDED_ROLLS = [
  { big: 2, small: 8, face: 6 },
  { big: 2, small: 25, face: 5 },
];

/** The adventure board: the player's figure walks over tiles by dice, and something happens where it stops. */
export class CopyLogic2 extends Component {
  /** Holds the tiles. */
  gridContent!: Node;
  /** Has a child for each row of tiles, where the row begins. */
  gridposlist!: Node;
  gridpre!: Prefab;
  player!: PlayerAni;
  shaizi!: shaizi;
  diritem!: dirItem;
  /** Marks where the figure starts. */
  qidian!: Node;
  shopBtnNode!: Node;
  universalDiceBox!: universalDiceBox;
  banner!: CopyShowLayer;
  /** The die on the roll button, and its looks: for one die, for two, and where the board has made the layout. */
  touziSp!: Sprite;
  touziSpFrames: string[] = [];
  land!: BoardLand;
  camera!: BoardCamera;
  status!: BoardStatus;
  events!: TileEvents;
  fights!: BoardFights;

  _fsm: gridfsm | null = null;
  /** The last reply with the whole board. */
  _data!: CopyBoardState;
  /** The tile under the figure; 0 is the start. */
  _curId = 0;
  /** The tiles that the figure has walked over, in order. */
  _passways: number[] = [];

  private map: BoardMap | null = null;
  /** The steps of the walk, and how many of them are done. */
  private _num = 0;
  private _curstep = 0;
  /** The way that the player has chosen at a fork. */
  private _dirsel: number | null = null;
  private isLeaving = false;
  /** Settles when a board that was asked for is there. */
  private coming: Promise<unknown> | null = null;

  override onLoad(): void {
    AudioMng.running.playMusic();
    // A defeat may have led the player elsewhere, and the stage map keeps a number of its own in `_curcopyId`.
    const lastPlayed = CommonData.isInCopyBattle() ? CommonData._copyOfSteps : null;
    CommonData._curcopyId = CommonData._curEnterCopyId ?? lastPlayed;
    Scut.events.addErrorShow((_code, text, _data, action) => this.sayWhy(text, action), this);
    Scut.events.add(2011, (board) => this.showBoard(board));
    Scut.events.add(2100, (board) => {
      this.dropSteps();
      this.showBoard(board);
    });
    Scut.events.add(2012, ({ Rand, player }) => this.walkBy([Rand].flat(), player));
    Scut.events.add(2098, ({ player }) => this.status.loadHeadBar(player));
  }

  override async start(): Promise<void> {
    const board = CommonData._sceneNetData as CopyBoardState;
    if (CommonData._curcopyId === null) await this.askWhich();
    if (!this.exists) return;
    this.keepSteps();
    this.banner.begin();
    this.showBoard(board);
  }

  /** Whoever comes without having chosen an adventure goes on with the one that he is on. */
  private async askWhich(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2010 }, { showErrors: false });
    if (ErrorCode === 0) CommonData._curcopyId = Data.CurId;
  }

  /** Steps that were left on another board are lost. */
  private keepSteps(): void {
    const { _curcopyId, _copyOfSteps } = CommonData;
    if (_curcopyId === null) return;
    if (_copyOfSteps !== _curcopyId) this.dropSteps();
    CommonData._copyOfSteps = _curcopyId;
  }

  /** The camera follows the figure on its way. */
  override update(): void {
    if (this._fsm?.is('walking')) this.camera.follow(this.player.node);
  }

  private sayWhy(text: string, action: number): void {
    if (action !== 2011) {
      toast(this, text);
      return;
    }
    KovData.panelLoadFunc(this, 'prefabs/PromptBox', 'AccordingContent', 2);
    KovData.panelLoadFunc(this, 'prefabs/PromptBox', 'textType', 4, text);
  }

  // ---------------------------------------------------------------------------------------------------------
  // The board

  /** Asks for the whole board again. A figure on its way would be taken back; it hears the news on its next tile. */
  async reload(): Promise<void> {
    if (!this._fsm?.is('idle') && !this._fsm?.is('none')) return;
    const asked = Scut.send({ ActionId: 2011, Id: CommonData._curcopyId });
    this.coming = asked;
    const { ErrorCode } = await asked;
    // Where the board cannot come, the figure goes on with what it was about to do.
    if (ErrorCode !== 0 && this.exists && this._fsm?.is('idle')) this.goOn();
  }

  /** Asks for the board as it was at first. */
  beginAnew(): void {
    this.coming = Scut.send({ ActionId: 2100 });
  }

  private showBoard(board: CopyBoardState): void {
    if (scenes.running.name !== 'Copy') return;
    this._data = board;
    this.status._IsBattleEnd = board.IsBattleEnd;
    this.universalDiceBox.node.active = false;
    CommonData._shopScene = 6;
    this.status.showButtons(true);
    this.build(board);
    if (CommonData.isInCopyBattle()) this.fights.comeBack();
    CommonData._BattleType = null;
    this.status.commonStateUpdate(board);
  }

  private build(board: CopyBoardState): void {
    this.stopWalk();
    this._fsm = new gridfsm({
      idle: () => this.rest(),
      walking: () => this.walk(),
      triggering: () => this.events.onTriggering(),
      quickFighting: () => this.fights.fightQuickly(),
    });
    this._curId = board.CurPos || 0;
    this._passways = board.PassWays ?? [];
    this._num = 0;
    this._curstep = 0;
    this._dirsel = null;
    this.map?.destroy();
    const isOnTheWay = this.map?.id === board.MapId && this._passways.length > 0;
    if (!isOnTheWay) this.land.begin(landOf(CommonData._curcopyId ?? board.MapId));
    this.map = new BoardMap(this.gridContent, this.gridposlist, this.land, this.gridpre, board);
    this.openCrossroads();
    this.map.raiseKnown(this._passways);
    this.camera.room = this.map.room;
    for (const [index, id] of this._passways.entries()) {
      const tile = this.map.byId(id);
      if (tile) this.map.showFootprints(tile, this._passways.slice(0, index));
    }
    if (this.map.start) this.putOn(this.qidian, this.map.placeOf(this.map.start), 50);
    this.initPlayer();
    this.map.optimize();
    CommonData._curposId = this._curId;
    CommonData._passways = this._passways;
  }

  /** From there the figure can walk again over all that it has walked over since. */
  private openCrossroads(): void {
    const index = this._passways.indexOf(this._curId);
    if (this.tile?.data.type === CROSSROADS && index >= 0) this._passways.splice(index + 1);
  }

  /** Puts the figure where it stands. */
  initPlayer(): void {
    const { map, tile, player, _fsm } = this;
    const row = tile?.data ?? map?.start;
    if (map && row) this.putOn(player.node, map.placeOf(row));
    this.camera.follow(player.node);
    player.setStep(0);
    this.showShop();
    this.touziSp.image = this.touziSpFrames[this.isMadeAnew ? 2 : 0] ?? '';
    this.reveal();
    if (this.fights.isWon()) this.fights.clear();
    else if (!CommonData.isInCopyBattle()) _fsm?.fire('init');
  }

  private showShop(): void {
    this.shopBtnNode.active = this.tile?.data.type === SHOP;
  }

  /** Puts a node of the board's plane on a place among the tiles. */
  private putOn(node: Node, place: Point, above = 0): void {
    const { x, y } = this.gridContent.toWorld(place.x, place.y);
    const inside = node.parent!.fromWorld(x, y);
    node.moveTo(inside.x, inside.y + above);
  }

  /** Lifts the fog around the figure. */
  reveal(): void {
    this.map?.reveal(this.tile, this._passways);
  }

  /** The tile under the figure; null at the start. */
  get tile(): BoardTile | null {
    return this.map?.byId(this._curId) ?? null;
  }

  /** The tile's event has happened. */
  markTile(): void {
    if (this.tile) trigger(this.tile);
  }

  /** Whether the server has made the layout of this board. */
  private get isMadeAnew(): boolean {
    return Boolean(this._data.PosItems?.length);
  }

  onClickBack(): void {
    if (this._fsm && !this._fsm.is('none') && !this.checkPlayerIdle()) return;
    this.leave();
  }

  leave(): void {
    CommonData._shaizi = 0;
    CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
  }

  /** Whether the figure waits for the player. Says so if it does not. */
  checkPlayerIdle(): boolean {
    if (this._fsm?.is('idle')) return true;
    toast(this, phrase(['请先操作角色', '請先操作角色', 'Finish your move first']));
    return false;
  }

  // ---------------------------------------------------------------------------------------------------------
  // Dice

  /**
   * Whether it is time for the dice. A board that is on its way comes first, and so do steps that are left, as when a
   * shop has not opened.
   */
  private async isToRoll(): Promise<boolean> {
    if (!this.checkPlayerIdle()) return false;
    await this.coming;
    if (!this.exists || !this._fsm?.is('idle')) return false;
    if (CommonData._copyLeftStep === 0) return true;
    this.goOn();
    return false;
  }

  async onClickTouzi(): Promise<void> {
    if (!(await this.isToRoll())) return;
    const { _guidBig, _guidSmall } = CommonData;
    const guided = GUIDED_ROLLS.find(({ big, small }) => big === _guidBig && small === _guidSmall);
    if (guided) this.roll({ Id: guided.face, GuideId: 1 });
    else if (this.isMadeAnew) this.roll({ Id: CommonData.getRandomNum(1, 6), GuideId: 1 });
    else this.roll();
  }

  /** A universal die lets the player choose. Without one he can buy it. */
  async onClickDiceBtn(): Promise<void> {
    if (!(await this.isToRoll())) return;
    if (CommonData.getPlayerInfo()?.DiceNum) {
      this.universalDiceBox.open(1);
      return;
    }
    askInLayout(this, BUY_DIE, [20, 1], () => this.buyDie());
  }

  private async buyDie(): Promise<void> {
    const { ErrorCode } = await Scut.send({ ActionId: 2098 });
    // He may have it all the same, or fewer diamonds than he sees.
    if (ErrorCode !== 0 && this.exists) this.reload();
  }

  onClickTouziWN(face: number): void {
    if (this.checkPlayerIdle()) this.roll({ Id: face });
  }

  private async roll(wish: { Id?: number; GuideId?: number } = {}): Promise<void> {
    if (!this._fsm?.fire('shaizi')) return;
    AudioMng.running.playSezi();
    const { ErrorCode } = await Scut.send({ ActionId: 2012, ...wish });
    if (ErrorCode === 0 || !this.exists) return;
    this._fsm?.fire('poweroff');
    if (ErrorCode === NO_STAMINA) this.status.hud.addThunder();
    // Something stands in the way that this board does not show.
    else this.reload();
  }

  private walkBy(values: number[], player: PlayerRecord): void {
    if (!values.every((value) => isRolled(value, values.length))) {
      this._fsm?.fire('poweroff');
      throw new Error('no die shows that');
    }
    this.universalDiceBox.node.active = false;
    this._num = values.reduce((sum, value) => sum + value, 0);
    this._curstep = 0;
    this.shaizi.playByNum(values);
    this.after(TUMBLING, this.setOut);
    this.status.loadHeadBar(player);
  }

  private setOut(): void {
    this._fsm?.fire('stopshaizi');
  }

  // ---------------------------------------------------------------------------------------------------------
  // The walk

  /** The state "idle" begins. */
  private rest(): void {
    this.player.onIdle();
    if (!this.isLeaving) this.goOn();
  }

  /** Walks the steps that something has interrupted, and then those of a roll that a tile has given. */
  private goOn(): void {
    // Monsters stand in the way.
    if (this.status._IsBattleEnd === 1) return;
    const steps = CommonData._copyLeftStep;
    if (steps > 0) {
      CommonData._copyLeftStep = 0;
      this._num = steps;
      this._curstep = 0;
      this._fsm?.fire('continue');
    } else if (CommonData._copyFreeRoll) {
      CommonData._copyFreeRoll = false;
      this.roll();
    }
  }

  /** Ends what happens on a tile. Before the board is left or built anew, the figure stays: it goes on afterwards. */
  endEvent({ isLeaving = false } = {}): void {
    this.isLeaving = isLeaving;
    this._fsm?.fire('stoptrigger');
    this.isLeaving = false;
  }

  dropSteps(): void {
    CommonData._copyLeftStep = 0;
    CommonData._copyFreeRoll = false;
  }

  /** Goes on from another tile, with one step more. */
  jumpTo(id: number): void {
    this._curId = id;
    if (!this._passways.includes(id)) this._passways.push(id);
    this._curstep -= 1;
    this.initPlayer();
    this._fsm?.fire('trans');
    this.reveal();
  }

  private stopWalk(): void {
    stopMotions(this.player.node);
    this.stopTimer(this.setOut);
    this.diritem.onShowSp([]);
  }

  /** The state "walking" begins. */
  private walk(): void {
    this.player.setStep(this._num - this._curstep);
    this.player.onWalking();
    const direction = this._dirsel;
    this._dirsel = null;
    if (direction === null) this.findWay();
    else this.step(direction);
  }

  /** Goes on where there is only one way, and else asks the player. */
  private findWay(): void {
    const { tile, map } = this;
    const ways = tile && map ? map.waysFrom(tile, this._passways) : [0];
    const [only] = ways;
    if (only === undefined) this.endWalk();
    else if (ways.length === 1) this.step(only);
    else {
      const { x, y } = this.player.node;
      this.diritem.node.moveTo(x, y);
      this.diritem.onShowSp(ways);
      this._fsm?.fire('choose');
    }
  }

  onClickDir(_arrow: Button, direction: string): void {
    this.diritem.onShowSp([]);
    this._dirsel = Number(direction);
    this._fsm?.fire('stopchoose');
  }

  private step(direction: number): void {
    const { map, tile, player } = this;
    const target = tile ? map?.next(tile, direction) : map?.first;
    if (!map || !target) {
      this.endWalk();
      return;
    }
    const { x, y } = player.node;
    this.putOn(player.node, map.placeOf(target.data));
    const goal = { x: player.node.x, y: player.node.y };
    player.node.moveTo(x, y);
    player.face(goal.x >= x);
    player.hop(STEP);
    AudioMng.running.playWalk();
    animate(player.node, to(STEP, goal), () => this.arrive(target));
  }

  private arrive(tile: BoardTile): void {
    this._curstep += 1;
    const left = this._num - this._curstep;
    this.player.setStep(left);
    this._curId = tile.data.Id;
    this.map?.showFootprints(tile, this._passways);
    this._passways.push(this._curId);
    const { picid } = tile.data;
    const stops = !tile.istr && tables.GridInfoData[picid]?.trigger === 1;
    CommonData._copyLeftStep = left;
    if (stops) this.stop();
    else if (left > 0) this.findWay();
    else this.endWalk();
  }

  /** There are no more steps, or no more ways. */
  private endWalk(): void {
    CommonData._copyLeftStep = 0;
    this.stop();
  }

  private stop(): void {
    this.showShop();
    this._fsm?.fire('trigger');
    this.reveal();
    this.player.setStep(0);
  }
}

function isRolled(value: number, count: number): boolean {
  return Number.isInteger(value) && value >= 1 && value <= (count === 1 ? 2 * FACES : FACES);
}
