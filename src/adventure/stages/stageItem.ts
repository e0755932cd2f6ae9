import { animate, Button, Component, copy, DragonBones, Node, Spine, Sprite, to } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { ChapterMap } from './ChapterMap';
import type { copyDetailBox2 } from './copyDetailBox2';
import { olderMap, stageMap } from './maps';
import type { copyDetailBox } from './older/copyDetailBox';
import type { stageBossItem } from './older/stageBossItem';
import { BOSS_STAGE, StageState } from './records';
import type { stageBossItem2 } from './stageBossItem2';

const BOSS_LOCK = 'newStageCopy/lock';

const BRIGHT = '#ffffff';
const DARK = '#000000';

/** So much further right the player stands where a boss takes the middle. */
const BESIDE_BOSS = 30;

/** A stage on a map. It is dressed anew each time its page opens. */
export class stageItem extends Component {
  _State: number = StageState.locked;
  _CopyId = 0;
  _isBoss = false;
  _isClear = false;

  /** The unlocking is being shown. */
  private _inKaisuoAction = false;

  /** The stage is an adventure of the older map. */
  initData(stageId: number): void {
    const map = olderMap();
    const record = map?._copyData[stageId];
    if (!map || !record) return;
    this._State = record.netData.State;
    this._CopyId = stageId;
    this._isBoss = record.localData.isBoss === 1;
    this._isClear = record.isClear;
    if (!this.dress(map, stageId === CommonData._curcopyId)) return;
    if (this.isFurthest(map)) this.addGlow();
    if (this._isBoss) this.addBadge<stageBossItem>(map, 'stageBossItem').initData(record);
  }

  /** The stage is one of the stage map. What its tables do not know stays as it is. */
  initData2(stageId: number): void {
    const map = stageMap();
    const stage = map._copyData[stageId];
    if (!stage) return;
    this._State = stage.State;
    this._CopyId = stage.Id;
    this._isBoss = stage.Type === BOSS_STAGE;
    this._isClear = stage.isClear;
    if (!this.dress(map, stageId === map.curCopyId)) return;
    if (this.isFurthest(map)) this.addArrow();
    if (this._isBoss) this.addBadge<stageBossItem2>(map, 'stageBossItem2').initData(stage);
  }

  onClickStage(): void {
    if (this._inKaisuoAction) return;
    if (this._State === StageState.unlockable) this.unlock();
    else if (olderMap()) this.onEnterCopy();
    else this.onEnterCopy2();
  }

  /** Opens the lock, brings the stage to light, and has the server know. */
  private async unlock(): Promise<void> {
    const lock = this.top.find('unLockBone', DragonBones);
    if (!lock) return;
    this._inKaisuoAction = true;
    await lock.play('kaisuo_1');
    lock.node.destroy();
    const lit = this.node.find('bone') ?? this.node;
    if (lit.color !== BRIGHT) await animate(lit, to(1, { color: BRIGHT }));
    this._inKaisuoAction = false;
    const { ErrorCode } = await Scut.send({ ActionId: 2167, Id: this._CopyId });
    // The player can try again.
    if (ErrorCode !== 0 && this.exists) this.initData(this._CopyId);
  }

  private onEnterCopy(): void {
    const map = olderMap()!;
    if (this._State === StageState.locked) {
      map.enterCopy(this._CopyId);
      return;
    }
    const box = map.DetailBox.need<copyDetailBox>('copyDetailBox');
    box.open(this._CopyId);
    box.set_click_func(() => map.confirmEntry(this._CopyId));
  }

  private onEnterCopy2(): void {
    const map = stageMap();
    map.stay();
    const box = map.DetailBox.need<copyDetailBox2>('copyDetailBox2');
    box.open(this._CopyId);
    box.set_click_func(() => map.enterStage(this._CopyId, () => box.isOpen));
  }

  // Its looks

  /** Tells whether it is open and has more to show. */
  private dress(map: ChapterMap, isInProgress: boolean): boolean {
    this._inKaisuoAction = false;
    this.init();
    if (CommonData._curcopyId === this._CopyId) this.placePlayer(map.playerSke.node);
    // Who has won here has no more to do here, unless it is for a boss.
    const isDone = this._isClear && !this._isBoss;
    const button = this.node.get(Button) ?? this.node.attach(Button);
    const done = (): void =>
      toast(this, phrase(['这一关已经通关了', '這一關已經通關了', 'You have already won here']));
    button.click = [isDone ? done : () => this.onClickStage()];
    // A medal lies where a monster stood.
    if (!this._isBoss) this.node.resize(80, isDone ? 60 : 150);
    if (isDone) return false;
    const isOpen = this._State === StageState.open;
    this.setBoneState(isOpen, isInProgress);
    if (this._State === StageState.locked) this.addLock();
    if (this._State === StageState.unlockable)
      this.addBone(this.top, 'unLockBone', 'allBones/kaisuo', 'kaisuo');
    return isOpen;
  }

  /** Takes off what an earlier dressing has left, and puts the parts in their order. */
  private init(): void {
    for (const name of ['ContentBottom', 'ContentTop']) {
      const content = this.node.find(name) ?? new Node(name);
      content.destroyChildren();
      this.node.add(content);
    }
    this.node.at('ContentBottom').index = 1;
    const bone = this.node.find('bone');
    if (bone) bone.index = 2;
    this.top.index = 3;
  }

  private placePlayer(player: Node): void {
    const { x, y } = this.node.toWorld();
    const place = player.parent!.fromWorld(x, y);
    player.moveTo(place.x + (this._isBoss ? BESIDE_BOSS : 0), place.y);
    player.active = true;
  }

  /** A boss stands behind a lock, any other stage is grey. */
  private addLock(): void {
    const [own] = this.node.getAllBelow(Sprite);
    const lock = this.add(Sprite, 'Lock');
    if (this._isBoss) lock.image = BOSS_LOCK;
    else lock.picture = own?.picture ?? null;
    lock.grey = !this._isBoss;
  }

  private isFurthest({ maxNorStageId, maxEtStageId }: ChapterMap): boolean {
    return this._CopyId === maxNorStageId || this._CopyId === maxEtStageId;
  }

  private addArrow(): void {
    const arrow = this.add(Spine, 'arrow');
    arrow.node.y = 25;
    arrow.node.order = 1000;
    KovData._set_loader_spineBone(arrow, 'Spine/stagearrow/stagearrow', 'animation', true);
  }

  private addGlow(): void {
    this.addBone(this.node.at('ContentBottom'), 'light', 'newCopy/backgroundLight', 'faguang');
  }

  private addBone(parent: Node, name: string, folder: string, animation: string): void {
    const display = this.add(DragonBones, name, parent);
    KovData._set_loader_dragonBones(display, folder, animation, true);
  }

  private addBadge<Badge extends Component>(map: ChapterMap, name: string): Badge {
    const badge = copy(map.stageBossItem);
    badge.active = true;
    badge.moveTo(0, 0);
    this.top.add(badge);
    return badge.need<Badge>(name);
  }

  private add<Shown extends Component>(type: new () => Shown, name: string, parent = this.top): Shown {
    const node = new Node(name);
    parent.add(node);
    return node.attach(type);
  }

  /** What is closed is a shadow, and only what is in progress moves. */
  private setBoneState(isOpen: boolean, isMoving: boolean): void {
    const bone = this.node.find('bone', DragonBones);
    if (!bone) return;
    bone.node.color = isOpen ? BRIGHT : DARK;
    bone.speed = isOpen && isMoving ? 1 : 0;
  }

  private get top(): Node {
    return this.node.at('ContentTop');
  }
}
