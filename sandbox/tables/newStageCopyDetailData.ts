import type { StageRow } from '../../src/core/tables/rows';
import { keyed, type Rows } from './write';

export interface Chapter {
  name: string;
  /** The names of its nine stages; every third is a boss stage. */
  stages: readonly string[];
  /** The monsters that guard the boss stages, and whose fragments are found there. */
  bosses: readonly [number, number, number];
}

/** The chapters of the stage map. Their names are shown as they stand here, whatever the language. */
export const chapters: readonly Chapter[] = [
  {
    name: '晨曦草原',
    stages: [
      '部落村口',
      '野花小径',
      '泥坑之战',
      '风车山坡',
      '麦浪深处',
      '骨棒守卫',
      '牧童营地',
      '清泉石桥',
      '战鼓隆隆',
    ],
    bosses: [10036, 10037, 10039],
  },
  {
    name: '低语森林',
    stages: [
      '林间入口',
      '落叶空地',
      '坚果大盗',
      '巨树之根',
      '萤火虫湾',
      '飞刺突袭',
      '猎人小屋',
      '古树回廊',
      '石拳之王',
    ],
    bosses: [10042, 10006, 10001],
  },
  {
    name: '蘑菇沼泽',
    stages: [
      '湿软滩涂',
      '浮萍木筏',
      '毒伞之环',
      '枯木渡口',
      '泡泡泥潭',
      '弹弓伏击',
      '雾中灯火',
      '沼泽祭台',
      '惑心之影',
    ],
    bosses: [10012, 10002, 10035],
  },
  {
    name: '回声峡谷',
    stages: [
      '谷口吊桥',
      '碎石滑坡',
      '石像之怒',
      '回音石壁',
      '悬崖栈道',
      '冲牙猛进',
      '鹰巢险道',
      '一线天光',
      '狂角咆哮',
    ],
    bosses: [10049, 10040, 10005],
  },
  {
    name: '落日海滩',
    stages: [
      '金色沙滩',
      '贝壳浅湾',
      '巨钳来袭',
      '搁浅旧船',
      '椰林营地',
      '回旋之风',
      '潮汐洞口',
      '珊瑚礁群',
      '仙人掌炮台',
    ],
    bosses: [10038, 10008, 10020],
  },
  {
    name: '迷雾雨林',
    stages: [
      '藤蔓之门',
      '雨滴平台',
      '竹棍高手',
      '巨叶迷宫',
      '瀑布水帘',
      '夜枭之眼',
      '树冠吊桥',
      '兽骨图腾',
      '向阳花田',
    ],
    bosses: [10007, 10013, 10015],
  },
  {
    name: '风蚀荒漠',
    stages: [
      '黄沙边境',
      '风干绿洲',
      '夜翼蝠群',
      '流沙陷阱',
      '蝎尾岩柱',
      '雷吼雄狮',
      '沙暴营地',
      '商队遗骸',
      '暴牙现身',
    ],
    bosses: [10044, 10041, 10043],
  },
  {
    name: '古老遗迹',
    stages: [
      '断柱广场',
      '石阶长廊',
      '爆弹浣熊',
      '封印石门',
      '壁画密室',
      '影中长舌',
      '机关甬道',
      '沉默祭坛',
      '嬉闹幽灵',
    ],
    bosses: [10018, 10019, 10033],
  },
  {
    name: '水晶洞窟',
    stages: [
      '微光入口',
      '钟乳石林',
      '织毒蛛网',
      '地下暗河',
      '水晶矿脉',
      '雷光水母',
      '回声石室',
      '晶簇王座',
      '磐甲不动',
    ],
    bosses: [10029, 10016, 10021],
  },
  {
    name: '霜语雪原',
    stages: [
      '初雪山口',
      '冰封湖面',
      '雪球大战',
      '白桦林带',
      '暴风雪夜',
      '月兔药庐',
      '冰裂深谷',
      '极光祭台',
      '撼地猛犸',
    ],
    bosses: [10051, 10009, 10011],
  },
  {
    name: '雷鸣高地',
    stages: [
      '乌云山脚',
      '避雷木桩',
      '逐风狼群',
      '雷击枯原',
      '高地风车',
      '弹跳仓鼠',
      '闪电瞭望',
      '云海断崖',
      '疾风虎啸',
    ],
    bosses: [10032, 10025, 10004],
  },
  {
    name: '熔火山脉',
    stages: [
      '焦土小路',
      '温泉石台',
      '幻火狐踪',
      '黑曜石林',
      '熔岩浅滩',
      '墨弹齐射',
      '火山灰谷',
      '炽热铁桥',
      '焰息幼龙',
    ],
    bosses: [10014, 10003, 10017],
  },
  {
    name: '月影幽谷',
    stages: [
      '月下石门',
      '银叶林地',
      '星角之舞',
      '幽光花海',
      '倒影之湖',
      '夜枭长鸣',
      '无声墓园',
      '残月祭坛',
      '织网女王',
    ],
    bosses: [10010, 10013, 10029],
  },
  {
    name: '天空浮岛',
    stages: [
      '浮石阶梯',
      '云端草坪',
      '翼蝠王座',
      '彩虹吊桥',
      '风之祭坛',
      '雷海水母',
      '悬空花园',
      '星辰瞭望',
      '天角降临',
    ],
    bosses: [10044, 10016, 10010],
  },
  {
    name: '远古龙巢',
    stages: [
      '巨骨之门',
      '龙鳞石阶',
      '龙牙先锋',
      '沉睡蛋室',
      '龙息回廊',
      '磐甲守护',
      '黄金宝库',
      '龙王前厅',
      '远古龙王',
    ],
    bosses: [10043, 10021, 10017],
  },
];

export function stageId(chapter: number, place: number): number {
  return 1000 + 10 * chapter + place;
}

/** Each boss stage has an elite side. */
export function eliteStageId(chapter: number, place: number): number {
  return 20000 + 10 * chapter + place;
}

export function newStageCopyDetailData(): Rows<'newStageCopyDetailData'> {
  return keyed(
    'Id',
    chapters.flatMap(({ stages, bosses }, index) => {
      const chapter = index + 1;
      const normal = stages.map((name, at) => stage(chapter, at + 1, name, bosses[(at + 1) / 3 - 1]));
      const elite = bosses.map((boss, at) => eliteStage(chapter, at + 1, stages[3 * at + 2]!, boss));
      return [...normal, ...elite];
    }),
  );
}

function stage(chapter: number, place: number, name: string, boss: number | undefined): StageRow {
  const id = stageId(chapter, place);
  return {
    Id: id,
    CapId: chapter,
    Type: boss ? 2 : 1,
    Name: name,
    FightCount: '',
    CostSp: boss ? 8 : 6,
    wp: rewards(10003, 10004, boss ? 800000 + boss : 20101),
    zrId: id,
  };
}

function eliteStage(chapter: number, place: number, name: string, boss: number): StageRow {
  const id = eliteStageId(chapter, place);
  return {
    Id: id,
    CapId: 100 + chapter,
    Type: 2,
    Name: name,
    FightCount: '3',
    CostSp: 12,
    wp: rewards(10003, 10004, 800000 + boss, 20102),
    zrId: id,
  };
}

function rewards(...ids: number[]): string {
  return JSON.stringify(ids.map((id) => ({ id })));
}
