import type { Node } from '#engine';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { TeamBuffEntry } from '../records';

/** The powers that the player has on the map. */
export class buffInfoLayer extends ListLayer<TeamBuffEntry> {
  /** Says that he has none. */
  nothing!: Node;

  initData({ Items }: { Items: TeamBuffEntry[] }): void {
    this.nothing.active = Items.length === 0;
    this.setAllMonster(Items);
  }
}
