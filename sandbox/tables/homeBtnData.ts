import { Feature } from '../../src/home/menu/features';
import { keyed, type Rows, type Words, type WriteText } from './write';

/** Where a button stands, as `kinds` numbers it. */
const place = { drawer: 1, right: 2, lowerRight: 3, bottomBar: 4, left: 5, own: 6 } as const;

/** Where it shows: everywhere, only in the town, only on the war map. */
const shown = { everywhere: 1, inTown: 2, onWarMap: 3 } as const;

interface Button {
  at: keyof typeof place;
  /** What it opens. */
  opens: keyof typeof Feature;
  /** The player level from which it is there. */
  level: number;
  picture: string;
  name: Words;
  where?: keyof typeof shown;
}

/** From first to last: in its place, each button comes after those above it. */
// biome-ignore format: one button a line reads like a table
const buttons: Button[] = [
  { at: 'own', opens: 'adventure', level: 1, picture: 'adventure', name: ['冒险', '冒險', 'Adventure'] },
  { at: 'own', opens: 'mail', level: 1, picture: 'mail', name: ['邮件', '郵件', 'Mail'], where: 'inTown' },
  { at: 'own', opens: 'warMap', level: 7, picture: 'war', name: ['兵团战场', '兵團戰場', 'War map'], where: 'inTown' },
  { at: 'own', opens: 'home', level: 1, picture: 'home', name: ['家园', '家園', 'Tribe'], where: 'onWarMap' },

  { at: 'bottomBar', opens: 'bag', level: 1, picture: 'bag', name: ['背包', '背包', 'Bag'], where: 'inTown' },
  { at: 'bottomBar', opens: 'monsters', level: 1, picture: 'monsters', name: ['怪兽', '怪獸', 'Monsters'], where: 'inTown' },
  { at: 'bottomBar', opens: 'defence', level: 2, picture: 'formation', name: ['防守', '防守', 'Defence'], where: 'inTown' },
  { at: 'bottomBar', opens: 'achievements', level: 2, picture: 'achievements', name: ['成就', '成就', 'Feats'], where: 'inTown' },
  { at: 'bottomBar', opens: 'encyclopedia', level: 3, picture: 'encyclopedia', name: ['图鉴', '圖鑑', 'Guide'], where: 'inTown' },
  { at: 'bottomBar', opens: 'friends', level: 6, picture: 'friends', name: ['好友', '好友', 'Friends'], where: 'inTown' },
  { at: 'bottomBar', opens: 'legion', level: 7, picture: 'legion', name: ['兵团', '兵團', 'Legion'], where: 'inTown' },
  { at: 'bottomBar', opens: 'more', level: 1, picture: 'more', name: ['更多', '更多', 'More'], where: 'inTown' },

  { at: 'right', opens: 'firstRecharge', level: 1, picture: 'firstRecharge', name: ['首充', '首儲', 'First gift'], where: 'inTown' },
  { at: 'right', opens: 'event', level: 5, picture: 'event', name: ['限时活动', '限時活動', 'Limited'], where: 'inTown' },
  { at: 'right', opens: 'dates', level: 8, picture: 'date', name: ['约会', '約會', 'Dates'], where: 'inTown' },
  { at: 'lowerRight', opens: 'rankings', level: 13, picture: 'ranking', name: ['排行榜', '排行榜', 'Ranking'] },
  { at: 'left', opens: 'chat', level: 1, picture: 'chat', name: ['聊天', '聊天', 'Chat'] },

  { at: 'drawer', opens: 'missions', level: 1, picture: 'missions', name: ['任务', '任務', 'Missions'] },
  { at: 'drawer', opens: 'signIn', level: 1, picture: 'signIn', name: ['签到', '簽到', 'Sign in'] },
  { at: 'drawer', opens: 'welfare', level: 2, picture: 'welfare', name: ['福利', '福利', 'Welfare'] },
  { at: 'drawer', opens: 'activities', level: 3, picture: 'activities', name: ['活动', '活動', 'Events'] },
  { at: 'drawer', opens: 'topUp', level: 6, picture: 'topUp', name: ['每日充值', '每日儲值', 'Top-up'] },
  { at: 'drawer', opens: 'littlePacks', level: 6, picture: 'littlePacks', name: ['小额礼包', '小額禮包', 'Packs'] },
  { at: 'drawer', opens: 'bargains', level: 6, picture: 'bargains', name: ['限定礼包', '限定禮包', 'Bargains'] },
  { at: 'drawer', opens: 'funds', level: 5, picture: 'fund', name: ['基金', '基金', 'Funds'] },
];

export function homeBtnData(text: WriteText): Rows<'homeBtnData'> {
  return keyed(
    'rowid',
    buttons.map(({ at, opens, level, picture, name, where = 'everywhere' }, index) => ({
      rowid: index + 1,
      position: index + 1,
      showlev: level,
      visibleState: shown[where],
      kinds: place[at],
      gotoScene: Feature[opens],
      DesId: text(...name),
      pic: picture,
    })),
  );
}
