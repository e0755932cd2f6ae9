import type { Reaction } from '../layout/element';
import { Component } from '../tree/component';
import type { Toggle } from './Toggle';

/** Of the toggles on its node's children, only one is on. */
export class ToggleGroup extends Component {
  /** What the choice of another toggle does, by a tap or by `check`; it gets that toggle. */
  change: Reaction<Toggle>[] = [];

  /** In the order of their nodes, hidden ones included. */
  get toggles(): Toggle[] {
    return this.node.children.flatMap((child) => child.get<Toggle>('Toggle') ?? []);
  }

  /** The place of the toggle that is on among the toggles, or -1. Set from code, it runs nothing. */
  get chosen(): number {
    return this.toggles.findIndex((toggle) => toggle.on);
  }
  set chosen(index: number) {
    this.toggles.forEach((toggle, at) => {
      toggle.on = at === index;
    });
  }

  turnOffOthers(chosen: Toggle): void {
    for (const toggle of this.toggles) if (toggle !== chosen && toggle.on) toggle.on = false;
  }
}
