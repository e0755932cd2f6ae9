import {
  Arrange,
  animate,
  bringNews,
  clock,
  copy,
  isSceneEnding,
  type Node,
  type Prefab,
  type ScrollView,
  Spine,
  scenes,
  to,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { readMonsterItem } from '../../core/tables/ids';
import { ItemType, Rarity } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import type { CellEntry } from '../cells/Cell';
import { CharacterFactoryItem } from '../cells/CharacterFactoryItem';
import type { ItemHolder } from '../cells/ItemHolder';
import type { goodsInformationBox } from '../information/goodsInformationBox';
import { scrollToCell } from '../lists/scroll-to-cell';
import { newCopyTipsBox } from './newCopyTipsBox';
import { presentMonster } from './present-monster';

declare module '../../core/panels' {
  interface Panels {
    rewardedBox: rewardedBox;
  }
}

/** What the player has received. */
export interface Reward extends CellEntry {
  /** The power of a monster. */
  CE?: number;
}

/** A touch on the list that is shorter, in milliseconds, is a tap that closes the box. */
const QUICK = 100;

/** Shows what the player has received. At home each precious monster makes its own appearance. */
export class rewardedBox extends newCopyTipsBox<readonly Reward[] | null | undefined> {
  /** The prefab that makes the cells. */
  itemFac!: Prefab;
  scrollView!: ScrollView;
  /** What the rows are copies of. Each child is the place of a cell. */
  contentHor!: Node;

  private cells: ItemHolder<Reward>[] = [];
  private whenClosing: (() => void) | null = null;
  private hidesDetails = false;
  /** When and where the list was touched last. */
  private touched = { time: 0, offset: 0 };

  override getAnimation(): string {
    return 'huode';
  }

  override onLoad(): void {
    const { node } = this.scrollView;
    // The box closes by a tap anywhere else.
    node.on('touchStart', (touch) => {
      touch.stop();
      this.touched = { time: clock.now(), offset: this.scrollView.offset.y };
    });
    node.on('touchEnd', (touch) => {
      touch.stop();
      const { time, offset } = this.touched;
      if (clock.now() - time <= QUICK && this.scrollView.offset.y === offset) this.onClickClose();
    });
  }

  override onEnable(): void {
    this.node.need(AudioMng).playReward();
  }

  override onDisable(): void {
    super.onDisable();
    if (!isSceneEnding()) this.node.need(AudioMng).playCancel();
  }

  initContent(rewards?: readonly Reward[] | null): void {
    this.open(rewards);
  }

  /** Runs when the box begins to close. Set it after the box was filled: filling forgets it. */
  set_func(whenClosing: (() => void) | null, hidesDetails = true): void {
    this.whenClosing = whenClosing;
    this.hidesDetails = hidesDetails;
  }

  click_ok_button(): void {
    this.onClickClose();
  }

  /** Tells more about a reward. */
  async get_Info_func({ Id }: Reward): Promise<void> {
    if (this.hidesDetails) return;
    const panel = await dymaicLoader.instance.load('prefabs/goodsInformationBox', this);
    if (!panel) return;
    // The layer in which it opens lies below that of rewards.
    this.node.parent?.add(panel);
    panel.need<goodsInformationBox>('goodsInformationBox').initContent(Number(Id));
  }

  override onCloseFunc(): void {
    this.whenClosing?.();
  }

  override initData(rewards: readonly Reward[] | null | undefined): void {
    if (Array.isArray(rewards)) this.initContent_R(rewards);
  }

  initContent_R(rewards: readonly Reward[]): void {
    this.whenClosing = null;
    // What the last filling had still to do is off.
    this.stopTimers();
    this._startCountDown();
    const factory = this.itemFac.template.need(CharacterFactoryItem);
    this.cells = rewards.map((reward) => factory.createItem(reward, false));
    this.layOut();
    const [first] = rewards;
    if (first && isToAppear(first)) this.showFirst(first);
    else this.after(0.5, () => this.nodeScaleAniFunc(0));
  }

  /** Nobody closes what he has not seen yet: on a slow line a tap brings the box before its first monster. */
  override onClickClose(): void {
    if (this.isWaiting) this.comeUp();
    else super.onClickClose();
  }

  /** Lets a cell spring up, and then the next one. The countdown waits until the last one has come. */
  async nodeScaleAniFunc(index: number): Promise<void> {
    const { cells } = this;
    const cell = cells[index];
    if (!cell || this._hideAniState) return;
    this._stopCountDown();
    if (index > 0 && isToAppear(cell.getData())) {
      await this.monsterShowEffect(cell.getData());
      if (this.cells !== cells || !this.exists) return;
    }
    if (cell === cells.at(-1)) this._startCountDown();
    scrollToCell(this.scrollView, cell);
    const light = cell.parent?.getAllBelow(Spine)[0];
    if (light) {
      light.node.active = true;
      light.node.order = 999;
      light.play('animation');
    }
    const next = () => void this.nodeScaleAniFunc(index + 1);
    animate(cell, to(0.1, { scale: 1.2 }, 'sineOut'), next, to(0.1, { scale: 1 }, 'sineOut'));
  }

  monsterShowEffect(reward: Reward): Promise<void> {
    return presentMonster(this, reward);
  }

  onClickTest(): void {
    this.initContent([...samples(810001, 8), ...samples(7310001, 8)]);
  }

  onClickTest2(): void {
    this.initContent([...samples(810001, 9), ...samples(7410001, 9)]);
  }

  /** A monster that comes first appears before the box does. */
  private async showFirst(reward: Reward): Promise<void> {
    const { cells } = this;
    this.contentNode.scale = 0;
    this._stopCountDown();
    await this.monsterShowEffect(reward);
    if (this.cells === cells && this.exists && this.isWaiting) this.comeUp();
  }

  /** Whether the box is still to come. */
  private get isWaiting(): boolean {
    return this.contentNode.scale === 0 && !this._hideAniState;
  }

  private comeUp(): void {
    bringNews(this.node);
    this._playShowAni();
    this._startCountDown();
    this.after(0.5, () => this.nodeScaleAniFunc(0));
  }

  private layOut(): void {
    const { cells, contentHor, scrollView } = this;
    const content = scrollView.content!;
    const places = contentHor.children.length;
    content.destroyChildren();
    for (let start = 0; start < cells.length; start += places) {
      content.add(this.createRow(cells.slice(start, start + places)));
    }
    const column = content.need(Arrange);
    column.arrange();
    // A single row stands in the middle of the room for two.
    scrollView.node.y = cells.length > places ? 0 : -(contentHor.height + column.gapY) / 2;
    scrollView.scrollToTop();
  }

  private createRow(cells: readonly Node[]): Node {
    const row = copy(this.contentHor);
    row.active = true;
    for (const [index, place] of row.children.entries()) {
      const cell = cells[index];
      if (cell) {
        cell.scale = 0;
        place.add(cell);
      } else if (this.cells.length < row.children.length) place.active = false;
      else place.opacity = 0;
    }
    row.need(Arrange).arrange();
    return row;
  }
}

/** Whether it is a precious monster, and the player is at home to see it appear. */
function isToAppear({ Id = 0 }: Reward): boolean {
  if (scenes.running.name !== 'Home_tribal_scene') return false;
  if (tables.PropsItemsData[Number(Id)]?.type !== ItemType.monster) return false;
  return (tables.MonsterData[readMonsterItem(Id).MonsterId]?.pro ?? 0) >= Rarity.sr;
}

function samples(first: number, count: number): Reward[] {
  return Array.from({ length: count }, (_, index) => ({ Id: first + index, Count: index + 1 }));
}
