import { CommonData } from '../../core/CommonData';
import { allRows, readList, tables } from '../../core/tables/tables';
import type { TechBranchReply, TechRecord, TechRow } from './records';

/** A tech with all that its tree knows of it. */
export interface Tech extends TechRecord {
  /** Its row of level 0, and that of its level. */
  TitleCfg: TechRow;
  cfg: TechRow;
  /** The techs that it builds on. */
  skillItems: readonly Tech[];
  /** What is being researched in its branch. */
  UpSkill?: Tech;
  /** Level of the research centre. */
  TechLevel: number;
}

const numbers = [
  'rowid',
  'bigtype',
  'index',
  'level',
  'lvlimit',
  'layer',
  'teclv',
  'costwood',
  'coststone',
  'costcoin',
  'needtime',
  'value',
  'smalltype',
  'addce',
] as const;

let source: unknown;
let rows: TechRow[] = [];

/** All levels of all techs, by their row ids. The table may hold numbers as text, or nothing for a 0: here they are numbers. */
export function techRows(): readonly TechRow[] {
  if (source !== tables.NeiChengTecData) {
    source = tables.NeiChengTecData;
    rows = allRows('NeiChengTecData').map(withNumbers);
  }
  return rows;
}

export function techRow(branch: number, tech: number, level: number): TechRow | undefined {
  return techRows().find((row) => row.bigtype === branch && row.index === tech && row.level === level);
}

/** What the rows of one tech have in common. */
function techOf(rowid: number): number {
  return Math.floor(rowid / 100);
}

/** The row ids of what a tech builds on. */
export function guideOf({ tecguide }: TechRow): number[] {
  return readList<number>(tecguide);
}

export function techName({ nameId, tecname }: TechRow): string {
  return nameId ? CommonData.set_lg_func(nameId) : tecname;
}

/** What a tech improves. */
export function techEffect({ desId, tecdes }: TechRow): string {
  return desId ? CommonData.set_lg_func(desId) : tecdes;
}

/** By how much: most effects are shares, the kind 26 is a plain number. */
export function effectText(value: number, { smalltype }: TechRow): string {
  return smalltype === 26 ? String(value / 1000) : `${value / 10}%`;
}

/** The techs of a branch. Those that are in no table are left out. */
export function readTechs({ Type, Level, Items }: TechBranchReply): Tech[] {
  const techs: Tech[] = Items.flatMap((record) => {
    const TitleCfg = techRow(Type, record.TypeId, 0);
    const cfg = techRow(Type, record.TypeId, record.Level);
    return TitleCfg && cfg ? { ...record, TitleCfg, cfg, skillItems: [], TechLevel: Level } : [];
  });
  const UpSkill = techs.find(({ LeftTimeStamp }) => LeftTimeStamp > 0);
  for (const tech of techs) {
    const skillItems = guideOf(tech.TitleCfg).flatMap(
      (id) => techs.find((other) => isLevelOf(id, other)) ?? [],
    );
    Object.assign(tech, { skillItems, UpSkill });
  }
  return techs;
}

/** Whether a row id names any level of a tech. */
export function isLevelOf(rowid: number, { cfg }: Tech): boolean {
  return techOf(rowid) === techOf(cfg.rowid);
}

function withNumbers(row: TechRow): TechRow {
  return { ...row, ...Object.fromEntries(numbers.map((name) => [name, Number(row[name] ?? 0)])) };
}
