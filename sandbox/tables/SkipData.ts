import { stageId } from '../../src/adventure/stages/places';
import type { JumpRow } from '../../src/core/tables/rows';
import { chapters } from './stage-chapters';
import { keyed, type Rows, type Words, type WriteText } from './write';

/** The jumps that buttons, tasks and items name. */
export const jump = {
  adventure: 10001,
  draw: 10002,
  tower: 10003,
  monsters: 10004,
  bag: 10005,
  friends: 10006,
  altar: 10009,
  radar: 10010,
  camp: 10011,
  arena: 10012,
  prison: 10013,
  campBuilding: 10015,
  mainCity: 10019,
  legion: 10024,
  goodsShop: 10031,
  friendShop: 10032,
  legionShop: 10033,
  bladeShop: 10034,
  /** The panel of a research names this row itself. */
  research: 10035,
  ticketShop: 10036,
  diamondShop: 10055,
  missions: 10040,
  activities: 10041,
  worldBoss: 10042,
  stages: 10043,
  sunflower: 10044,
  lumberYard: 10045,
  quarry: 10046,
  warMap: 10047,
  techCentre: 10048,
  signIn: 10051,
} as const;

/** Jumps to stages of the stage map have this and the number of the stage. */
export const stageJumps = 200000;

export function jumpToStage(chapter: number, place: number): number {
  return stageJumps + stageId(chapter, place);
}

/** The drawings on the "go" buttons, by the names that rows give them. */
export const wayDrawings = {
  adventure: 'game-die',
  altar: 'diya-lamp',
  arena: 'crossed-swords',
  bag: 'backpack',
  boss: 'volcano',
  camp: 'camping',
  draw: 'hatching-chick',
  friends: 'handshake',
  gift: 'wrapped-gift',
  home: 'hut',
  legion: 'crossed-flags',
  missions: 'scroll',
  monsters: 'paw-prints',
  prison: 'chains',
  radar: 'satellite-antenna',
  research: 'alembic',
  shop: 'shopping-bags',
  stages: 'world-map',
  tower: 'tokyo-tower',
} as const;

type Jump = [id: number, jmId: number, picture: keyof typeof wayDrawings, caption: Words];

const jumps: Jump[] = [
  [jump.adventure, 1, 'adventure', ['时空冒险', '時空冒險', 'Adventure boards']],
  [jump.draw, 2, 'draw', ['怪兽孵化', '怪獸孵化', 'Monster hatchery']],
  [jump.tower, 3, 'tower', ['试炼塔', '試煉塔', 'Trial tower']],
  [jump.monsters, 4, 'monsters', ['我的怪兽', '我的怪獸', 'My monsters']],
  [jump.bag, 5, 'bag', ['背包', '背包', 'Bag']],
  [jump.friends, 6, 'friends', ['好友', '好友', 'Friends']],
  [jump.altar, 9, 'altar', ['祈愿祭坛', '祈願祭壇', 'Prayer altar']],
  [jump.radar, 10, 'radar', ['雷达搜捕', '雷達搜捕', 'Capture radar']],
  [jump.camp, 11, 'camp', ['怪兽训练', '怪獸訓練', 'Monster training']],
  [jump.arena, 12, 'arena', ['竞技场', '競技場', 'Arena']],
  [jump.prison, 13, 'prison', ['地牢', '地牢', 'Dungeon']],
  [jump.campBuilding, 15, 'camp', ['训练营', '訓練營', 'Training camp']],
  [jump.mainCity, 19, 'home', ['主城', '主城', 'Main city']],
  [jump.legion, 24, 'legion', ['兵团', '兵團', 'Legion']],
  [jump.goodsShop, 31, 'shop', ['杂货商店', '雜貨商店', 'General store']],
  [jump.friendShop, 32, 'shop', ['友情商店', '友情商店', 'Friendship store']],
  [jump.legionShop, 33, 'shop', ['兵团商店', '兵團商店', 'Legion store']],
  [jump.bladeShop, 34, 'shop', ['刀锋商店', '刀鋒商店', 'Blade store']],
  [jump.research, 49, 'research', ['科研中心', '科研中心', 'Research centre']],
  [jump.ticketShop, 36, 'shop', ['点券商店', '點券商店', 'Coupon store']],
  [jump.diamondShop, 35, 'shop', ['精英商城', '精英商城', 'Elite mall']],
  [jump.missions, 40, 'missions', ['每日任务', '每日任務', 'Daily missions']],
  [jump.activities, 41, 'gift', ['活动中心', '活動中心', 'Event centre']],
  [jump.worldBoss, 42, 'boss', ['世界首领', '世界首領', 'World boss']],
  [jump.stages, 43, 'stages', ['主线关卡', '主線關卡', 'Stage map']],
  [jump.sunflower, 44, 'home', ['向日葵', '向日葵', 'Sunflower']],
  [jump.lumberYard, 45, 'home', ['伐木场', '伐木場', 'Lumber yard']],
  [jump.quarry, 46, 'home', ['采石场', '採石場', 'Quarry']],
  [jump.warMap, 47, 'legion', ['兵团战场', '兵團戰場', 'Legion war map']],
  [jump.techCentre, 48, 'research', ['科技研究', '科技研究', 'City research']],
  [jump.signIn, 51, 'gift', ['每日签到', '每日簽到', 'Daily sign-in']],
];

export function SkipData(text: WriteText): Rows<'SkipData'> {
  const rows: JumpRow[] = jumps.map(([id, jmId, spname, caption]) => ({
    id,
    jmId,
    desid: text(...caption),
    spname,
  }));
  for (const [index, { stages }] of chapters.entries()) {
    for (const place of stages.keys()) {
      const [chapter, stage] = [index + 1, place + 1];
      rows.push({
        id: jumpToStage(chapter, stage),
        jmId: 43,
        desid: text(`关卡${chapter}-${stage}`, `關卡${chapter}-${stage}`, `Stage ${chapter}-${stage}`),
        spname: 'stages',
      });
    }
  }
  return keyed('id', rows);
}
