import { CommonData } from '../../../core/CommonData';
import type { TotemAttr, TotemRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';

/** A totem with what the tables tell of its kind. */
export interface OwnedTotem extends TotemRecord {
  name: string;
  /** The place that it fits, 1 to 6. */
  location: number;
  /** Its set. */
  type: number;
  /** From 1, grey, to 5, orange. */
  start: number;
}

export function describe(totem: TotemRecord): OwnedTotem {
  const { TotemNameId = 0, location = 0, type = 0, start = 0 } = tables.TotemData[totem.TotemId] ?? {};
  return { ...totem, name: CommonData.set_lg_func(TotemNameId), location, type, start };
}

/** "+30", or "+12%": every second attribute is a percentage. */
export function gainText({ TypeId, Value }: Pick<TotemAttr, 'TypeId' | 'Value'>): string {
  return `+${Value}${TypeId % 2 === 0 ? '%' : ''}`;
}
