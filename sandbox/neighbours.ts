import type { Words } from '../src/texts/section';

/**
 * What can be expected of a neighbour. The merry talk to everybody, the kind help and give, the shy speak when they are
 * spoken to, the proud look for somebody to beat, and the fierce attack.
 */
export type Mood = 'merry' | 'kind' | 'shy' | 'proud' | 'fierce';

/** A legion as it stands before anybody plays. From then on `features/memberships.ts` keeps it. */
export interface FirstLegion extends LegionWords {
  /** What it takes to join, and whether its leaders look at everybody first. */
  terms: { level: number; power: number; isChecked: boolean };
  /** Its neighbours. The first one leads. */
  members: readonly number[];
}

interface LegionWords {
  name: Words;
  /** Stands before the names of its members. */
  short: Words;
  /** For everybody, and for members. */
  declaration: Words;
  notice: Words;
}

/** A tribe that nobody plays. */
export interface Neighbour {
  /** Below those of players. */
  id: number;
  name: Words;
  /** A picture of the folder "enemyWIXINhead/". */
  head: number;
  mood: Mood;
  /** The monster that leads the team. */
  favourite: number;
  /** He has not been seen for a long time. */
  isGone: boolean;
}

type Member = [zh: string, zhTw: string, en: string, head: number, mood: Mood, favourite: number];

/** The legions of the land. The first member leads; one of them has gone. */
// biome-ignore format: one neighbour a line reads like a table
const land: readonly (LegionWords & { terms: FirstLegion['terms']; members: readonly Member[] })[] = [
  { name: ['山谷兄弟会', '山谷兄弟會', 'Valley Brothers'], short: ['山谷', '山谷', 'Vale'],
    terms: { level: 7, power: 0, isChecked: false },
    declaration: ['谁来都有一碗热汤，先到先坐。', '誰來都有一碗熱湯，先到先坐。', 'Hot soup for everybody. Sit down where you like.'],
    notice: ['捐献之前先吃饭，吃饭之前先洗手。', '捐獻之前先吃飯，吃飯之前先洗手。', 'Eat before you donate, and wash before you eat.'],
    members: [
    ['石拳酋长', '石拳酋長', 'Chief Stone', 7, 'fierce', 10036],
    ['月牙姑娘', '月牙姑娘', 'Moon Girl', 2, 'kind', 10042],
    ['老陶匠', '老陶匠', 'Old Potter', 9, 'shy', 10012],
    ['小麦穗', '小麥穗', 'Little Wheat', 1, 'merry', 10006],
    ['牛铃叮当', '牛鈴叮噹', 'Cowbell', 15, 'merry', 10039],
    ['磨坊大叔', '磨坊大叔', 'Uncle Mill', 3, 'kind', 10037],
    ['溪边洗脚', '溪邊洗腳', 'Brook Toes', 8, 'shy', 10019],
    ['风筝断线', '風箏斷線', 'Lost Kite', 13, 'proud', 10025],
  ] },
  { name: ['风暴骑士团', '風暴騎士團', 'Storm Riders'], short: ['风暴', '風暴', 'Gale'],
    terms: { level: 12, power: 10000, isChecked: true },
    declaration: ['我们骑着闪电来，请系好帽子。', '我們騎著閃電來，請繫好帽子。', 'We ride on lightning. Hold on to your hat.'],
    notice: ['每天捐献一次，风暴才会刮得动。', '每天捐獻一次，風暴才會吹得動。', 'Donate once a day, or the storm runs out of wind.'],
    members: [
    ['雷霆将军', '雷霆將軍', 'Gen. Thunder', 5, 'proud', 10041],
    ['闪电跑腿', '閃電跑腿', 'Bolt Runner', 13, 'merry', 10016],
    ['独眼船长', '獨眼船長', 'One-Eye', 7, 'fierce', 10038],
    ['云上打盹', '雲上打盹', 'Cloud Nap', 12, 'shy', 10013],
    ['铁蹄阿力', '鐵蹄阿力', 'Iron Hoof', 3, 'fierce', 10040],
    ['乌鸦夫人', '烏鴉夫人', 'Lady Crow', 10, 'proud', 10044],
    ['雨伞骑士', '雨傘騎士', 'Sir Umbrella', 15, 'kind', 10021],
    ['旋风小妹', '旋風小妹', 'Miss Twister', 4, 'merry', 10008],
  ] },
  { name: ['星空旅人', '星空旅人', 'Star Wanderers'], short: ['星空', '星空', 'Star'],
    terms: { level: 1, power: 0, isChecked: false },
    declaration: ['迷路的人都走到这里来了。', '迷路的人都走到這裡來了。', 'Whoever loses his way ends up here.'],
    notice: ['团长去追一颗流星，还没有回来。', '團長去追一顆流星，還沒有回來。', 'Our leader went after a shooting star and is not back yet.'],
    members: [
    ['望星奶奶', '望星奶奶', 'Granny Star', 10, 'kind', 10010],
    ['流星许愿', '流星許願', 'Wishmaker', 6, 'kind', 10031],
    ['迷路导航', '迷路導航', 'Lost Again', 3, 'merry', 10032],
    ['数羊冠军', '數羊冠軍', 'Sheep Champ', 9, 'shy', 10051],
    ['北斗勺子', '北斗勺子', 'Big Dipper', 7, 'proud', 10024],
    ['夜灯婆婆', '夜燈婆婆', 'Nightlight', 12, 'kind', 10030],
    ['彗星尾巴', '彗星尾巴', 'Comet Tail', 14, 'merry', 10014],
    ['外星邻居', '外星鄰居', 'Not Alien', 11, 'shy', 10035],
  ] },
  { name: ['石头汤俱乐部', '石頭湯俱樂部', 'Stone Soup Club'], short: ['石汤', '石湯', 'Soup'],
    terms: { level: 1, power: 0, isChecked: true },
    declaration: ['带一块石头来，其余的我们有。', '帶一塊石頭來，其餘的我們有。', 'Bring a stone. We have all the rest.'],
    notice: ['谁吃了最后一块饼？请自己来说。', '誰吃了最後一塊餅？請自己來說。', 'Who ate the last cookie? Please come forward.'],
    members: [
    ['大勺阿福', '大勺阿福', 'Big Ladle', 7, 'merry', 10026],
    ['加点盐', '加點鹽', 'More Salt', 4, 'merry', 10003],
    ['偷吃不擦嘴', '偷吃不擦嘴', 'Crumb Beard', 3, 'fierce', 10018],
    ['南瓜公主', '南瓜公主', 'Miss Pumpkin', 6, 'kind', 10030],
    ['辣椒先生', '辣椒先生', 'Mr. Chili', 15, 'proud', 10017],
    ['泡菜坛子', '泡菜甕', 'Pickle Jar', 10, 'shy', 10020],
    ['烤鱼不翻面', '烤魚不翻面', 'Half-Baked', 9, 'shy', 10023],
    ['最后一块饼', '最後一塊餅', 'Last Cookie', 8, 'kind', 10007],
  ] },
  { name: ['暗月商会', '暗月商會', 'Darkmoon Traders'], short: ['暗月', '暗月', 'Moon'],
    terms: { level: 16, power: 16000, isChecked: true },
    declaration: ['友情无价，其他都有价。', '友情無價，其他都有價。', 'Friendship has no price. All else has.'],
    notice: ['账本放在月光下，人人可以看。', '帳本放在月光下，人人可以看。', 'The books lie in the moonlight for all to read.'],
    members: [
    ['影子掌柜', '影子掌櫃', 'Shadow Boss', 11, 'fierce', 10022],
    ['半价女巫', '半價女巫', 'Half Price', 12, 'proud', 10028],
    ['金牙老六', '金牙老六', 'Gold Tooth', 7, 'fierce', 10005],
    ['不还价', '不還價', 'No Discount', 5, 'proud', 10049],
    ['夜市阿姨', '夜市阿姨', 'Auntie Night', 4, 'kind', 10033],
    ['假胡子', '假鬍子', 'Fake Beard', 16, 'merry', 10029],
    ['蒙面邮差', '蒙面郵差', 'Masked Post', 11, 'shy', 10043],
    ['算盘珠子', '算盤珠子', 'Abacus Bead', 9, 'shy', 10002],
  ] },
  { name: ['巨龙之牙', '巨龍之牙', 'Dragonfangs'], short: ['龙牙', '龍牙', 'Fang'],
    terms: { level: 25, power: 30000, isChecked: true },
    declaration: ['龙只尊敬站着的人。', '龍只尊敬站著的人。', 'Dragons respect those who stand.'],
    notice: ['训练完请给龙刷牙。', '訓練完請給龍刷牙。', 'Brush your dragon after training, teeth first.'],
    members: [
    ['屠龙不成', '屠龍不成', 'Almost Hero', 5, 'proud', 10027],
    ['火山口烤肉', '火山口烤肉', 'Lava Grill', 15, 'merry', 10017],
    ['獠牙女王', '獠牙女王', 'Fang Queen', 6, 'fierce', 10043],
    ['龙蛋保姆', '龍蛋保姆', 'Egg Sitter', 8, 'kind', 10001],
    ['喷火学徒', '噴火學徒', 'Hot Breath', 13, 'fierce', 10014],
    ['鳞片收藏家', '鱗片收藏家', 'Scale Fan', 14, 'proud', 10021],
    ['黑曜石', '黑曜石', 'Obsidian', 11, 'fierce', 10011],
    ['睡在财宝上', '睡在財寶上', 'Gold Snorer', 16, 'shy', 10004],
  ] },
];

/** Who goes his own way. */
// biome-ignore format: as above
const loners: readonly Member[] = [
  ['流浪吉他', '流浪吉他', 'Stray Guitar', 3, 'merry', 10008],
  ['蘑菇博士', '蘑菇博士', 'Dr. Mushroom', 9, 'kind', 10012],
  ['冰原来信', '冰原來信', 'Ice Letter', 14, 'shy', 10023],
  ['椰子侦探', '椰子偵探', 'Det. Coconut', 15, 'merry', 10002],
  ['沙漠之花', '沙漠之花', 'Desert Rose', 4, 'kind', 10015],
  ['独行刀客', '獨行刀客', 'Lone Blade', 11, 'fierce', 10022],
  ['鼓手小鹿', '鼓手小鹿', 'Drum Fawn', 2, 'merry', 10039],
  ['迟到大王', '遲到大王', 'Always Late', 1, 'shy', 10021],
  ['悬崖茶馆', '懸崖茶館', 'Cliff Tea', 10, 'kind', 10009],
  ['无敌小学徒', '無敵小學徒', 'Invincible', 1, 'proud', 10042],
  ['海螺收音机', '海螺收音機', 'Conch Radio', 8, 'merry', 10003],
  ['退休勇者', '退休勇者', 'Retired Hero', 16, 'proud', 10041],
];

const goneLeader = 17;

const everybody = [...land.flatMap(({ members }) => members), ...loners];

export const neighbours: readonly Neighbour[] = everybody.map(
  ([zh, zhTw, en, head, mood, favourite], index) => {
    const id = index + 1;
    return { id, name: [zh, zhTw, en], head, mood, favourite, isGone: id === goneLeader };
  },
);

export const firstLegions: readonly FirstLegion[] = land.map((legion) => ({
  ...legion,
  members: legion.members.map((member) => everybody.indexOf(member) + 1),
}));
