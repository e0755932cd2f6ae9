import { Component } from '#engine';

/** A row of a `scrollViewCom`. */
export abstract class ScrollItem<Entry> extends Component {
  abstract itemDataAssignment(entry: Entry): void;
}
