import { Component, type Node, type Prefab } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { showItems } from '../ui/cells/show-item';
import { tellAbout } from '../ui/information/tell-about';
import type { ShownTask } from './records';

/** A task in a list, with buttons to go there and to claim. */
export abstract class TaskItem extends Component {
  /** Which entry of the list it shows. */
  itemID = 0;
  private entry: ShownTask | null = null;
  private claim = (_entry: ShownTask): void => {};
  private go = (_id: number): void => {};

  protected abstract show(entry: ShownTask): void;

  updataItem(index: number, entry: ShownTask | undefined): void {
    this.itemID = index;
    this.initContent(entry);
  }

  /** Without an entry the row is hidden. */
  initContent(entry: ShownTask | undefined): void {
    this.entry = entry ?? null;
    this.node.active = Boolean(entry);
    if (entry) this.show(entry);
  }

  set_finish_fun(claim: (entry: ShownTask) => void): void {
    this.claim = claim;
  }

  set_finish_fun2(go: (id: number) => void): void {
    this.go = go;
  }

  click_ok_button(): void {
    AudioMng.running.playButton();
    if (this.entry) this.claim(this.entry);
  }

  click_ok_button2(): void {
    AudioMng.running.playButton();
    if (this.entry) this.go(this.entry.Id);
  }

  get_Info_func(id: number): void {
    tellAbout(this, id);
  }

  protected showReward(place: Node, factory: Prefab, { jl }: ShownTask): void {
    for (const cell of showItems(place, factory, jl)) cell.set_finish_fun((id) => this.get_Info_func(id));
  }
}
