import { resources } from '#engine';
import type { ConstantName, ConstantRow, Table, TableName } from './rows';

type DataTables = {
  [Name in TableName]: Name extends 'ConstantData' ? { [Key in ConstantName]?: ConstantRow } : Table<Name>;
};

/**
 * The data tables, by the names of their files: `tables.MonsterData[10001]`. Read-only, and empty until
 * `whenTablesAreLoaded`. A language switch replaces them whole.
 */
export const tables: DataTables = {
  BulidPlayerData: [],
  BuyMoneyData: [],
  ConstantData: {},
  CopyDetailsData: [],
  CopyGridData: [],
  globalData: [],
  GridInfoData: [],
  GroupPowerData: [],
  helpInfoData: [],
  homeBtnData: [],
  InformationData: [],
  MainCityData: [],
  MainOpenData: [],
  MonsterData: [],
  MonsterDataForCopy: [],
  MonsterEatData: [],
  MonsterGrowData: [],
  MonsterUpgradeData: [],
  monsterNewSkillData: [],
  NeiChengTecData: [],
  newStageCopyDetailData: [],
  PlayerLevData: [],
  playerModelData: [],
  practiceRoomData: [],
  PropsItemsData: [],
  ShopData: [],
  SkipData: [],
  slaves: [],
  sceneMusicData: [],
  TotemData: [],
};

let areLoaded = false;
let loading: Promise<void> | null = null;

/** Settles as soon as the tables can be read, and rejects where they cannot be loaded. Ask again to try again. */
export function whenTablesAreLoaded(): Promise<void> {
  return areLoaded ? Promise.resolve() : loadTables();
}

/** Reads all tables anew. Unless every one of them arrives, the present ones stay. */
export function loadTables(): Promise<void> {
  loading ??= replaceTables().finally(() => {
    loading = null;
  });
  return loading;
}

async function replaceTables(): Promise<void> {
  const names = Object.keys(tables);
  const loaded = await Promise.all(names.map(readTable));
  Object.assign(tables, Object.fromEntries(names.map((name, index) => [name, loaded[index]])));
  // Monsters of stages are found like all others.
  Object.assign(tables.MonsterData, tables.MonsterDataForCopy);
  areLoaded = true;
}

/** A file holds its rows by id: as a record, or as a list with null where an id is missing. */
async function readTable(name: string): Promise<object> {
  const content = await resources.loadJson(`jsonconfig/${name}`).catch((cause: unknown) => {
    throw new Error(`the data table ${name} cannot be read`, { cause });
  });
  if (typeof content !== 'object' || content === null) throw new Error(`the data table ${name} has no rows`);
  return Object.assign([], Object.fromEntries(Object.entries(content).filter(([, row]) => row !== null)));
}

/** The entries of a field that holds the JSON text of a list, or nothing. */
export function readList<Entry>(field: string | undefined): Entry[] {
  return field ? (JSON.parse(field) as Entry[]) : [];
}
