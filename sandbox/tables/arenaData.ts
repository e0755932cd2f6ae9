import { keyed, type Rows, type Words, type WriteText } from './write';

interface Tier {
  id: number;
  name: Words;
  /** Points that lead up and down from here. */
  up: number;
  down: number;
  /** Dragon crystals each night. */
  crystals: number;
}

// biome-ignore format: one tier a line reads like a table
export const tiers: readonly Tier[] = [
  { id: 1, name: ['青铜', '青銅', 'Bronze'], up: 200, down: 0, crystals: 20 },
  { id: 2, name: ['白银', '白銀', 'Silver'], up: 500, down: 160, crystals: 40 },
  { id: 3, name: ['黄金', '黃金', 'Gold'], up: 900, down: 440, crystals: 60 },
  { id: 4, name: ['黑暗', '黑暗', 'Dark'], up: 1400, down: 820, crystals: 90 },
  { id: 5, name: ['王者', '王者', 'King'], up: 0, down: 1300, crystals: 120 },
];

export function arenaData(text: WriteText): Rows<'arenaData'> {
  const rows = tiers.map(({ id, name, up, down, crystals }) => ({
    id,
    arenaNameId: text(...name),
    upScore: up,
    downScore: down,
    baseGift: String(crystals),
  }));
  return keyed('id', rows);
}
