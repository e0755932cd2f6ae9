import { LANGUAGES, type Language, type Row } from './section';
import { AutoTrans } from './sections/AutoTrans';
import { activityCenterScene } from './sections/activityCenterScene';
import { all } from './sections/all';
import { arena } from './sections/arena';
import { associationScene } from './sections/associationScene';
import { Battle } from './sections/Battle';
import { BoatChip } from './sections/BoatChip';
import { ChatRoom } from './sections/ChatRoom';
import { ChouJiang } from './sections/ChouJiang';
import { Copy } from './sections/Copy';
import { CopyGrid } from './sections/CopyGrid';
import { FriendHomeScene } from './sections/FriendHomeScene';
import { GoodFirends } from './sections/GoodFirends';
import { Home_tribal_scene } from './sections/Home_tribal_scene';
import { LevelUpItem } from './sections/LevelUpItem';
import { LogRegister } from './sections/LogRegister';
import { PetScene } from './sections/PetScene';
import { PokedexScene } from './sections/PokedexScene';
import { petWorkScene } from './sections/petWorkScene';
import { playerInfomation } from './sections/playerInfomation';
import { prefab } from './sections/prefab';
import { RadarScanning } from './sections/RadarScanning';
import { RankingScene } from './sections/RankingScene';
import { RobParkingScene } from './sections/RobParkingScene';
import { ShopScene } from './sections/ShopScene';
import { TestTowerScene } from './sections/TestTowerScene';
import { theFirstPunch } from './sections/theFirstPunch';
import { WorldBoss } from './sections/WorldBoss';

/** Every fixed text of the client, by section. */
export const sections = {
  RadarScanning,
  all,
  BoatChip,
  activityCenterScene,
  petWorkScene,
  associationScene,
  AutoTrans,
  LogRegister,
  Copy,
  ChouJiang,
  FriendHomeScene,
  TestTowerScene,
  WorldBoss,
  GoodFirends,
  Home_tribal_scene,
  LevelUpItem,
  ShopScene,
  CopyGrid,
  prefab,
  arena,
  PokedexScene,
  theFirstPunch,
  RankingScene,
  PetScene,
  playerInfomation,
  Battle,
  RobParkingScene,
  ChatRoom,
};

type Sections = typeof sections;

/** The full key of a text: section, a point and the key, as in 'LogRegister.ts5'. */
export type TextKey = { [S in keyof Sections]: `${S}.${Sections[S][number][0]}` }[keyof Sections];

/** One table a language, from full key to text. */
export const tables: Readonly<Record<Language, ReadonlyMap<string, string>>> = {
  zh: buildTable('zh'),
  'zh-tw': buildTable('zh-tw'),
  en: buildTable('en'),
};

function buildTable(language: Language): ReadonlyMap<string, string> {
  const column = LANGUAGES.indexOf(language) + 1;
  const table = new Map<string, string>();
  for (const [section, rows] of Object.entries<readonly Row[]>(sections)) {
    for (const row of rows) table.set(`${section}.${row[0]}`, row[column]!);
  }
  return table;
}
