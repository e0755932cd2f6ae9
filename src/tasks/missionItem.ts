import { Component, type Label, type Node, type Prefab, type ProgressBar, scenes } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { KovData } from '../core/KovData';
import { phrase } from '../texts/phrases';
import { showItems } from '../ui/cells/show-item';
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
    for (const cell of showItems(this.layout, this.gift, entry.jl)) {
      cell.set_finish_fun((id) => this.get_Info_func(id));
    }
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
}

function count(amount: number): string {
  return amount < MANY ? String(amount) : Math.floor(amount / MANY) + phrase('prefab.wan');
}
