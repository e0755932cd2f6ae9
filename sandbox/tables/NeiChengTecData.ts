/*
 * Builds the research table: a row for every level from 0 to 10 of each tech in three trees. A
 * tech names its effect, which gives the kind, the gain of a level and the picture, while its tier
 * sets cost, time and the level it needs. Its place in the list gives its index, and `techRowId`
 * makes the row id from branch, index and level. The `after` links are written as such ids, so a
 * change to the order of a tree or to the formula breaks them.
 */
import { Branch, type TechRow } from '../../src/home/research/records';
import { keyed, type Rows, range, type Words, type WriteText } from './write';

/**
 * What techs with the same effect share. Several can raise one effect: 'sun' stands in tiers 1 and
 * 5 of the development tree.
 */
interface Effect {
  /** How rows number it. */
  kind: number;
  /** What a level adds: tenths of a percent, or thousandths where it is shown as a plain number. */
  adds: number;
  /** A drawing of the folder "techSkill/". */
  picture: string;
  /**
   * Becomes the description of the tech, not its title: `techRow` writes it to `tecdes` and
   * `desId`.
   */
  name: Words;
}

/** What research improves. */
// biome-ignore format: one effect a line reads like a table
export const effects = {
  sun: { kind: 1, adds: 20, picture: 'sun', name: ['阳光产量', '陽光產量', 'Sunshine yield'] },
  wood: { kind: 2, adds: 20, picture: 'wood', name: ['木材产量', '木材產量', 'Wood yield'] },
  stone: { kind: 3, adds: 20, picture: 'stone', name: ['石材产量', '石材產量', 'Stone yield'] },
  store: { kind: 4, adds: 30, picture: 'store', name: ['仓库容量', '倉庫容量', 'Room in the stores'] },
  build: { kind: 5, adds: 15, picture: 'build', name: ['建造速度', '建造速度', 'Building speed'] },
  research: { kind: 6, adds: 15, picture: 'research', name: ['研究速度', '研究速度', 'Research speed'] },
  training: { kind: 7, adds: 25, picture: 'experience', name: ['训练经验', '訓練經驗', 'Training experience'] },

  attack: { kind: 11, adds: 10, picture: 'attack', name: ['物理攻击', '物理攻擊', 'Physical attack'] },
  magic: { kind: 12, adds: 10, picture: 'magic', name: ['魔法攻击', '魔法攻擊', 'Magic attack'] },
  defence: { kind: 13, adds: 10, picture: 'defence', name: ['物理防御', '物理防禦', 'Physical defence'] },
  magicDefence: { kind: 14, adds: 10, picture: 'magicDefence', name: ['魔法防御', '魔法防禦', 'Magic defence'] },
  health: { kind: 15, adds: 12, picture: 'health', name: ['生命值', '生命值', 'Health'] },
  critical: { kind: 16, adds: 5, picture: 'critical', name: ['暴击率', '暴擊率', 'Critical chance'] },
  /** The kind that is a plain number: energy points regained in a second. */
  energy: { kind: 26, adds: 50, picture: 'speed', name: ['能量恢复', '能量恢復', 'Energy regained'] },

  gathering: { kind: 32, adds: 20, picture: 'food', name: ['采集速度', '採集速度', 'Gathering speed'] },
  load: { kind: 33, adds: 25, picture: 'store', name: ['负重', '負重', 'Load'] },
  garrison: { kind: 34, adds: 10, picture: 'team', name: ['驻守能力', '駐守能力', 'Strength of garrisons'] },
  capture: { kind: 35, adds: 10, picture: 'capture', name: ['捕获概率', '捕獲機率', 'Capture chance'] },
  siege: { kind: 36, adds: 10, picture: 'attack', name: ['攻城能力', '攻城能力', 'Strength of sieges'] },
} satisfies Record<string, Effect>;

/**
 * One tech of a tree. It does not hold its own number, which follows from its place in the list.
 */
interface Tech {
  effect: keyof typeof effects;
  /** Its tier in the tree. */
  layer: number;
  /**
   * The title, in simplified Chinese, traditional Chinese and English. `tecname` gets the first
   * alone, `nameId` all three.
   */
  name: Words;
  /** Row ids of the techs before it: 100 × their number + the level that it takes. */
  after?: number[];
}

/**
 * The three trees. A tech's number is 7000, 8000 or 9000 and its place in the list, from 1. The ids in `after` are those
 * by which the trees of the research centre know their links, so neither may change alone.
 */
// biome-ignore format: one tech a line reads like a table
const trees: Record<number, Tech[]> = {
  [Branch.development]: [
    { layer: 1, effect: 'sun', name: ['光合作用', '光合作用', 'Photosynthesis'] },
    { layer: 1, effect: 'wood', name: ['锋利石斧', '鋒利石斧', 'Sharp axes'] },
    { layer: 2, effect: 'stone', after: [700101, 700201], name: ['开山凿石', '開山鑿石', 'Stone cutting'] },
    { layer: 2, effect: 'store', after: [700101, 700201], name: ['陶罐储藏', '陶罐儲藏', 'Clay jars'] },
    { layer: 3, effect: 'build', after: [700301], name: ['木石结构', '木石結構', 'Timber frames'] },
    { layer: 3, effect: 'training', after: [700401], name: ['训练木桩', '訓練木樁', 'Training posts'] },
    { layer: 4, effect: 'research', after: [700501], name: ['结绳记事', '結繩記事', 'Knotted records'] },
    { layer: 5, effect: 'sun', after: [700601, 700701], name: ['向日花田', '向日花田', 'Sunflower fields'] },
    { layer: 5, effect: 'build', after: [700601, 700701], name: ['滑轮吊车', '滑輪吊車', 'Pulleys and cranes'] },
  ],
  [Branch.monsters]: [
    { layer: 1, effect: 'attack', name: ['磨利爪牙', '磨利爪牙', 'Sharpened claws'] },
    { layer: 1, effect: 'magic', name: ['元素之心', '元素之心', 'Heart of the elements'] },
    { layer: 2, effect: 'defence', after: [800101], name: ['厚皮', '厚皮', 'Thick hide'] },
    { layer: 2, effect: 'magicDefence', after: [800201], name: ['辟邪图腾', '闢邪圖騰', 'Warding totem'] },
    { layer: 3, effect: 'health', after: [800301, 800401], name: ['强健体魄', '強健體魄', 'Strong bodies'] },
    { layer: 4, effect: 'critical', after: [800508], name: ['弱点洞察', '弱點洞察', 'Eye for weakness'] },
    { layer: 5, effect: 'attack', after: [800601], name: ['野性之力', '野性之力', 'Wild strength'] },
    { layer: 5, effect: 'magic', after: [800601], name: ['星辰之力', '星辰之力', 'Power of the stars'] },
    { layer: 6, effect: 'defence', after: [800701], name: ['岩石铠甲', '岩石鎧甲', 'Armour of rock'] },
    { layer: 6, effect: 'magicDefence', after: [800801], name: ['月光护盾', '月光護盾', 'Moonlight shield'] },
    { layer: 7, effect: 'attack', after: [800901], name: ['狂暴', '狂暴', 'Frenzy'] },
    { layer: 7, effect: 'magic', after: [801001], name: ['奥术洪流', '奧術洪流', 'Arcane flood'] },
    { layer: 8, effect: 'health', after: [801101, 801201], name: ['生命之泉', '生命之泉', 'Spring of life'] },
    { layer: 9, effect: 'defence', after: [801301], name: ['不动如山', '不動如山', 'Firm as a mountain'] },
    { layer: 9, effect: 'critical', after: [801301], name: ['致命一击', '致命一擊', 'Deadly blow'] },
    { layer: 10, effect: 'energy', after: [801405, 801505], name: ['战意高昂', '戰意高昂', 'Fighting spirit'] },
  ],
  [Branch.conquest]: [
    { layer: 1, effect: 'gathering', name: ['轻装上阵', '輕裝上陣', 'Light marching'] },
    { layer: 2, effect: 'gathering', after: [900101], name: ['采集工具', '採集工具', 'Gathering tools'] },
    { layer: 2, effect: 'load', after: [900101], name: ['驮运背篓', '馱運背簍', 'Pack baskets'] },
    { layer: 2, effect: 'garrison', after: [900101], name: ['木栅营地', '木柵營地', 'Fenced camps'] },
    { layer: 2, effect: 'capture', after: [900101], name: ['捕兽网', '捕獸網', 'Hunting nets'] },
    { layer: 3, effect: 'gathering', after: [900305], name: ['山间小路', '山間小路', 'Mountain paths'] },
    { layer: 3, effect: 'load', after: [900305], name: ['双轮推车', '雙輪推車', 'Two-wheeled carts'] },
    { layer: 3, effect: 'gathering', after: [900305], name: ['丰收号子', '豐收號子', 'Harvest songs'] },
    { layer: 3, effect: 'garrison', after: [900305], name: ['烽火台', '烽火臺', 'Beacons'] },
    { layer: 4, effect: 'siege', after: [900705], name: ['攻城槌', '攻城槌', 'Battering rams'] },
    { layer: 5, effect: 'gathering', after: [901001], name: ['急行军', '急行軍', 'Forced march'] },
    { layer: 5, effect: 'siege', after: [901001], name: ['投石机', '投石機', 'Catapults'] },
    { layer: 5, effect: 'garrison', after: [901001], name: ['石砌要塞', '石砌要塞', 'Stone forts'] },
    { layer: 5, effect: 'capture', after: [901001], name: ['追踪术', '追蹤術', 'Tracking'] },
    { layer: 6, effect: 'gathering', after: [901205], name: ['大地恩赐', '大地恩賜', 'Gifts of the earth'] },
    { layer: 6, effect: 'load', after: [901205], name: ['远征车队', '遠征車隊', 'Expedition wagons'] },
    { layer: 6, effect: 'garrison', after: [901205], name: ['钢铁意志', '鋼鐵意志', 'Iron will'] },
    { layer: 6, effect: 'capture', after: [901205], name: ['威名远扬', '威名遠揚', 'A feared name'] },
    { layer: 7, effect: 'siege', after: [901605], name: ['征服者', '征服者', 'Conqueror'] },
  ],
};

/**
 * Levels run from 0, where nothing is gained yet, to this one. No step follows the top level, so
 * its row has no cost and no time. The levels in `after` must not go beyond it, or the link would
 * point to a row that does not exist.
 */
const topLevel = 10;
/** Energy points regained in a second without research, in thousandths. */
const firstEnergy = 1000;

/**
 * Each tech gives 11 rows. `Object.entries` hands over the branches as strings, hence the
 * `Number`, and places count from 0 while techs count from 1.
 */
export function NeiChengTecData(text: WriteText): Rows<'NeiChengTecData'> {
  return keyed(
    'rowid',
    Object.entries(trees).flatMap(([branch, techs]) =>
      techs.flatMap((tech, place) =>
        range(0, topLevel).map((level) => techRow(text, Number(branch), place + 1, tech, level)),
      ),
    ),
  );
}

/**
 * Branch 2, index 5, level 8 gives 100 × (6000 + 2000 + 5) + 8 = 800508, the link that 'Eye for
 * weakness' has in `after`. The level fills the last two digits, so it must stay below 100, or ids
 * would run into those of the next tech.
 */
export function techRowId(branch: number, index: number, level: number): number {
  return 100 * (6000 + 1000 * branch + index) + level;
}

/**
 * Works out a row from the tech and the level alone, without a look at other rows. A tech with
 * nothing before it gets the guide '[]'. `teclv` starts at 2 × layer − 1 and rises by one a level:
 * tier 3 at level 2 needs 7. `value` is the sum of all levels so far, not the last step: 'sun' at
 * level 3 is 60. Energy alone starts from a base, so at level 3 it is 1000 + 150 = 1150.
 */
function techRow(
  text: WriteText,
  branch: number,
  index: number,
  { effect, layer, name, after = [] }: Tech,
  level: number,
): TechRow {
  const { kind, adds, picture, name: about }: Effect = effects[effect];
  const isTop = level === topLevel;
  // Doubles with each tier and grows by 1.6 with each level. Tier 3 at level 2 has 4 × 2.56 =
  // 10.24, so the wood is 300 × 10.24 = 3072, rounded to 3100. Stone and coins scale the same
  // price.
  const price = isTop ? 0 : 2 ** (layer - 1) * 1.6 ** level;
  // Time grows more slowly than cost. Tier 3 at level 2 has 2.89 × 1.96 = 5.66, and 90 times that
  // is rounded to 510.
  const wait = isTop ? 0 : 1.7 ** (layer - 1) * 1.4 ** level;
  return {
    rowid: techRowId(branch, index, level),
    bigtype: branch,
    index,
    level,
    lvlimit: topLevel,
    layer,
    tecguide: JSON.stringify(after),
    teclv: Math.min(2 * layer - 1 + level, 30),
    costwood: rounded(300 * price),
    coststone: rounded(250 * price),
    costcoin: rounded(400 * price),
    needtime: rounded(90 * wait),
    value: adds * level + (effect === 'energy' ? firstEnergy : 0),
    smalltype: kind,
    addce: 15 * layer * level,
    path: picture,
    tecname: name[0],
    tecdes: about[0],
    nameId: text(...name),
    desId: text(...about),
  };
}

/**
 * Keeps two significant digits. `toPrecision` returns a string, for large values with an exponent
 * such as '3.1e+3', which `Number` turns back into 3100. Zero stays zero, so the top level remains
 * free.
 */
function rounded(value: number): number {
  return Number(value.toPrecision(2));
}
