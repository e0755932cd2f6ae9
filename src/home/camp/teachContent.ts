import { Component, type Label } from '#engine';
import { CommonData } from '../../core/CommonData';

/** Something to choose that takes its time: a row with its name and how long it lasts. */
export class teachContent<Entry = unknown> extends Component {
  nameLabel!: Label;
  countLabel!: Label;

  private entry: Entry | null = null;
  private choose: ((entry: Entry | null) => void) | null = null;

  initData(name: string, seconds: number): void {
    this.entry = null;
    this.nameLabel.text = name;
    this.countLabel.text = CommonData.getTimeFormat(seconds);
  }

  /** What the row stands for, mostly a row of a table. */
  set_type(entry: Entry): void {
    this.entry = entry;
  }

  get_type(): Entry | null {
    return this.entry;
  }

  /** Gets what the row stands for when the player taps it. */
  set_func(choose: (entry: Entry | null) => void): void {
    this.choose = choose;
  }

  set_click_button(): void {
    this.choose?.(this.entry);
  }
}
