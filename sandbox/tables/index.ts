import type { TableName } from '../../src/core/tables/rows';
import type { ResourceSource } from '../resources/source';
import { BulidPlayerData } from './BulidPlayerData';
import { BuyMoneyData } from './BuyMoneyData';
import { ConstantData } from './ConstantData';
import { CopyDetailsData } from './CopyDetailsData';
import { CopyGridData } from './CopyGridData';
import { GridInfoData } from './GridInfoData';
import { GroupPowerData } from './GroupPowerData';
import { helpInfoData } from './helpInfoData';
import { homeBtnData } from './homeBtnData';
import { InformationData } from './InformationData';
import { MainCityData } from './MainCityData';
import { MainOpenData } from './MainOpenData';
import { MonsterData, MonsterDataForCopy } from './MonsterData';
import { MonsterEatData } from './MonsterEatData';
import { MonsterGrowData } from './MonsterGrowData';
import { MonsterUpgradeData } from './MonsterUpgradeData';
import { monsterNewSkillData } from './monsterNewSkillData';
import { NeiChengTecData } from './NeiChengTecData';
import { newStageCopyDetailData } from './newStageCopyDetailData';
import { PlayerLevData } from './PlayerLevData';
import { PropsItemsData } from './PropsItemsData';
import { playerModelData } from './playerModelData';
import { practiceRoomData } from './practiceRoomData';
import { ShopData } from './ShopData';
import { SkipData } from './SkipData';
import { sceneMusicData } from './sceneMusicData';
import { slaves } from './slaves';
import { TotemData } from './TotemData';
import { type Rows, TextBook, type WriteText } from './write';

export type { Rows } from './write';

type Written = { [Name in TableName]: Rows<Name> };

const texts = new TextBook();

const writers: { [Name in TableName]: (text: WriteText) => Written[Name] } = {
  BulidPlayerData,
  BuyMoneyData,
  ConstantData,
  CopyDetailsData,
  CopyGridData,
  GridInfoData,
  GroupPowerData,
  helpInfoData,
  MainOpenData,
  homeBtnData,
  InformationData,
  MainCityData,
  NeiChengTecData,
  practiceRoomData,
  ShopData,
  MonsterData,
  MonsterDataForCopy,
  MonsterEatData,
  MonsterGrowData,
  MonsterUpgradeData,
  monsterNewSkillData,
  newStageCopyDetailData,
  PlayerLevData,
  playerModelData,
  PropsItemsData,
  SkipData,
  slaves,
  sceneMusicData,
  TotemData,
  globalData: allTexts,
};

const written: Partial<Written> = {};

/** The rows of a table by their ids. Servers ask here for prices and rules. */
export function rowsOf<Name extends TableName>(name: Name): Written[Name] {
  const known = written[name];
  if (known) return known;
  const rows = writers[name](texts.write);
  written[name] = rows;
  return rows;
}

/** The texts of all other tables, which give them their words when they are written. */
function allTexts(): Written['globalData'] {
  for (const name of Object.keys(writers).filter(isTable)) {
    if (name !== 'globalData') rowsOf(name);
  }
  return texts.rows;
}

function isTable(name: string): name is TableName {
  return Object.hasOwn(writers, name);
}

const files = new Map<string, string>();

/** The data tables of the local world: a JSON file each in the folder `jsonconfig`. */
export const tables: ResourceSource = {
  index() {
    return Object.fromEntries(
      Object.keys(writers).map((name) => [
        `jsonconfig/${name}`,
        { kind: 'json', file: `jsonconfig/${name}.json` },
      ]),
    );
  },
  file(path) {
    const [, name = ''] = /^jsonconfig\/(\w+)\.json$/.exec(path) ?? [];
    if (!isTable(name)) return null;
    const body = files.get(name) ?? JSON.stringify(rowsOf(name));
    files.set(name, body);
    return { type: 'application/json', body };
  },
};
