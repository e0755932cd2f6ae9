import { Component, type Node } from '#engine';

/** The button that takes in what a team has found: it lights up when there is something. */
export class getButton extends Component {
  /** How it looks lit, and otherwise. */
  nodelist: Node[] = [];

  setState(isReady: boolean): void {
    for (const [at, look] of this.nodelist.entries()) look.active = isReady === (at === 0);
  }
}
