import type { Node, Toggle } from '#engine';
import { Latest } from '../../core/common/Latest';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { GoodsEntry } from '../../core/records';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { celebrate } from '../../ui/rewards/celebrate';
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

  /** The tab that shows; 0 before the first list has come. */
  private page = 0;
  /** The tab that the player has chosen last. Its list may still be on its way. */
  private chosen = 0;
  private readonly lists = new Latest();
  /** What the server was told that the player has read. One that forgets it is not told again and again. */
  private readonly seen = new Set<string>();
  private readonly changes = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    this.left.layer = this;
    this.right.layer = this;
    // Until the first list is there, it would show an empty message.
    this.right.node.active = false;
  }

  /** Opens a tab, whatever shows. */
  set_page(tab: number): Promise<void> {
    this.node.active = true;
    this.left.startAfresh();
    this.mark(tab);
    return this.ask(tab);
  }

  onClickSelectBack(_toggle: Toggle, tab: string): void {
    this.ask(Number(tab));
  }

  override onClose(): void {
    this.lists.forget();
    if (this.closing) this.closing();
    else super.onClose();
  }

  /** The list that was asked for last shows. After a refusal the tab that shows is marked again, if there is one. */
  private async ask(tab: number, read?: number): Promise<void> {
    const isNewest = this.lists.begin();
    this.chosen = tab;
    const list = await askForList(tab, read);
    if (!isNewest() || !this.exists) return;
    if (list) {
      this.show(list);
      return;
    }
    this.chosen = this.page;
    this.mark(this.page);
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

  /** He has it before his eyes. */
  async read(message: Message): Promise<void> {
    const { page } = this;
    const name = `${page}/${message.Id}`;
    if (message.IsRead !== 0 || this.seen.has(name)) return;
    this.seen.add(name);
    if (mailType(page) !== undefined) {
      if (await readMail(page, message, 0)) await this.refresh(page);
      else this.seen.delete(name);
    } else if (page === this.chosen) await this.ask(page, message.Id);
    else await askForList(page, message.Id);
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
      if (!goods || !this.exists) return;
      await this.refresh(page);
      if (goods.length > 0) celebrate(this, goods);
    });
  }

  delete(ids: readonly number[]): void {
    this.changes.run(async () => {
      const { page } = this;
      if (await deleteMessages(page, ids)) await this.refresh(page);
    });
  }

  /** Unless the player has gone on to another tab. */
  private async refresh(page: number): Promise<void> {
    if (this.running && page === this.chosen) await this.ask(page);
  }
}
