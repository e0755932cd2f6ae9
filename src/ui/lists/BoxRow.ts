import { Component } from '#engine';

/** A row of a `ListBox`: it shows one entry, and another one as soon as the list has moved on. */
export abstract class BoxRow<Entry> extends Component {
  /** Which entry of the list it shows. */
  itemID = 0;
  data!: Entry;

  updataItem(index: number, entry: Entry): void {
    this.itemID = index;
    this.data = entry;
    this.initData(entry);
  }

  abstract initData(entry: Entry): void;
}
