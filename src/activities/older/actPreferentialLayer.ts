import { Arrange, Component, copy, type Node } from '#engine';
import { tables } from '../../core/tables/tables';
import type { ActEntry } from '../records';
import { actPreferentialItem } from './actPreferentialItem';

/** Packs for a little money, a row for each. */
export class actPreferentialLayer extends Component {
  rowTemplate!: Node;
  rows!: Node;

  initData({ CurActItem }: ActEntry): void {
    this.rows.destroyChildren();
    for (const net of CurActItem) {
      const local = tables.actxeczData[net.Id];
      if (!local) continue;
      const row = copy(this.rowTemplate);
      row.active = true;
      this.rows.add(row);
      row.need(actPreferentialItem).initData({ local, net });
    }
    this.rows.need(Arrange).arrange();
  }
}
