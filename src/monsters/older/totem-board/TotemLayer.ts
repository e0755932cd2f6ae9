import type { Label } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { TotemRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { ListLayer } from '../../../ui/lists/ListLayer';
import { qualityOf } from '../../totems/strengthening';

/** The base of the popups in which the player selects totems of a list, four in a row. */
export abstract class TotemLayer extends ListLayer<TotemRecord> {
  nameLabel!: Label;

  abstract isSelected(totem: TotemRecord): boolean;
}

/** Sorts by quality, then by level. Each of them rises with 1, and falls with -1. */
export function sorted(totems: readonly TotemRecord[], quality: 1 | -1, level: 1 | -1): TotemRecord[] {
  return [...totems].sort(
    (one, other) =>
      quality * (qualityOf(one) - qualityOf(other)) ||
      level * (one.Level - other.Level) ||
      one.TotemId - other.TotemId,
  );
}

export function nameOf({ TotemId }: TotemRecord): string {
  return CommonData.set_lg_func(tables.TotemData[TotemId]?.TotemNameId ?? 0);
}
