import { Component } from '#engine';
import type { totemItemPos } from '../totems/totemItemPos';
import { SHOWN_LEVEL, type TotemSetGroup } from './totem-sets';

/** A set of totems: all six of them in their places. */
export class tutengdiwen extends Component {
  totemItemNode: totemItemPos[] = [];

  private group!: TotemSetGroup;
  private react = (_group: TotemSetGroup): void => {};

  initData(group: TotemSetGroup): void {
    this.group = group;
    showSet(this.totemItemNode, group);
  }

  set_finish_fun(react: (group: TotemSetGroup) => void): void {
    this.react = react;
  }

  onClickBtn(): void {
    this.react(this.group);
  }
}

export function showSet(places: readonly totemItemPos[], { Items }: TotemSetGroup): void {
  for (const [index, place] of places.entries()) {
    const totem = Items[index];
    place.initData(totem && { TotemId: totem.Id, Level: SHOWN_LEVEL });
    place.setAddButtonVisible(0);
  }
}
