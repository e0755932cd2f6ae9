/*
 * Works out a row for every building at every level it can have. Each kind gives its words, a cost
 * factor against the main city and, where it grows, a function for the fields special to it.
 * MainCityData asks buildingRow for each level; there climb sets the price and the time, and the
 * result of grows is laid over a set of zeros. The rows are stored under the number that
 * buildingRowId makes of type and level.
 */
import type { BuildingRow } from '../../src/home/town/records';
import { Building, topBuildingLevel } from '../../src/home/town/records';
import { captivity } from './ConstantData';
import { type Rows, range, type Words, type WriteText } from './write';

/**
 * The fields that only some buildings use. Each starts at 0 in buildingRow, so grows needs to
 * return just those it changes.
 */
type Growth = Pick<
  BuildingRow,
  'maxitem' | 'store' | 'speed' | 'HelpCount' | 'FreeTime' | 'CatchGL' | 'WorkTime' | 'SpeedAdd'
>;

interface Kind {
  /**
   * Goes into the row number, so it must differ between kinds.
   */
  id: number;
  name: Words;
  about: Words;
  /** The player level that unlocks it; 0 when it stands from the beginning or is repaired. */
  unlocks?: number;
  /** Its price and time against those of the main city. Buildings without it do not grow. */
  cost?: number;
  grows?(level: number): Partial<Growth>;
}

// biome-ignore format: one building a paragraph reads like a table
const kinds: Kind[] = [
  { id: Building.mainCity, cost: 1, name: ['主城', '主城', 'Main city'], about: ['部落的心脏，等级越高，其他建筑才能升得越高。', '部落的心臟，等級越高，其他建築才能升得越高。', 'The heart of the tribe. The other buildings can grow only as high as it does.'],
    // Help goes up by one every third level: 5 at levels 1 to 3, 6 from level 4.
    grows: (level) => ({ HelpCount: 4 + Math.ceil(level / 3), FreeTime: 10 * level }) },
  { id: Building.altar, cost: 0.8, unlocks: 18, name: ['祈愿祭坛', '祈願祭壇', 'Prayer altar'], about: ['怪兽在祭坛上祈愿，等级越高，座位越多。', '怪獸在祭壇上祈願，等級越高，座位越多。', 'Monsters pray here. The higher it is, the more of them find a seat.'],
    // Starts at 3 and gains one at every fifth level: 4 at level 5, 5 at level 10.
    grows: (level) => ({ maxitem: 3 + Math.floor(level / 5) }) },
  { id: 3, name: ['城门', '城門', 'Town gate'], about: ['欢迎回到部落。', '歡迎回到部落。', 'Welcome back to the tribe.'] },
  { id: Building.camp, cost: 0.7, name: ['训练营', '訓練營', 'Training camp'], about: ['怪兽在这里训练，离线也能获得经验。', '怪獸在這裡訓練，離線也能獲得經驗。', 'Monsters train here, even while you are away.'],
    // Places come at listed levels, so level 7 still has 2 and level 8 has 3. The store gains 1600
    // a level and the speed 400, so the store takes longer to fill as the camp grows: 2400 against
    // 1200 at level 1, 5600 against 2000 at level 3.
    grows: (level) => ({ maxitem: placesAt(level, [1, 3, 8, 15, 22]), speed: 1200 + 400 * (level - 1), store: 2400 + 1600 * (level - 1) }) },
  { id: 5, name: ['魔法营', '魔法營', 'Magic camp'], about: ['魔法的烟雾从不散去。', '魔法的煙霧從不散去。', 'Its magic smoke never clears.'] },
  { id: 6, name: ['飞行营', '飛行營', 'Flying camp'], about: ['风大的日子最热闹。', '風大的日子最熱鬧。', 'Busiest on windy days.'] },
  { id: Building.prison, cost: 0.6, unlocks: 5, name: ['地牢', '地牢', 'Dungeon'], about: ['关押俘虏，让他们为部落劳作。', '關押俘虜，讓他們為部落勞作。', 'Holds your captives, who work for the tribe.'],
    // WorkTime is the same at every level; only the places and CatchGL grow, the latter from 500
    // to 650 at level 11.
    grows: (level) => ({ maxitem: placesAt(level, [1, 4, 9, 16, 24]), CatchGL: 500 + 15 * (level - 1), WorkTime: captivity }) },
  { id: Building.shop, name: ['商店', '商店', 'Shop'], about: ['每天都有新的商品上架。', '每天都有新的商品上架。', 'New goods arrive every day.'] },
  { id: 9, name: ['炼丹炉', '煉丹爐', 'Alchemy furnace'], about: ['炉火正旺。', '爐火正旺。', 'The fire burns high.'] },
  { id: Building.arena, unlocks: 9, name: ['竞技场', '競技場', 'Arena'], about: ['与其他玩家的队伍一较高下。', '與其他玩家的隊伍一較高下。', 'Test your team against other players.'] },
  { id: Building.radar, name: ['雷达', '雷達', 'Radar'], about: ['捕捉远方怪兽蛋的信号。', '捕捉遠方怪獸蛋的訊號。', 'Picks up the signals of faraway monster eggs.'] },
  { id: Building.sunflower, cost: 0.5, name: ['向日葵', '向日葵', 'Sunflower'], about: ['收集阳光，培养怪兽的基础。', '收集陽光，培養怪獸的基礎。', 'Gathers the sunshine that monsters grow with.'],
    grows: (level) => yields(2800, level) },
  { id: Building.lumberYard, cost: 0.5, name: ['伐木场', '伐木場', 'Lumber yard'], about: ['产出建造需要的木材。', '產出建造需要的木材。', 'Yields the wood that buildings need.'],
    grows: (level) => yields(2800, level) },
  { id: Building.quarry, cost: 0.5, name: ['采石场', '採石場', 'Quarry'], about: ['产出建造需要的石材。', '產出建造需要的石材。', 'Yields the stone that buildings need.'],
    grows: (level) => yields(2800, level) },
  { id: Building.researchCentre, cost: 0.8, name: ['科研中心', '科研中心', 'Research centre'], about: ['研究科技，让部落全面变强。', '研究科技，讓部落全面變強。', 'Research makes the whole tribe stronger.'],
    // Nothing at level 1, as the first step has yet to be taken; 100 at level 6.
    grows: (level) => ({ SpeedAdd: 20 * (level - 1) }) },
  { id: Building.tower, unlocks: 4, name: ['试炼塔', '試煉塔', 'Trial tower'], about: ['三座高塔，三种考验。', '三座高塔，三種考驗。', 'Three towers, three trials.'] },
  { id: 17, name: ['瞭望台', '瞭望臺', 'Lookout'], about: ['从这里能望见大海。', '從這裡能望見大海。', 'You can see the ocean from here.'] },
  { id: Building.relics, unlocks: 36, name: ['圣物', '聖物', 'Sacred relics'], about: ['古老的圣物，在战斗中释放力量。', '古老的聖物，在戰鬥中釋放力量。', 'Ancient relics that unleash their power in battle.'] },
  { id: Building.timeDoor, name: ['时空之门', '時空之門', 'Time door'], about: ['掷骰子冒险，每一步都有惊喜。', '擲骰子冒險，每一步都有驚喜。', 'Roll the die for adventures with a surprise on every step.'] },
];

const era = 1;

export function MainCityData(text: WriteText): Rows<'MainCityData'> {
  // A kind without a cost gets level 1 alone. A cost of 0 would count as none here.
  const rows = kinds.flatMap((kind) =>
    range(1, kind.cost ? topBuildingLevel : 1).map((level) => buildingRow(text, kind, level)),
  );
  return Object.fromEntries(rows.map((row) => [buildingRowId(row.typeid, row.level), row]));
}

/**
 * Type 12 at level 5 is 1205. Levels must stay below 100 to keep clear of the next type.
 */
export function buildingRowId(type: number, level: number): number {
  return 100 * type + level;
}

function buildingRow(
  text: WriteText,
  { id, name, about, unlocks = 1, cost = 0, grows }: Kind,
  level: number,
): BuildingRow {
  // A row holds the price of leaving its level, so the top level, with nothing above it, costs
  // nothing and takes no time.
  const price = level < topBuildingLevel ? cost * climb(level, 1.45, 1.3) : 0;
  const wait = level < topBuildingLevel ? cost * climb(level, 1.4, 1.15) : 0;
  // For the main city, level 1 costs 87 sun, and level 2 costs 89 * 1.45 = 129.05, rounded to 130.
  // CE does not depend on the price, so the top level has it too: level 4 gives 40 * 8 = 320. The
  // spread of grows must stay last, or the zeros would wipe out what it returns.
  return {
    typeid: id,
    timeid: era,
    level,
    NameId: text(...name),
    dissId: text(...about),
    name: name[0],
    diss: about[0],
    playlevel: 1,
    xzLevel: unlocks,
    sun: rounded((85 + 2 * level) * price),
    CostWood: rounded((70 + 2 * level) * price),
    // The first steps take sun and wood alone.
    CostStone: level > 2 ? rounded((50 + 2.5 * level) * price) : 0,
    time: rounded(30 * wait),
    CE: Math.round(cost * 40 * level ** 1.5),
    maxitem: 0,
    store: 0,
    speed: 0,
    HelpCount: 0,
    FreeTime: 0,
    CatchGL: 0,
    WorkTime: 0,
    SpeedAdd: 0,
    ...grows?.(level),
  };
}

/** What a level asks for against the first one: each more than the last, up to level 10 by one factor, then by another. */
function climb(level: number, early: number, late: number): number {
  // At most nine steps use the early factor. With 1.45 and 1.3, level 1 gives 1, level 10 about
  // 28.3 and level 11 about 36.8.
  return early ** Math.min(level - 1, 9) * late ** Math.max(level - 10, 0);
}

/** The places open at a level, one for each level of the list that is reached. */
function placesAt(level: number, opening: number[]): number {
  // The list needs no order, since it is only counted.
  return opening.filter((first) => first <= level).length;
}

/** What comes in an hour, and room for two hours of it. */
function yields(first: number, level: number): Partial<Growth> {
  const speed = rounded(first * 1.12 ** (level - 1));
  // Doubles the rounded speed, so the store is exactly two hours' worth: at level 2, 3136 becomes
  // 3100 and the store 6200.
  return { speed, store: 2 * speed };
}

/** Two digits say enough. */
function rounded(value: number): number {
  // toPrecision may answer in exponent form, such as "1.3e+2" for 129.05, and Number turns that
  // back into 130.
  return Number(value.toPrecision(2));
}
