/*
 * Holds the constants as typed values and writes each one as the text of its `EnvValue`. Small
 * helpers number slots and prices by their place in a list, and the fund texts take their prices,
 * diamonds and days from the fund modules, so a change there reaches all languages at once.
 * `ConstantData` passes each entry through `written`, which is also where the fund texts are
 * handed to `text`.
 */
import type {
  BuffConfig,
  ConstantName,
  GoodsText,
  PurchasePrice,
  SlotLevel,
  StarEnergy,
} from '../../src/core/tables/rows';
import { buff, ownedBy } from './buffs';
import { growthFund } from './growthFundData';
import { monsterFund } from './monsterFundData';
import { type Rows, range, type Words, type WriteText } from './write';

type Entry = SlotLevel | StarEnergy | PurchasePrice | GoodsText | BuffConfig | string | number;
/**
 * `written` tells these apart at run time: a plain string, an object with `lines`, and the rest,
 * which becomes JSON as it stands.
 */
type Value = string | number | readonly Entry[] | Lines;

/** Texts in all languages, which the constant names by their ids. */
interface Lines {
  lines: readonly Words[];
}

/** Seconds. Captives can work for all of them. */
export const captivity = 8 * 3600;

/**
 * The `Record` over `ConstantName` makes the compiler ask for each name, so a constant can be
 * neither left out nor misspelt.
 */
const constants: Record<ConstantName, Value> = {
  xingjiduiyingnengliang: [10, 20, 40, 80, 160].map((energy, index) => ({ Star: index + 1, energy })),
  Guaishouzhenwei: slots(3, [1, 6, 12]),
  EvolutionExp_Slim: 200,
  EvolutionExp_N: 20,
  EvolutionExp_R: 50,
  EvolutionExp_SR: 150,
  EvolutionExp_SSR: 500,
  GrayOblationExp: 100,
  BlueOblationExp: 500,
  PurpleOblationExp: 2000,
  OrangeOblationExp: 8000,

  Nengliangshangxian: 20,
  shilaimunengliangshangxian: 30,
  Nenglianghuifu: 1,
  zhiliaoleixing: 70,
  guaishoujinengshifang: [3, 2, 1],
  mianshangbuff: ownedBy(0, [buff('damageCut', 600, 0)]),
  Yingyirange: 6,
  jinchangjiansu: 0.4,
  PushSpeed: 0.02,
  Addhpeffect: 'buff_heal',

  Meirigoumaitilixiaohao: prices(range(0, 20).map((bought) => 60 + 20 * bought)),
  Meirigoumaixingdonglixiaohao: prices([30, 30, 60, 60, 100, 150]),
  Daofengshangmorengoumaicishuxiaohao: prices([20, 40, 60, 80, 100]),
  goumaixingdongli: 30,
  TicketExchangeDiamonds: 1,
  DailyVIPExpGet: [10, 20, 30, 40, 50, 60, 80],
  Chengzhangjijinwenben: {
    lines: [
      [
        `￥${growthFund.price}购买一次，冒险者升级就能领取`,
        `￥${growthFund.price}購買一次，冒險者升級就能領取`,
        `￥${growthFund.price}, paid once: gifts as you rise in level`,
      ],
      [
        `共返还${growthFund.diamonds}钻石，越早购买越划算`,
        `共返還${growthFund.diamonds}鑽石，越早購買越划算`,
        `${growthFund.diamonds} diamonds in all, and more for early buyers`,
      ],
    ],
  },
  Guaisoujijinwenben: {
    lines: [
      [
        `￥${monsterFund.price}购买一次，每天登录领取怪兽和材料`,
        `￥${monsterFund.price}購買一次，每天登入領取怪獸和材料`,
        `￥${monsterFund.price}, paid once: monsters and what they need`,
      ],
      [
        `累计登录${monsterFund.days}天即可全部领取`,
        `累計登入${monsterFund.days}天即可全部領取`,
        `All of it is yours after ${monsterFund.days} days of play`,
      ],
    ],
  },

  kejifazhan: 2,
  kejighuaishou: 12,
  kejizhengcheng: 16,

  shenmikongjianchongzhicishu: 3,
  yangguangshangxian: 3000,
  'TowerMopUp.Time': 60,

  Fulushijian: captivity,
  Gongzuocaowei: slots(1, [1, 15, 30]),
  Mucaishujin: ransom(10014, 500, 2000, 8000),
  Yangguangshujin: ransom(10004, 1000, 5000, 20000),
  Shicaishujin: ransom(10015, 500, 2000, 8000),
  'UserFriend.MaxCount': 50,
  FlowerSendTime: 10,
  FlowerCoinNum9: 9,
  FlowerCoinNum99: 99,
  FlowerCoinNum999: 999,

  Qizhixiugai: 200,
  'Group.NameCost': 300,
  'Group.CreatCost': 500,
  Zhudiduiwushuliang: slots(1, [1, 25, 40]),
  caijixiaolvdizeng: 200,
  Juanxiancishu: 20,
  Jishajiangli: [
    { Id: 10001, Count: 100 },
    { Id: 10018, Count: 300 },
    { Id: 20103, Count: 2 },
  ],
  Zhongjiejiangli: [
    { Id: 10001, Count: 50 },
    { Id: 10018, Count: 100 },
  ],
};

export function ConstantData(text: WriteText): Rows<'ConstantData'> {
  const written = (value: Value): string => {
    // Strings go out unchanged, because JSON would put quotes around `buff_heal`. The number 200
    // becomes the text 200.
    if (typeof value === 'string') return value;
    // Arrays are objects too, but they have no `lines` and so become plain JSON. A value with
    // `lines` becomes an array of what `text` returns, one entry a line.
    const isTold = typeof value === 'object' && 'lines' in value;
    return JSON.stringify(isTold ? value.lines.map((words) => text(...words)) : value);
  };
  return Object.fromEntries(
    Object.entries(constants).map(([name, value]) => [name, { EnvValue: written(value) }]),
  );
}

/** Slots from the `first` on, each opened by a player level. */
function slots(first: number, levels: number[]): SlotLevel[] {
  // For example, slots(3, [1, 6, 12]) gives slots 3, 4 and 5, opened at levels 1, 6 and 12.
  return levels.map((Level, index) => ({ Id: first + index, Level }));
}

function prices(diamonds: number[]): PurchasePrice[] {
  // `frequency` counts purchases from 1: with [30, 30, 60, 60, 100, 150] the third one costs 60.
  return diamonds.map((consume, index) => ({ frequency: index + 1, consume }));
}

function ransom(Id: number, ...counts: number[]): GoodsText[] {
  // The entries share one `Id` and differ only in amount, so their order has to be kept: 500,
  // 2000, 8000.
  return counts.map((Count) => ({ Id, Count }));
}
