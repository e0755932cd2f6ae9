import { copy, type Node } from '#engine';
import type { PetRecord } from '../../../core/records';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import { skillItem } from './skillItem';

declare module '../../../core/panels' {
  interface Panels {
    skillUpBox: skillUpBox;
  }
}

/** Lists the skills of a monster that have reached another level. */
export class skillUpBox extends BoxLayer {
  /** What the rows are copies of, and what holds them. */
  skillItem!: Node;
  skillLayout!: Node;

  private seen = (): void => {};

  /** Settles when the player closes the box. */
  initContent(_pet: PetRecord, oldIds: readonly number[], newIds: readonly number[]): Promise<void> {
    this.show();
    this.bg.node.height = 50 + 80 * oldIds.length;
    for (const row of [...this.skillLayout.children]) row.destroy();
    for (const [index, id] of oldIds.entries()) {
      const row = copy(this.skillItem);
      row.active = true;
      this.skillLayout.add(row);
      row.need(skillItem).initContent(id, newIds[index]!);
      if (index === oldIds.length - 1) row.need(skillItem).set_hidden_func();
    }
    return new Promise((seen) => {
      this.seen = seen;
    });
  }

  override onClose(): void {
    this.leave();
    this.seen();
  }
}
