import { Component, type Label, type Node, type Prefab, type ProgressBar, scenes } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { KovData } from '../core/KovData';
import type { GoodsText } from '../core/tables/rows';
import { phrase } from '../texts/phrases';
import { CharacterFactoryItem } from '../ui/cells/CharacterFactoryItem';
import type { ItemHolder } from '../ui/cells/ItemHolder';
import { type ShownTask, TaskState } from './records';
import { jumpOf } from './tasks';

/** From here on progress is counted in ten thousands. */
const MANY = 10_000;

/** A task in a list: what it asks for, what it pays, and a button to go there or to claim. */
export class missionItem extends Component {
  titleLabel!: Label;
  textContent!: Label;
  /** Holds the reward. */
  layout!: Node;
  /** Its children belong to the states of `TaskState`, in their order. */
  buttonType!: Node;
  progressB!: ProgressBar;
  pbLabel!: Label;
  gift!: Prefab;

  /** Which entry of the list it shows. */
  itemID = 0;
  private entry: ShownTask | null = null;
  private readonly cells: ItemHolder[] = [];
  private claim = (_entry: ShownTask): void => {};
  private go = (_id: number): void => {};

  updataItem(index: number, entry: ShownTask | undefined): void {
    this.itemID = index;
    this.initContent(entry);
  }

  /** Without an entry the row is hidden. */
  initContent(entry: ShownTask | undefined): void {
    this.entry = entry ?? null;
    this.node.active = Boolean(entry);
    if (!entry) return;
    this.titleLabel.text = entry.title;
    this.textContent.text = entry.content;
    for (const [index, state] of this.buttonType.children.entries()) state.active = index === entry.TS - 1;
    if (entry.TS === TaskState.running) this.showProgress(entry);
    this.showReward(entry.jl);
  }

  set_finish_fun(claim: (entry: ShownTask) => void): void {
    this.claim = claim;
  }

  set_finish_fun2(go: (id: number) => void): void {
    this.go = go;
  }

  click_ok_button(): void {
    scenes.running.at('Game', AudioMng).playButton();
    if (this.entry) this.claim(this.entry);
  }

  click_ok_button2(): void {
    scenes.running.at('Game', AudioMng).playButton();
    if (this.entry) this.go(this.entry.Id);
  }

  get_Info_func(id: number): void {
    KovData.panelLoadFunc(this, 'prefabs/goodsInformationBox', 'initContent', id);
  }

  private showProgress({ Id, Progress, tot }: ShownTask): void {
    this.pbLabel.text = `[${count(Progress)}/${count(tot)}]`;
    this.progressB.progress = Progress / tot;
    // Its round ends would show even without a length.
    this.progressB.bar!.active = Progress > 0;
    this.buttonType.at('type2/gotoBtn').active = jumpOf(Id) !== 0;
  }

  private showReward(goods: readonly GoodsText[]): void {
    for (const [index, entry] of goods.entries()) {
      const cell = this.cells[index] ?? this.addCell(entry);
      cell.updateItem(entry);
      cell.set_finish_fun((id) => this.get_Info_func(id));
    }
    for (const cell of this.cells.slice(goods.length)) cell.active = false;
  }

  private addCell(entry: GoodsText): ItemHolder {
    const cell = this.gift.template.need(CharacterFactoryItem).createItem(entry, false);
    this.cells.push(cell);
    this.layout.add(cell);
    return cell;
  }
}

function count(amount: number): string {
  return amount < MANY ? String(amount) : Math.floor(amount / MANY) + phrase('prefab.wan');
}
