import type { Label } from '#engine';
import { ScrollItem } from '../../../ui/lists/ScrollItem';
import type { ScrollEntry } from '../../../ui/lists/scrollViewCom';
import { olderMap } from '../maps';

export interface SectionRow extends ScrollEntry {
  /** The number of the chapter, and its title. */
  Idx: number;
  ItemData: string;
}

/** A chapter in the menu of the older map. */
export class sectionItem extends ScrollItem<SectionRow> {
  seclabel!: Label;

  private row: SectionRow | null = null;

  override itemDataAssignment(row: SectionRow): void {
    this.row = row;
    this.seclabel.text = row.ItemData;
  }

  onClickSecItem(): void {
    const map = olderMap();
    if (map && this.row) map.open(this.row.Idx, map.mode);
  }
}
