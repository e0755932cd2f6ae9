import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import { guideOf, type Tech, techName, techRows } from './techs';

/** Something that the next level of a tech needs, or waits for. */
export type TechRequirement =
  | { kind: 'running'; name: string; running: Tech }
  | ({ kind: 'centre' | 'goods' } & Amount)
  | ({ kind: 'tech'; tech: Tech } & Amount);

interface Amount {
  name: string;
  /** What the player has, and what it takes. */
  has: number;
  needs: number;
}

/** In the order in which the player reads them. */
export function requirementsOf({ cfg, skillItems, UpSkill, TechLevel }: Tech): TechRequirement[] {
  const player = CommonData.getPlayerInfo();
  // All techs before it must have the level of the first; some levels ask for none.
  const [id] = guideOf(cfg);
  const first = techRows().find(({ rowid }) => rowid === id);
  const techs = first ? skillItems : [];
  const list: TechRequirement[] = [
    { kind: 'centre', name: phrase('AutoTrans.3dc2ec0'), has: TechLevel, needs: cfg.teclv },
    ...techs.map((tech) => ({
      kind: 'tech' as const,
      tech,
      name: techName(tech.TitleCfg),
      has: tech.Level,
      needs: first?.level ?? 0,
    })),
  ];
  if (UpSkill) list.unshift({ kind: 'running', name: techName(UpSkill.TitleCfg), running: UpSkill });
  const goods = [
    [phrase('AutoTrans.3dcb080'), player?.Wood, cfg.costwood],
    [phrase('AutoTrans.3db9ea8'), player?.Stone, cfg.coststone],
    [phrase('CopyGrid.Coin'), player?.Coin, cfg.costcoin],
  ] as const;
  for (const [name, has = 0, needs] of goods) if (needs > 0) list.push({ kind: 'goods', name, has, needs });
  return list;
}

/** Whether the player has what it takes. A running research is none of his possessions. */
export function isMet(requirement: TechRequirement): boolean {
  return requirement.kind === 'running' || requirement.has >= requirement.needs;
}
