import type { TechRow } from '../../src/home/research/records';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { effects, techRowId } from '../tables/NeiChengTecData';
import { legionBonus } from './legion-bonuses';
import type { Work } from './works';

declare module '../state' {
  interface Player {
    research: Research;
  }
}

interface Research {
  /** Levels of the techs, by the ids of their first rows. */
  levels: Record<number, number>;
  running: (Work & { branch: number; tech: number }) | null;
}

export const newPlayer = (): { research: Research } => ({ research: { levels: {}, running: null } });

/** The row of the level that a tech has. */
export function techRow({ research }: Player, branch: number, tech: number): TechRow {
  const first = techRowId(branch, tech, 0);
  const row = table('NeiChengTecData')[first + (research.levels[first] ?? 0)];
  if (!row) throw new Refusal('没有这项科技');
  return row;
}

/** The rows of all that the player has researched. */
export function learned({ research }: Player): TechRow[] {
  const rows = table('NeiChengTecData');
  return Object.entries(research.levels).flatMap(([first, level]) => rows[Number(first) + level] ?? []);
}

/** How much research adds to something, that of his legion included: 0.1 is a tenth more. */
export function bonusOf(player: Player, effect: keyof typeof effects): number {
  const { kind, adds } = effects[effect];
  const rows = learned(player).filter((row) => row.smalltype === kind);
  return rows.reduce((sum, { level }) => sum + adds * level, legionBonus(player, effect)) / 1000;
}
