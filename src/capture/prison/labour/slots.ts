import type { SlotLevel } from '../../../core/tables/rows';

/** How many places the constant `Gongzuocaowei` opens in each building at a player level. */
export function openSlots(slots: readonly SlotLevel[], level: number): number {
  return (slots.findLast(({ Level }) => Level <= level) ?? slots[0])?.Id ?? 0;
}
