import {
  animate,
  type Button,
  Component,
  DragonBones,
  type Label,
  log,
  Node,
  Sprite,
  scenes,
  to,
} from '#engine';
import { ask } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import type { titleBackNode } from '../../board/title/titleBackNode';
import { StageState } from '../records';

/** The trial has a picture and a building of its own. */
const TRIAL = 9999;

const DARK = '#000000';
const BRIGHT = '#ffffff';

/** The box that tells about an adventure, on screens that have one. */
interface EntryBox extends Component {
  initData(copyId: number): void;
  set_click_func(enter: () => void): void;
}

/** Leads into an adventure. The screen that it stands on tells it how far that is, and answers 2167 and 2011. */
export class fubenButton extends Component {
  /** The pictures of the ten places, and that of the trial. */
  frames: string[] = [];
  /** Holds the labels "num" and "name". */
  titleBg!: Node;
  button!: Button;
  lock!: Node;

  private _state: number = StageState.locked;
  private _curcopyId = 0;
  private kaisuoBone: DragonBones | null = null;
  /** The unlocking is being shown. */
  private _inKaisuoAction = false;

  setState(state: number, copyId: number, isMoving: boolean): void {
    const isTrial = copyId === TRIAL;
    const isBuilt = state !== StageState.locked && state !== StageState.unlockable;
    this._state = state;
    this._curcopyId = copyId;
    this._inKaisuoAction = false;
    this.button.interactable = true;
    this.lock.active = state === StageState.locked && !isTrial;
    this.titleBg.active = !isTrial;
    this.showLock(state === StageState.unlockable);
    if (isBuilt || (isTrial && state === StageState.locked)) this.showBuilding(isMoving || !isBuilt);
    else this.showPicture(DARK);
    if (isTrial) return;
    this.titleBg.at('num').need<Label>('Label').text = copyId;
    const name = tables.CopyDetailsData[copyId]?.NameId ?? 0;
    this.titleBg.at('name').need<Label>('Label').text = CommonData.set_lg_func(name);
  }

  getType(): number {
    return this._curcopyId;
  }

  onClick(): void {
    if (this._state === StageState.unlockable) this.unlock();
    else if (this._curcopyId !== TRIAL || this._state !== StageState.locked) this.onEnterCopy();
  }

  /** Tells about the adventure first, where the screen can. */
  onEnterCopy(): void {
    log.info(this._curcopyId);
    const box = scenes.running.find('Canvas/playerInfomation/duplicatesBox');
    const isKnown = this.lock.active || this._curcopyId === TRIAL || CommonData.isInCopyBattle();
    if (isKnown || !box) {
      this.confirm(null);
      return;
    }
    box.active = true;
    const details = box.need<EntryBox>('duplicatesBox');
    details.initData(this._curcopyId);
    details.set_click_func(() => this.confirm(box));
  }

  /** Shows the parts of the ship in place of the adventures. */
  onEnterBoatChip(): void {
    log.info('onEnterBoatChip');
    const canvas = scenes.running.at('Canvas');
    canvas.at('playerInfomation/titleBackNode').need<titleBackNode>('titleBackNode').setBoatChipTitle();
    canvas.at('BoatChipScene').active = true;
    canvas.at('roundbg').active = false;
  }

  // Unlocking

  private async unlock(): Promise<void> {
    if (this._inKaisuoAction || !this.kaisuoBone) return;
    this._inKaisuoAction = true;
    await this.kaisuoBone.play('kaisuo_1');
    if (this.picture.node.color !== BRIGHT) await animate(this.picture.node, to(1, { color: BRIGHT }));
    this._inKaisuoAction = false;
    const { ErrorCode } = await Scut.send({ ActionId: 2167, Id: this._curcopyId });
    // The player can try again.
    if (ErrorCode !== 0 && this.exists) this.setState(this._state, this._curcopyId, false);
  }

  private showLock(isShown: boolean): void {
    if (this.kaisuoBone) this.kaisuoBone.node.active = isShown;
    if (!isShown) return;
    this.kaisuoBone ??= this.addLock();
    KovData._set_loader_dragonBones(this.kaisuoBone, 'allBones/kaisuo', 'kaisuo', true);
  }

  private addLock(): DragonBones {
    const lock = new Node('kaisuo');
    lock.y = 50;
    this.node.add(lock);
    return lock.attach(DragonBones);
  }

  // Entering

  /** Another adventure that is in progress would begin anew. */
  private confirm(box: Node | null): void {
    const { _curcopyId, _curposId, _isNeedGuid } = CommonData;
    const isOther = _curcopyId !== this._curcopyId && Boolean(_curposId);
    const enter = (): Promise<void> => this.enter(box);
    if (!isOther || this.lock.active || _isNeedGuid) enter();
    else ask(this, phrase(QUESTION), enter);
  }

  private async enter(box: Node | null): Promise<void> {
    const last = CommonData._curcopyId;
    if (!this.lock.active) CommonData._curcopyId = this._curcopyId;
    if (box) box.active = false;
    const { ErrorCode } = await Scut.send({ ActionId: 2011, Id: this._curcopyId });
    if (ErrorCode !== 0) CommonData._curcopyId = last;
  }

  // Its looks

  private showPicture(color: string): void {
    this.building.node.active = false;
    this.picture.node.active = true;
    this.picture.image = this.frames.at(this._curcopyId === TRIAL ? -1 : this.place - 1) ?? '';
    this.picture.node.color = color;
  }

  private showBuilding(isMoving: boolean): void {
    this.showPicture(BRIGHT);
    if (!isMoving) return;
    this.picture.node.active = false;
    const number = this._curcopyId === TRIAL ? 0 : this.place;
    const folder = `Copy/buliding/fuben${String(number).padStart(2, '0')}`;
    KovData._set_loader_dragonBones(this.building, folder, 'newAnimation', true);
  }

  /** From 1 to 10, and so on for the next ones. */
  private get place(): number {
    return 1 + ((this._curcopyId - 1) % 10);
  }

  private get building(): DragonBones {
    return this.node.at('iconsp').children[0]!.need(DragonBones);
  }

  private get picture(): Sprite {
    return this.node.at('iconsp').children[1]!.need(Sprite);
  }
}

const QUESTION = [
  '进入副本后将重置前一个副本的进度,是否继续',
  '進入副本後將重置前一個副本的進度,是否繼續',
  'This resets the adventure in progress. Go on?',
] as const;
