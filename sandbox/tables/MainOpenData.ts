/*
 * Describes the features a player can open and turns them into rows keyed by their id. A feature
 * opens either at a player level or, with level 0, by the repair of its building, and this one
 * number decides several flags of the row. The entry numbered nothingLeft stands for the end of
 * the list and is kept out of the rules for real features: it gets no task, no reward and no lva.
 * The list and its drawings are exported as well, so a change here reaches other code than the
 * table.
 */
import type { FeatureRow } from '../../src/core/tables/rows';
import { jump } from './SkipData';
import { goodsText, keyed, type Rows, type Words, type WriteText } from './write';

/**
 * Some of this repeats what MainCityData says of the same building, and nothing links the two. The
 * arena opens at level 9 in both, the tower at 4, and the sunflower has the same words in each, so
 * a change to one has to be made in the other by hand.
 */
interface Feature {
  /**
   * Given by hand and not by position: the numbers have gaps, such as from 21 to 23, and moving an
   * entry does not change its row. It also goes into the feature's tasklist, so a new number
   * changes more than the key.
   */
  id: number;
  /** The player level that opens it; 0 when a part repairs its building. */
  level: number;
  /**
   * Should be a key of featureDrawings. Both sides are typed as plain strings, so the compiler
   * lets a misspelt name pass.
   */
  icon: string;
  name: Words;
  about: Words;
  /**
   * Left out when no building belongs to the feature, as with friends; the row then says 0. The
   * features with level 0 all name one, since it is its repair that opens them.
   */
  building?: number;
  yields?: Words;
  /** Where the player finds it: one of `jump`. */
  way?: number;
}

/** The drawings of the features, by the names that rows give them. */
export const featureDrawings: Record<string, string> = {
  altar: 'diya-lamp',
  arena: 'crossed-swords',
  auto: 'robot',
  boss: 'volcano',
  camp: 'camping',
  door: 'game-die',
  draw: 'hatching-chick',
  evolution: 'dna',
  friends: 'handshake',
  home: 'castle',
  legion: 'crossed-flags',
  lumber: 'wood',
  prison: 'chains',
  quarry: 'rock',
  radar: 'satellite-antenna',
  ranking: 'trophy',
  relic: 'crystal-ball',
  research: 'alembic',
  shop: 'shopping-bags',
  skills: 'blue-book',
  soon: 'hourglass-not-done',
  speed: 'rocket',
  stages: 'world-map',
  sun: 'sunflower',
  totem: 'moai',
  tower: 'tokyo-tower',
  war: 'shield',
};

/** Shown when no feature is left to open. */
const nothingLeft = 39;

// biome-ignore format: one feature a paragraph reads like a table
export const features: readonly Feature[] = [
  { id: 1, level: 0, icon: 'home', way: jump.mainCity, building: 1, name: ['主城', '主城', 'Main city'], about: ['部落的心脏，等级越高，其他建筑才能升得越高。', '部落的心臟，等級越高，其他建築才能升得越高。', 'The heart of the tribe. The other buildings can grow only as high as it does.'] },
  { id: 2, level: 1, icon: 'stages', way: jump.stages, name: ['主线关卡', '主線關卡', 'Stages'], about: ['一路挑战，收集怪兽碎片和技能书。', '一路挑戰，收集怪獸碎片和技能書。', 'Fight your way across the map for fragments and skill books.'], yields: ['怪兽碎片、技能书、阳光', '怪獸碎片、技能書、陽光', 'Fragments, skill books, sunshine'] },
  { id: 3, level: 1, icon: 'draw', way: jump.draw, building: 11, name: ['怪兽孵化', '怪獸孵化', 'Hatchery'], about: ['用电池孵化新的怪兽伙伴。', '用電池孵化新的怪獸夥伴。', 'Batteries hatch new monster friends.'], yields: ['怪兽', '怪獸', 'Monsters'] },
  { id: 4, level: 0, icon: 'camp', way: jump.campBuilding, building: 4, name: ['训练营', '訓練營', 'Training camp'], about: ['怪兽在这里训练，离线也能获得经验。', '怪獸在這裡訓練，離線也能獲得經驗。', 'Monsters train here, even while you are away.'], yields: ['怪兽经验', '怪獸經驗', 'Monster experience'] },
  { id: 5, level: 1, icon: 'shop', way: jump.goodsShop, building: 8, name: ['商店', '商店', 'Shop'], about: ['每天都有新的商品上架。', '每天都有新的商品上架。', 'New goods arrive every day.'] },
  { id: 6, level: 0, icon: 'sun', way: jump.sunflower, building: 12, name: ['向日葵', '向日葵', 'Sunflower'], about: ['收集阳光，培养怪兽的基础。', '收集陽光，培養怪獸的基礎。', 'Gathers the sunshine that monsters grow with.'], yields: ['阳光', '陽光', 'Sunshine'] },
  { id: 7, level: 0, icon: 'lumber', way: jump.lumberYard, building: 13, name: ['伐木场', '伐木場', 'Lumber yard'], about: ['产出建造需要的木材。', '產出建造需要的木材。', 'Yields the wood that buildings need.'], yields: ['木材', '木材', 'Wood'] },
  { id: 8, level: 0, icon: 'quarry', way: jump.quarry, building: 14, name: ['采石场', '採石場', 'Quarry'], about: ['产出建造需要的石材。', '產出建造需要的石材。', 'Yields the stone that buildings need.'], yields: ['石材', '石材', 'Stone'] },
  { id: 9, level: 4, icon: 'tower', way: jump.tower, building: 16, name: ['试炼塔', '試煉塔', 'Trial tower'], about: ['三座高塔，三种考验。', '三座高塔，三種考驗。', 'Three towers, three trials.'], yields: ['图腾、基因', '圖騰、基因', 'Totems, genes'] },
  { id: 10, level: 9, icon: 'arena', way: jump.arena, building: 10, name: ['竞技场', '競技場', 'Arena'], about: ['与其他玩家的队伍一较高下。', '與其他玩家的隊伍一較高下。', 'Test your team against other players.'], yields: ['刀锋币', '刀鋒幣', 'Blade coins'] },
  { id: 11, level: 1, icon: 'door', way: jump.adventure, building: 19, name: ['时空之门', '時空之門', 'Time door'], about: ['掷骰子冒险，每一步都有惊喜。', '擲骰子冒險，每一步都有驚喜。', 'Roll the die for adventures with a surprise on every step.'], yields: ['宝箱、技能书', '寶箱、技能書', 'Treasure, skill books'] },
  { id: 12, level: 5, icon: 'prison', way: jump.prison, building: 7, name: ['地牢', '地牢', 'Dungeon'], about: ['关押俘虏，让他们为部落劳作。', '關押俘虜，讓他們為部落勞作。', 'Holds your captives, who work for the tribe.'] },
  { id: 13, level: 8, icon: 'radar', way: jump.radar, name: ['雷达搜捕', '雷達搜捕', 'Capture radar'], about: ['搜索附近的玩家，把他们抓回部落。', '搜尋附近的玩家，把他們抓回部落。', 'Find players nearby and capture them.'] },
  { id: 14, level: 0, icon: 'research', way: jump.research, building: 15, name: ['科研中心', '科研中心', 'Research centre'], about: ['研究科技，让部落全面变强。', '研究科技，讓部落全面變強。', 'Research makes the whole tribe stronger.'] },
  { id: 15, level: 6, icon: 'friends', way: jump.friends, name: ['好友', '好友', 'Friends'], about: ['赠送鲜花、约会、互相帮助。', '贈送鮮花、約會、互相幫助。', 'Send flowers, go on dates and help each other.'], yields: ['友情值', '友情值', 'Friendship'] },
  { id: 16, level: 7, icon: 'legion', way: jump.legion, name: ['兵团', '兵團', 'Legion'], about: ['和伙伴们一起建设强大的兵团。', '和夥伴們一起建設強大的兵團。', 'Build a mighty legion together.'], yields: ['联盟币', '聯盟幣', 'Alliance coins'] },
  { id: 17, level: 18, icon: 'altar', way: jump.altar, name: ['祈愿祭坛', '祈願祭壇', 'Prayer altar'], about: ['怪兽在祭坛上祈愿，带来丰厚的产出。', '怪獸在祭壇上祈願，帶來豐厚的產出。', 'Monsters pray on the altar for rich yields.'], yields: ['阳光、钻石', '陽光、鑽石', 'Sunshine, diamonds'] },
  { id: 18, level: 36, icon: 'relic', building: 18, name: ['圣物', '聖物', 'Sacred relics'], about: ['古老的圣物，在战斗中释放力量。', '古老的聖物，在戰鬥中釋放力量。', 'Ancient relics that unleash their power in battle.'] },
  { id: 19, level: 5, icon: 'auto', way: jump.stages, name: ['自动战斗', '自動戰鬥', 'Auto battle'], about: ['怪兽会自己释放星技能。', '怪獸會自己釋放星技能。', 'Your monsters cast their star skills by themselves.'] },
  { id: 20, level: 7, icon: 'speed', way: jump.stages, name: ['战斗加速', '戰鬥加速', 'Battle speed'], about: ['让战斗进行得更快。', '讓戰鬥進行得更快。', 'Battles run faster.'] },
  { id: 21, level: 22, icon: 'boss', way: jump.worldBoss, name: ['世界首领', '世界首領', 'World boss'], about: ['和所有玩家一起讨伐巨大的首领。', '和所有玩家一起討伐巨大的首領。', 'Fight a giant boss together with everybody.'], yields: ['钻石、技能书', '鑽石、技能書', 'Diamonds, skill books'] },
  { id: 23, level: 7, icon: 'war', way: jump.warMap, name: ['兵团战场', '兵團戰場', 'Legion war map'], about: ['派出队伍采集资源，占领战场。', '派出隊伍採集資源，佔領戰場。', 'Send teams to gather and to conquer.'], yields: ['联盟币、资源', '聯盟幣、資源', 'Alliance coins, resources'] },
  { id: 27, level: 1, icon: 'totem', way: jump.bag, name: ['图腾', '圖騰', 'Totems'], about: ['为怪兽佩戴图腾，激活套装效果。', '為怪獸佩戴圖騰，啟用套裝效果。', 'Give your monsters totems and wake their set bonuses.'] },
  { id: 28, level: 28, icon: 'evolution', way: jump.monsters, name: ['怪兽进化', '怪獸進化', 'Evolution'], about: ['点亮基因，让怪兽进化成新的形态。', '點亮基因，讓怪獸進化成新的形態。', 'Light up its genes and a monster takes a new form.'] },
  { id: 29, level: 1, icon: 'skills', way: jump.monsters, name: ['技能升级', '技能升級', 'Skill books'], about: ['用技能书提升怪兽的技能。', '用技能書提升怪獸的技能。', 'Skill books raise the skills of your monsters.'] },
  { id: 30, level: 13, icon: 'ranking', name: ['排行榜', '排行榜', 'Rankings'], about: ['看看谁是最强的冒险者。', '看看誰是最強的冒險者。', 'See who is the strongest adventurer.'] },
  { id: nothingLeft, level: 999, icon: 'soon', name: ['敬请期待', '敬請期待', 'More to come'], about: ['更多精彩内容正在准备中。', '更多精彩內容正在準備中。', 'We are working on more.'] },
];

/**
 * Takes all fields of a feature but way, which does not enter the rows and can be read only from
 * the exported list.
 */
export function MainOpenData(text: WriteText): Rows<'MainOpenData'> {
  // The rows depend on the ids being unique, as each is stored under its own.
  return keyed(
    'rowid',
    features.map(({ id, level, icon, building = 0, name, about, yields }): FeatureRow => {
      // Level 0 is a mark and not a level that a player reaches, so it is tested on its own before
      // the row is built.
      const repaired = level === 0;
      // The trial tower, id 9 and level 4, gets lva 1, guaideid 16, tasklist "[9]" and both lock
      // flags 0. The training camp, id 4 and level 0, gets lva 0, guaideid 4, tasklist "[4]" and
      // both lock flags 1. Features of level 1 have neither lva nor lock flags, being open from
      // the start. The closing entry must be excluded from lva by its id, since its level of 999
      // would pass the test. Each real feature grants the same 20 of item 10001, and one without
      // yields still gets a text, made from an empty string.
      return {
        rowid: id,
        openlev: level,
        lva: level > 1 && id !== nothingLeft ? 1 : 0,
        nameid: text(...name),
        desid: text(...about),
        makeid: yields ? text(...yields) : text(''),
        icon,
        pic: icon,
        guaideid: building,
        mapid: 0,
        locktool: repaired ? 1 : 0,
        islock: repaired ? 1 : 0,
        tasklist: id === nothingLeft ? '' : JSON.stringify([id]),
        getgoods: id === nothingLeft ? '' : goodsText({ 10001: 20 }),
      };
    }),
  );
}
