import type { Node, Toggle } from '#engine';
import { Latest } from '../../core/common/Latest';
import { DOUBLE_TAP, OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { GoodsEntry } from '../../core/records';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { celebrate } from '../../ui/rewards/celebrate';
import { askForSums } from '../../ui/UIControls/bars';
import type { LegionMsgLeftLayer } from './LegionMsgLeftLayer';
import type { LegionMsgRightLayer } from './LegionMsgRightLayer';
import type { Message } from './records';
import { askForList, deleteMessages, type MessageList, mailType, readAllMail, readMail } from './tabs';

/** Reports of fights and of what was gathered, and mail, in five tabs. It asks for all that it shows itself. */
export class LegionMsgLayer extends LayerCommon {
  left!: LegionMsgLeftLayer;
  right!: LegionMsgRightLayer;
  /** The tabs, each with a red dot "sprite". */
  selectLayer: Toggle[] = [];
  /** Shows in their place where a tab is empty. */
  NotLayer!: Node;
  /** What closes the screen that holds the messages. */
  closing: (() => void) | null = null;

  /** The tab that shows; 0 until its list has come. */
  private page = 0;
  /** The tab that the player has chosen last. Its list may still be on its way. */
  private chosen = 0;
  private readonly lists = new Latest();
  /** What the server was told that the player has read. One that forgets it is not told again and again. */
  private readonly seen = new Set<string>();
  private readonly changes = new OneAtATime();
  /** The next message opens in place of one that is gone, so a double tap would meet it too. */
  private readonly deletions = new OneAtATime(DOUBLE_TAP);

  override onLoad(): void {
    super.onLoad();
    this.left.layer = this;
    this.right.layer = this;
  }

  /** Opens a tab, whatever shows. Until its list is there nothing does, and after a refusal the player can ask again. */
  set_page(tab: number): void {
    this.node.active = true;
    this.page = 0;
    this.right.node.active = false;
    this.NotLayer.active = false;
    this.left.startAfresh();
    this.mark(tab);
    this.ask(tab);
  }

  onClickSelectBack(_toggle: Toggle, tab: string): void {
    this.ask(Number(tab));
  }

  override onClose(): void {
    this.lists.forget();
    if (this.closing) this.closing();
    else super.onClose();
  }

  /**
   * The list that was asked for last shows. After a refusal the tab that shows is marked again, if there is one. With
   * `read`, reports are read first; tells whether the server has agreed.
   */
  private async ask(tab: number, read?: number): Promise<boolean> {
    const isNewest = this.lists.begin();
    this.chosen = tab;
    const list = await askForList(tab, read);
    if (!isNewest() || !this.exists) return list !== null;
    if (list) this.show(list);
    else if (read !== undefined) await this.ask(tab);
    else {
      this.chosen = this.page;
      this.mark(this.page);
    }
    return list !== null;
  }

  private show(list: MessageList): void {
    const isEmpty = list.items.length === 0;
    this.page = list.tab;
    this.mark(list.tab);
    this.left.node.active = !isEmpty;
    this.right.node.active = !isEmpty;
    this.NotLayer.active = isEmpty;
    this.left.initData(list);
    if ('dots' in list) this.showDots({ 4: list.dots.IsSystem, 5: list.dots.IsNotice });
    this.show_HongDian();
  }

  private mark(tab: number): void {
    for (const [index, toggle] of this.selectLayer.entries()) toggle.on = index === tab - 1;
  }

  private async show_HongDian(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2230 }, { showErrors: false });
    if (ErrorCode !== 0 || !this.exists) return;
    this.showDots({ 1: Data.MonsterRed, 2: Data.BattleRed, 3: Data.ResourceRed });
  }

  private showDots(dots: Record<number, boolean>): void {
    for (const [tab, isNew] of Object.entries(dots)) {
      this.selectLayer[Number(tab) - 1]!.node.at('sprite').active = isNew;
    }
  }

  // What the player does with messages

  /** He has it before his eyes. What was refused is told again when it shows next. */
  async read(message: Message): Promise<void> {
    const { page } = this;
    const name = `${page}/${message.Id}`;
    if (message.IsRead !== 0 || this.seen.has(name)) return;
    this.seen.add(name);
    const isTold = await this.tellRead(page, message);
    // Reports bring their list with the answer.
    if (mailType(page) !== undefined) await this.refresh(page);
    if (!isTold) this.seen.delete(name);
  }

  private async tellRead(page: number, message: Message): Promise<boolean> {
    if (mailType(page) !== undefined) return (await readMail(page, message, 0)) !== null;
    if (page === this.chosen) return this.ask(page, message.Id);
    return (await askForList(page, message.Id)) !== null;
  }

  /** Takes what is in a mail. The button waits for the answer. */
  take(message: Message): void {
    this.gain((page) => readMail(page, message, 1));
  }

  readAll(): void {
    if (!this.page) return;
    if (mailType(this.page) === undefined) this.ask(this.page, 0);
    else this.gain(readAllMail);
  }

  private gain(ask: (page: number) => Promise<GoodsEntry[] | null>): void {
    this.changes.run(async () => {
      const { page } = this;
      const goods = await ask(page);
      // Without an answer they may have been taken all the same.
      askForSums();
      await this.refresh(page);
      if (goods) celebrate(this, goods);
    });
  }

  delete(ids: readonly number[]): void {
    this.deletions.run(() => this.changes.run(() => this.remove(ids)));
  }

  private async remove(ids: readonly number[]): Promise<void> {
    const { page } = this;
    const isDone = await deleteMessages(page, ids);
    if (!this.exists) return;
    if (isDone) this.left.setChoosing(false);
    await this.refresh(page);
  }

  /** Unless the player has gone on to another tab. */
  private async refresh(page: number): Promise<void> {
    if (this.running && page === this.chosen) await this.ask(page);
  }
}
