import { CommonData } from '../../../core/CommonData';
import type { TextId } from '../../../core/tables/rows';
import { allRows } from '../../../core/tables/tables';
import type { LegionTech } from '../../records';
import type { showTechItemDetail } from './showTechItemDetail';

declare module '../../../core/tables/rows' {
  interface Tables {
    GroupTecData: LegionTechRow;
    GroupDonateData: DonationRow;
  }
}

/** A level of a tech. */
export interface LegionTechRow {
  /** The tech, as the servers name it by `TypeId`. */
  stype: number;
  level: number;
  /** Its category, see `Category`. */
  Type: number;
  Typenameid: TextId;
  tecnameid: TextId;
  /** What it improves. */
  decid: TextId;
  /** By how much. */
  effect: number;
}

/** Something that members can donate. */
export interface DonationRow {
  rowid: number;
  nameid: TextId;
  /** What the tech, the legion and the member gain. */
  tecexp: number;
  groupexp: number;
  contribute: number;
  /** 1 for sun, else diamonds. */
  costtype: number;
  cost: number;
}

export const Category = {
  /** Not one of the table: the techs that the leaders recommend. */
  recommended: 0,
  /** The one whose effects are plain numbers; all others tell thousandths. */
  plain: 3,
} as const;

/** A tech as a cell of a list shows it, with the panel that it belongs to. */
export type TechViewEntry = LegionTech & (Shown | Choosable);

interface Shown {
  Mode: false;
  Scene: { onClickTectItem(cell: showTechItemDetail): void };
}

interface Choosable {
  Mode: true;
  Scene: { onIsCanSelectItem(): boolean; onSelectItem(cell: showTechItemDetail): void };
  isSelect: boolean;
}

/** The techs of a category. */
export interface TechGroup {
  Type: number;
  Items: TechViewEntry[];
}

export function techRow(tech: number, level: number): LegionTechRow | undefined {
  return allRows('GroupTecData').find((row) => row.stype === tech && row.level === level);
}

/** The highest level of a tech. */
export function getMaxCfg(tech: number): LegionTechRow | undefined {
  const levels = allRows('GroupTecData').filter((row) => row.stype === tech);
  return levels.toSorted((one, other) => other.level - one.level)[0];
}

/** What a category is called. */
export function categoryName(category: number): string {
  const row = allRows('GroupTecData').find(({ Type }) => Type === category);
  return row ? CommonData.set_lg_func(row.Typenameid) : '';
}

/** Orders techs by their categories. A tech can stand among the recommended ones too; one without a row stands nowhere. */
export function groupTechs(
  techs: readonly TechViewEntry[],
  recommended: readonly number[] = [],
): TechGroup[] {
  const groups = new Map<number, TechViewEntry[]>();
  const put = (category: number, tech: TechViewEntry) => {
    groups.set(category, [...(groups.get(category) ?? []), tech]);
  };
  for (const tech of techs) {
    const row = techRow(tech.TypeId, tech.Level);
    if (!row) continue;
    put(row.Type, tech);
    if (recommended.includes(tech.TypeId)) put(Category.recommended, tech);
  }
  return [...groups]
    .map(([Type, Items]) => ({ Type, Items }))
    .toSorted((one, other) => one.Type - other.Type);
}
