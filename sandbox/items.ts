/*
 * Describes the items of the local world and keeps them in one list, built once when the module
 * loads. Small builder functions turn the few facts that differ between items of a kind into
 * complete entries, with their texts in three languages and their fixed type and flags. The list
 * is then indexed by id, and that map is the way in for other modules. Packs and coupon bundles
 * refer to their contents by the ids of other entries, so changing an id means changing it there
 * too. The picture path follows from id and type alone and does not depend on the drawing's name.
 */
import { type GoodsText, ItemType } from '../src/core/tables/rows';

/**
 * One text in three languages. The builders pick the parts by position, 0 for simplified Chinese,
 * 1 for traditional and 2 for English, so swapping two entries mixes languages inside composed
 * sentences without any type error.
 */
type Words = readonly [zh: string, zhTw: string, en: string];

/** The items of the local world that have a drawing of their own: what pictures and data tables have in common. */
export interface Item {
  /**
   * Key in `items` and part of the picture's path. It has to be unique in the list: for two
   * entries with one id, the map would keep the later one and drop the other silently.
   */
  id: number;
  /** One of `ItemType`. */
  type: number;
  /**
   * Mostly written by hand in the list. `tool` derives it from the minutes, while parts and runes
   * all get 2.
   */
  quality: Quality;
  /** The drawing: a name for `motif` of `resources/drawing.ts`. */
  motif: string;
  /**
   * Written out in the list, or put together by a builder from a number or a building's name.
   */
  name: Words;
  /**
   * May contain the placeholder "{0}", as for 900002, whose first value is 20. The text is stored
   * with the placeholder still in it, so text and number have to be changed together.
   */
  about: Words;
  /** Text in the corner of the cell. */
  corner?: Words;
  /**
   * What a position means depends on the kind of item. Skill books put the experience first,
   * [100]. Tools leave the first two at 0 and put seconds third. Offerings give the id of a
   * resource, its amount and the hours, as in [10004, 300, 8].
   */
  values?: readonly [value1: number, value2?: number, value3?: number];
  /**
   * Either true or absent, so an item that cannot be used leaves it out instead of saying false.
   * It is independent of `holds`: packs have both, parts have only this one, and the coupon
   * bundles have only contents.
   */
  usable?: true;
  /** What is in it. */
  holds?: readonly GoodsText[];
}

/** From plain to precious. */
export type Quality = 0 | 1 | 2 | 3;

/**
 * The optional fields of an item, taken from `Item` so that their types cannot drift apart. They
 * travel as one object because few entries need them, which keeps the positional arguments of
 * `item` the same for all.
 */
type More = Pick<Item, 'corner' | 'values' | 'usable' | 'holds'>;

/**
 * The type is given by its name in `ItemType`, so that the list stays readable and a misspelt name
 * fails to compile. The entry itself stores the number.
 */
function item(
  id: number,
  type: keyof typeof ItemType,
  quality: Quality,
  motif: string,
  name: Words,
  about: Words,
  more?: More,
): Item {
  // Spreading a missing `more` adds nothing, so fields that were not given are absent from the
  // entry instead of being present as undefined.
  return { id, type: ItemType[type], quality, motif, name, about, ...more };
}

/** A tool that takes so many minutes off a building or a research. */
function tool(id: number, type: 'buildTool' | 'researchTool' | 'bigBuildTool', minutes: number): Item {
  // Only research has a name and a drawing of its own. The big building tool looks and reads like
  // the ordinary one, and differs in its type and its time.
  const [name, motif]: [Words, string] =
    type === 'researchTool'
      ? [['科研沙漏', '科研沙漏', 'Research hourglass'], 'hourglass-not-done']
      : [['建造沙漏', '建造沙漏', 'Building hourglass'], 'hourglass-done'];
  // The word that goes into the description. It differs from the one in the name: an English
  // building tool is called "Building hourglass" but takes time off "construction".
  const work: Words =
    type === 'researchTool' ? ['研究', '研究', 'research'] : ['建造', '建造', 'construction'];
  // Used for display only from 60 minutes up, so the fraction that 5 or 15 minutes give is not
  // shown. The longer tools of the list come out whole: 60, 180 and 480 minutes are 1, 3 and 8
  // hours. A tool of 90 minutes would read "1.5 h".
  const hours = minutes / 60;
  // Serves three times: in brackets after the name, inside the description and alone as the corner
  // text. It has to stay short for the corner.
  const time: Words =
    minutes < 60
      ? [`${minutes}分钟`, `${minutes}分鐘`, `${minutes} min`]
      : [`${hours}小时`, `${hours}小時`, `${hours} h`];
  // Quality rises with the time: 5 and 15 minutes give 0, 60 and 180 give 1, and 480 gives 2. The
  // third value is in seconds although the argument is in minutes, so a tool of 15 minutes carries
  // [0, 0, 900] and the corner "15 min".
  return item(
    id,
    type,
    minutes < 60 ? 0 : minutes < 480 ? 1 : 2,
    motif,
    [`${name[0]}（${time[0]}）`, `${name[1]}（${time[1]}）`, `${name[2]} (${time[2]})`],
    [
      `让${work[0]}的时间缩短${time[0]}。`,
      `讓${work[1]}的時間縮短${time[1]}。`,
      `Takes ${time[2]} off ${work[2]}.`,
    ],
    { corner: time, values: [0, 0, minutes * 60] },
  );
}

/** A part that repairs a building of the home town. */
function part(id: number, motif: string, building: Words): Item {
  // The English name keeps the capital of the building, as in "Main city part", but inside the
  // sentence it is lowered: "Use it to repair the main city." Chinese has no such difference. The
  // entry has no field for the building, so besides its texts and drawing only the id tells which
  // one the part belongs to.
  return item(
    id,
    'goods',
    2,
    motif,
    [`${building[0]}零件`, `${building[1]}零件`, `${building[2]} part`],
    [
      `在冒险中找到的旧零件，使用后可以修复${building[0]}。`,
      `在冒險中找到的舊零件，使用後可以修復${building[1]}。`,
      `An old part found on an adventure. Use it to repair the ${building[2].toLowerCase()}.`,
    ],
    { usable: true },
  );
}

/** Activates the units of sacred relics, and lets them rise. */
function rune(id: number, motif: string, name: Words): Item {
  // One text for all runes. They differ in id, drawing and name alone, so a change here shows on
  // each of them.
  const about: Words = [
    '激活和升级圣物的组件。',
    '啟用和升級聖物的組件。',
    'Activates and upgrades the parts of sacred relics.',
  ];
  // Without extra fields a rune is neither usable nor has contents: it is a plain material.
  return item(id, 'goods', 2, motif, name, about);
}

/** An altar offering: it yields a resource every hour for some hours. */
function offering(
  id: number,
  quality: Quality,
  motif: string,
  name: Words,
  values: [number, number, number],
): Item {
  // All three values are required here, unlike in `Item`, where the later ones may be missing. For
  // the Starlight offering, [10001, 5, 12] stands for diamonds, the amount 5 and 12 hours. The
  // type has to be `offering`, because `pictureOf` chooses another path for it.
  return item(
    id,
    'offering',
    quality,
    motif,
    name,
    [
      '摆上祭坛，祈愿的怪兽越多，产出越丰厚。',
      '擺上祭壇，祈願的怪獸越多，產出越豐厚。',
      'Place it on the altar. The more monsters pray, the more it yields.',
    ],
    { values },
  );
}

/**
 * A bundle of coupons that is sold for real money. The count goes into both the name and the
 * contents, so the two cannot disagree: 1280 gives "1280 coupons" and holds 1280 of item 10024,
 * the coupons of the purse.
 */
function tickets(id: number, quality: Quality, count: number): Item {
  // Qualities 0 and 1 show the tickets, 2 and 3 a bag of money. `usable` is left out, as the
  // description promises the coupons right after the purchase and not on opening.
  return item(
    id,
    'goods',
    quality,
    quality > 1 ? 'money-bag' : 'admission-tickets',
    [`${count}点券`, `${count}點券`, `${count} coupons`],
    ['充值后立即到账的点券。', '儲值後立即到帳的點券。', 'Coupons that arrive right after the purchase.'],
    { holds: [{ Id: 10024, Count: count }] },
  );
}

/** A pack that is opened in the bag. */
function pack(id: number, quality: Quality, motif: string, name: Words, holds: Record<number, number>): Item {
  // Contents are written as id and count, and the keys of an object come back as strings, hence
  // `Number`. Keys that are whole numbers come out in ascending order whatever the order of
  // writing: the Trainer pack lists 10004, 20102, 10023 but holds 10004, 10023, 20102. Code that
  // shows the contents should not count on the order in the list.
  return item(
    id,
    'goods',
    quality,
    motif,
    name,
    ['打开后获得里面的全部物品。', '打開後獲得裡面的全部物品。', 'Open it to get everything inside.'],
    { usable: true, holds: Object.entries(holds).map(([Id, Count]) => ({ Id: Number(Id), Count })) },
  );
}

// biome-ignore format: one item a line reads like a table
const list: Item[] = [
  // What a player's purse holds.
  item(10001, 'currency', 3, 'gem-stone', ['钻石', '鑽石', 'Diamonds'], ['闪闪发亮的宝石，几乎什么都能买到。', '閃閃發亮的寶石，幾乎什麼都能買到。', 'Sparkling gems that buy almost anything.']),
  item(10002, 'currency', 1, 'meat-on-bone', ['体力', '體力', 'Stamina'], ['挑战关卡和冒险需要体力，会随时间恢复。', '挑戰關卡和冒險需要體力，會隨時間恢復。', 'Stages and adventures cost stamina. It comes back with time.']),
  item(10003, 'currency', 1, 'glowing-star', ['冒险者经验', '冒險者經驗', 'Adventurer experience'], ['积累经验，提升冒险者等级。', '積累經驗，提升冒險者等級。', 'Gather it to raise your adventurer level.']),
  item(10004, 'currency', 0, 'sun-with-face', ['阳光', '陽光', 'Sunshine'], ['向日葵收集的阳光，培养怪兽和建造都离不开它。', '向日葵收集的陽光，培養怪獸和建造都離不開它。', 'Sunshine gathered by sunflowers. Monsters and buildings grow with it.']),
  item(10005, 'currency', 1, 'crossed-swords', ['勇气值', '勇氣值', 'Valour'], ['挑战世界首领获得的勇气证明。', '挑戰世界首領獲得的勇氣證明。', 'Earned by those who dare to face the world boss.']),
  item(10006, 'currency', 1, 'battery', ['普通电池', '普通電池', 'Plain battery'], ['为普通孵化器供电，可以孵化一次怪兽。', '為普通孵化器供電，可以孵化一次怪獸。', 'Powers the plain incubator for one hatching.']),
  item(10007, 'currency', 2, 'radioactive', ['核能电池', '核能電池', 'Nuclear battery'], ['为核能孵化器供电，更容易孵出稀有怪兽。', '為核能孵化器供電，更容易孵出稀有怪獸。', 'Powers the nuclear incubator, where rare monsters hatch more often.']),
  item(10008, 'currency', 1, 'heart-with-ribbon', ['友情值', '友情值', 'Friendship'], ['与好友互动获得，可以在友情商店使用。', '與好友互動獲得，可以在友情商店使用。', 'Earned with friends and spent in the friendship store.']),
  item(10012, 'currency', 2, 'dragon-face', ['龙晶币', '龍晶幣', 'Dragon coins'], ['竞技场每晚发放的龙晶，领主的荣誉。', '競技場每晚發放的龍晶，領主的榮譽。', 'An honour that the arena pays each night.']),
  item(10013, 'currency', 1, 'rosette', ['魅力值', '魅力值', 'Charm'], ['收到鲜花越多，魅力值越高。', '收到鮮花越多，魅力值越高。', 'It grows with every flower that others send.']),
  item(10014, 'currency', 0, 'wood', ['木材', '木材', 'Wood'], ['伐木场产出的木材，建造房屋的基础材料。', '伐木場產出的木材，建造房屋的基礎材料。', 'Timber from the lumber yard, needed for every building.']),
  item(10015, 'currency', 0, 'rock', ['石材', '石材', 'Stone'], ['采石场产出的石材，建造更坚固的房屋。', '採石場產出的石材，建造更堅固的房屋。', 'Stone from the quarry for sturdier buildings.']),
  item(10016, 'currency', 1, 'hiking-boot', ['行动力', '行動力', 'Action points'], ['在兵团战场上行动需要行动力。', '在兵團戰場上行動需要行動力。', 'Every move on the legion war map costs some.']),
  item(10018, 'currency', 2, 'shield', ['联盟币', '聯盟幣', 'Alliance coins'], ['为兵团出力的奖励，可以在兵团商店使用。', '為兵團出力的獎勵，可以在兵團商店使用。', 'A reward for legion work, spent in the legion store.']),
  item(10019, 'currency', 2, 'crystal-ball', ['龙晶', '龍晶', 'Dragon crystals'], ['竞技场每晚按段位发放的水晶，领主的荣誉。', '競技場每晚按段位發放的水晶，領主的榮譽。', 'An honour that the arena pays each night, more in higher tiers.']),
  item(10020, 'currency', 2, 'dagger', ['刀锋币', '刀鋒幣', 'Blade coins'], ['刀锋竞技场的奖励，可以在刀锋商店使用。', '刀鋒競技場的獎勵，可以在刀鋒商店使用。', 'Won in the blade arena and spent in the blade store.']),
  item(10023, 'currency', 2, 'dna', ['基因', '基因', 'Genes'], ['怪兽进化时消耗的神秘基因。', '怪獸進化時消耗的神秘基因。', 'Mysterious genes that monsters need to evolve.']),
  item(10024, 'currency', 3, 'admission-tickets', ['点券', '點券', 'Coupons'], ['可以兑换钻石，也可以购买精选礼包。', '可以兌換鑽石，也可以購買精選禮包。', 'Exchange them for diamonds or buy special packs.']),
  item(10025, 'currency', 3, 'atom-symbol', ['高能电池', '高能電池', 'High-energy battery'], ['为高能孵化器供电，有机会孵出传说怪兽。', '為高能孵化器供電，有機會孵出傳說怪獸。', 'Powers the high-energy incubator, home of legendary monsters.']),

  // What real money buys.
  tickets(1000, 0, 60),
  tickets(1001, 1, 300),
  tickets(1002, 1, 680),
  tickets(1003, 2, 1280),
  tickets(1004, 2, 3280),
  tickets(1005, 3, 6480),

  // What monsters and stages need.
  pack(20001, 0, 'basket', ['野果篮', '野果籃', 'Berry basket'], { 10004: 500 }),
  item(20101, 'goods', 0, 'green-book', ['初级技能书', '初級技能書', 'Basic skill book'], ['喂给怪兽的技能，增加100点技能经验。', '餵給怪獸的技能，增加100點技能經驗。', 'Gives a monster skill 100 experience.'], { values: [100] }),
  item(20102, 'goods', 1, 'blue-book', ['中级技能书', '中級技能書', 'Fine skill book'], ['喂给怪兽的技能，增加500点技能经验。', '餵給怪獸的技能，增加500點技能經驗。', 'Gives a monster skill 500 experience.'], { values: [500] }),
  item(20103, 'goods', 2, 'orange-book', ['高级技能书', '高級技能書', 'Master skill book'], ['喂给怪兽的技能，增加2000点技能经验。', '餵給怪獸的技能，增加2000點技能經驗。', 'Gives a monster skill 2000 experience.'], { values: [2000] }),
  item(20301, 'goods', 1, 'rose', ['9朵玫瑰', '9朵玫瑰', '9 roses'], ['送给好友，表达一份心意。', '送給好友，表達一份心意。', 'A small greeting for a friend.'], { corner: ['9朵', '9朵', '9'] }),
  item(20302, 'goods', 2, 'bouquet', ['99朵玫瑰', '99朵玫瑰', '99 roses'], ['送给好友，让友情更加深厚。', '送給好友，讓友情更加深厚。', 'A bouquet that makes a friendship grow.'], { corner: ['99朵', '99朵', '99'] }),
  item(20303, 'goods', 3, 'rose-cart', ['999朵玫瑰', '999朵玫瑰', '999 roses'], ['满满一车的玫瑰，谁收到都会脸红。', '滿滿一車的玫瑰，誰收到都會臉紅。', 'A whole cart of roses. Anyone would blush.'], { corner: ['999朵', '999朵', '999'] }),
  tool(20401, 'buildTool', 5),
  tool(20402, 'buildTool', 15),
  tool(20403, 'buildTool', 60),
  tool(20404, 'buildTool', 180),
  tool(20405, 'bigBuildTool', 480),
  tool(20411, 'researchTool', 5),
  tool(20412, 'researchTool', 15),
  tool(20413, 'researchTool', 60),
  tool(20414, 'researchTool', 180),
  tool(20415, 'researchTool', 480),

  // What sacred relics are made of.
  rune(21001, 'fire', ['火焰符石', '火焰符石', 'Fire rune']),
  rune(21002, 'droplet', ['流水符石', '流水符石', 'Water rune']),
  rune(21003, 'evergreen-tree', ['森林符石', '森林符石', 'Forest rune']),
  rune(21004, 'high-voltage', ['雷电符石', '雷電符石', 'Thunder rune']),
  rune(21005, 'snowflake', ['冰霜符石', '冰霜符石', 'Frost rune']),
  rune(21006, 'star', ['星辰符石', '星辰符石', 'Star rune']),
  item(21010, 'goods', 3, 'sparkling-heart', ['圣物之心', '聖物之心', 'Relic heart'], ['让圣物突破到下一级。', '讓聖物突破到下一級。', 'Lets a sacred relic break through to its next level.']),

  // Packs.
  pack(20501, 0, 'wrapped-gift', ['新手礼包', '新手禮包', 'Newcomer pack'], { 10004: 3000, 10006: 2, 20101: 5 }),
  pack(20502, 1, 'wrapped-gift', ['每日礼包', '每日禮包', 'Daily pack'], { 10001: 20, 10004: 2000, 20401: 2 }),
  pack(20503, 1, 'package', ['建材礼包', '建材禮包', 'Builder pack'], { 10014: 2000, 10015: 2000, 20402: 2 }),
  pack(20504, 2, 'package', ['培养礼包', '培養禮包', 'Trainer pack'], { 10004: 10000, 20102: 5, 10023: 10 }),
  pack(20505, 3, 'toolbox', ['豪华礼包', '豪華禮包', 'Grand pack'], { 10001: 300, 10025: 1, 20103: 5 }),
  item(50124, 'goods', 1, 'ticket', ['天空之城挑战券', '天空之城挑戰券', 'Sky city ticket'], ['使用后，天空之城的挑战次数+1。', '使用後，天空之城的挑戰次數+1。', 'Gives one more try in the sky city.'], { usable: true }),
  item(50125, 'goods', 1, 'ticket', ['战争学院挑战券', '戰爭學院挑戰券', 'War academy ticket'], ['使用后，战争学院的挑战次数+1。', '使用後，戰爭學院的挑戰次數+1。', 'Gives one more try in the war academy.'], { usable: true }),
  item(50126, 'goods', 1, 'ticket', ['魔法森林挑战券', '魔法森林挑戰券', 'Magic forest ticket'], ['使用后，魔法森林的挑战次数+1。', '使用後，魔法森林的挑戰次數+1。', 'Gives one more try in the magic forest.'], { usable: true }),

  // Offerings for the altar.
  offering(511101, 1, 'honey-pot', ['蜂蜜祭品', '蜂蜜祭品', 'Honey offering'], [10004, 300, 8]),
  offering(512101, 1, 'potted-plant', ['森林祭品', '森林祭品', 'Forest offering'], [10014, 200, 8]),
  offering(513101, 1, 'amphora', ['大地祭品', '大地祭品', 'Earth offering'], [10015, 200, 8]),
  offering(514101, 3, 'crystal-ball', ['星辰祭品', '星辰祭品', 'Starlight offering'], [10001, 5, 12]),

  // Parts that repair the home town.
  part(800001, 'house-with-garden', ['主城', '主城', 'Main city']),
  part(800002, 'alembic', ['科研中心', '科研中心', 'Research centre']),
  part(800003, 'ladder', ['试炼塔', '試煉塔', 'Trial tower']),
  part(800004, 'chains', ['地牢', '地牢', 'Dungeon']),
  part(800005, 'sunflower', ['向日葵', '向日葵', 'Sunflower']),
  part(800006, 'pick', ['采石场', '採石場', 'Quarry']),
  part(800007, 'carpentry-saw', ['伐木场', '伐木場', 'Lumber yard']),
  part(800008, 'gear', ['训练营', '訓練營', 'Training camp']),

  // Help on an adventure board. "{0}" is the strength of what lasts.
  item(900001, 'goods', 2, 'phoenix-bird', ['复活羽毛', '復活羽毛', 'Reviving feather'], ['复活一只倒下的怪兽，并恢复50%血量。', '復活一隻倒下的怪獸，並恢復50%血量。', 'Revives a fallen monster with 50% of its health.']),
  item(900002, 'goods', 2, 'postal-horn', ['战斗号角', '戰鬥號角', 'War horn'], ['队伍的攻击力提高{0}%。', '隊伍的攻擊力提高{0}%。', 'Raises the attack of your team by {0}%.'], { values: [20] }),
  item(900003, 'goods', 1, 'bottle-with-popping-cork', ['疗伤药水', '療傷藥水', 'Healing potion'], ['为一只怪兽恢复30%血量。', '為一隻怪獸恢復30%血量。', 'Restores 30% health to one monster.']),
  item(900004, 'goods', 2, 'shield', ['硬皮护甲', '硬皮護甲', 'Tough hide'], ['队伍的防御力提高{0}%。', '隊伍的防禦力提高{0}%。', 'Raises the defence of your team by {0}%.'], { values: [20] }),
  item(900005, 'goods', 2, 'four-leaf-clover', ['幸运草', '幸運草', 'Lucky clover'], ['队伍的暴击率提高{0}%。', '隊伍的暴擊率提高{0}%。', 'Raises the critical chance of your team by {0}%.'], { values: [15] }),
];

/** Every such item by its id. */
export const items: ReadonlyMap<number, Item> = new Map(list.map((one) => [one.id, one]));

/** The resource path of an item's picture. */
export function pictureOf({ id, type }: Pick<Item, 'id' | 'type'>): string {
  // Offerings have a prefix of their own: 511101 gives "goods/ui_jiping_511101", while the
  // diamonds, 10001, give "goods/ui_10001". Asking for just id and type lets callers pass
  // something less than a whole item.
  return type === ItemType.offering ? `goods/ui_jiping_${id}` : `goods/ui_${id}`;
}
