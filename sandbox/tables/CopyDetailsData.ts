/*
 * Turns the chapters written out below into the rows of the adventures. Each place gives a normal
 * row, and a boss place also an elite one, whose id is 100 higher. `copy` works out level, team,
 * rewards and costs from chapter, place, mode and enemies, so the position of a place in its list
 * sets both its id and its difficulty, and moving it changes them. The trial goes through the same
 * `copy` with chapter and place 0, which switches off what belongs to chapters. `copyBosses` walks
 * the same lists, and its ids have to agree with those of the rows.
 */
import { copyId, isBossPlace } from '../../src/adventure/stages/places';
import type { ChallengeTask, CopyEnemy, CopyRow } from '../../src/core/tables/rows';
import { bossOf } from './MonsterData';
import { keyed, type Rows, type Words, type WriteText } from './write';

/**
 * A place in a chapter, or the trial. At a boss place the last enemy becomes the guard, both in
 * `copy` and in `copyBosses`, so the order of `enemies` matters and the list must not be empty. A
 * boss place also needs at least one id below 20000, from which `fragmentOf` takes its reward.
 */
interface Place {
  name: Words;
  about: Words;
  /** Monsters met there, the last one is the hardest. */
  enemies: readonly number[];
}

/** The chapters of the time door. */
const chapters: readonly { name: Words; places: readonly Place[] }[] = [
  {
    name: ['失落的部落', '失落的部落', 'The lost tribe'],
    places: [
      {
        name: ['旧营地', '舊營地', 'Old camp'],
        about: [
          '祖先留下的营地，篝火还有余温。',
          '祖先留下的營地，篝火還有餘溫。',
          'A camp of your ancestors. The fire is still warm.',
        ],
        enemies: [10036, 10042],
      },
      {
        name: ['荒草小路', '荒草小路', 'Overgrown path'],
        about: ['杂草里藏着许多双眼睛。', '雜草裡藏著許多雙眼睛。', 'Many eyes watch you from the weeds.'],
        enemies: [10037, 10006],
      },
      {
        name: ['断桥', '斷橋', 'Broken bridge'],
        about: [
          '桥断了，守桥的怪兽可没有走。',
          '橋斷了，守橋的怪獸可沒有走。',
          'The bridge is gone. Its guardian is not.',
        ],
        enemies: [10036, 10039, 10001],
      },
      {
        name: ['猎人木屋', '獵人木屋', "Hunter's hut"],
        about: [
          '木屋的主人把钥匙藏在了陷阱里。',
          '木屋的主人把鑰匙藏在了陷阱裡。',
          'The hunter hid the key in a trap.',
        ],
        enemies: [10042, 10002],
      },
      {
        name: ['蘑菇圈', '蘑菇圈', 'Mushroom ring'],
        about: [
          '站进圈里的人会听见笑声。',
          '站進圈裡的人會聽見笑聲。',
          'Whoever steps inside hears laughter.',
        ],
        enemies: [10012, 10035],
      },
      {
        name: ['巨石阵', '巨石陣', 'Stone circle'],
        about: ['巨石会在夜里悄悄转身。', '巨石會在夜裡悄悄轉身。', 'At night the stones turn around.'],
        enemies: [10049, 10051, 10011],
      },
      {
        name: ['干涸河床', '乾涸河床', 'Dry riverbed'],
        about: ['河床下传来沉闷的脚步声。', '河床下傳來沉悶的腳步聲。', 'Heavy steps sound from below.'],
        enemies: [10038, 10040],
      },
      {
        name: ['图腾广场', '圖騰廣場', 'Totem square'],
        about: [
          '图腾记得每一个部落的名字。',
          '圖騰記得每一個部落的名字。',
          'The totems remember the name of every tribe.',
        ],
        enemies: [10005, 10007],
      },
      {
        name: ['首领大帐', '首領大帳', "Chieftain's tent"],
        about: [
          '帐中的影子等候已久。',
          '帳中的影子等候已久。',
          'The shadow in the tent has been waiting for a long time.',
        ],
        enemies: [10005, 10026, 60001],
      },
    ],
  },
  {
    name: ['沉睡的雨林', '沉睡的雨林', 'The sleeping jungle'],
    places: [
      {
        name: ['藤门', '藤門', 'Vine gate'],
        about: ['藤蔓只为安静的人让路。', '藤蔓只為安靜的人讓路。', 'The vines open only for the quiet.'],
        enemies: [10013, 10015],
      },
      {
        name: ['树冠小道', '樹冠小道', 'Canopy walk'],
        about: ['脚下是云，头上也是云。', '腳下是雲，頭上也是雲。', 'Clouds below and clouds above.'],
        enemies: [10002, 10044],
      },
      {
        name: ['回声瀑布', '回聲瀑布', 'Echo falls'],
        about: [
          '瀑布后面有人在学你说话。',
          '瀑布後面有人在學你說話。',
          'Somebody behind the water repeats your words.',
        ],
        enemies: [10019, 10013, 10016],
      },
      {
        name: ['萤火沼泽', '螢火沼澤', 'Firefly marsh'],
        about: [
          '跟着萤火虫走，或者千万别跟。',
          '跟著螢火蟲走，或者千萬別跟。',
          'Follow the fireflies. Or better not.',
        ],
        enemies: [10012, 10029],
      },
      {
        name: ['猴王果园', '猴王果園', 'Monkey orchard'],
        about: ['果子很甜，主人很凶。', '果子很甜，主人很兇。', 'Sweet fruit, angry owner.'],
        enemies: [10002, 10007],
      },
      {
        name: ['虎穴', '虎穴', "Tiger's den"],
        about: ['不入虎穴，哪有宝箱。', '不入虎穴，哪有寶箱。', 'No den, no treasure.'],
        enemies: [10040, 10032, 10004],
      },
      {
        name: ['花毯迷宫', '花毯迷宮', 'Flower maze'],
        about: ['每朵花都指着不同的方向。', '每朵花都指著不同的方向。', 'Every flower points another way.'],
        enemies: [10015, 10010],
      },
      {
        name: ['古树之心', '古樹之心', 'Heart of the tree'],
        about: ['古树的心跳，一天只有一次。', '古樹的心跳，一天只有一次。', 'It beats once a day.'],
        enemies: [10033, 10014],
      },
      {
        name: ['雨林王座', '雨林王座', 'Forest throne'],
        about: [
          '王座上长满了青苔，也坐着它的主人。',
          '王座上長滿了青苔，也坐著它的主人。',
          'Moss covers the throne, and so does its owner.',
        ],
        enemies: [10017, 10034, 60104],
      },
    ],
  },
  {
    name: ['冰封的遗迹', '冰封的遺跡', 'The frozen ruins'],
    places: [
      {
        name: ['雪门', '雪門', 'Snow gate'],
        about: ['门上的雪从来没有化过。', '門上的雪從來沒有化過。', 'The snow on it has never melted.'],
        enemies: [10051, 10009],
      },
      {
        name: ['冰湖', '冰湖', 'Frozen lake'],
        about: ['冰面下有东西在游动。', '冰面下有東西在游動。', 'Something swims below the ice.'],
        enemies: [10035, 10003],
      },
      {
        name: ['冰牙长廊', '冰牙長廊', 'Icefang hall'],
        about: [
          '别大声说话，冰牙会掉下来。',
          '別大聲說話，冰牙會掉下來。',
          'Do not shout, or the icicles fall.',
        ],
        enemies: [10038, 10023, 10021],
      },
      {
        name: ['机关大厅', '機關大廳', 'Hall of gears'],
        about: [
          '千年前的齿轮，今天仍在转动。',
          '千年前的齒輪，今天仍在轉動。',
          'Thousand-year-old gears, still turning today.',
        ],
        enemies: [10049, 10024],
      },
      {
        name: ['星象台', '星象臺', 'Star gallery'],
        about: [
          '这里的星星排成了怪兽的样子。',
          '這裡的星星排成了怪獸的樣子。',
          'Here the stars form monsters.',
        ],
        enemies: [10010, 10031],
      },
      {
        name: ['白熊王殿', '白熊王殿', 'White bear hall'],
        about: [
          '王不喜欢有人踩它的地毯。',
          '王不喜歡有人踩牠的地毯。',
          'The king hates footprints on its carpet.',
        ],
        enemies: [10011, 10026, 10034],
      },
      {
        name: ['极光桥', '極光橋', 'Aurora bridge'],
        about: ['只有夜里才看得见的桥。', '只有夜裡才看得見的橋。', 'A bridge that shows only at night.'],
        enemies: [10013, 10027],
      },
      {
        name: ['时钟密室', '時鐘密室', 'Clock chamber'],
        about: [
          '钟停在了冒险者失踪的那一刻。',
          '鐘停在了冒險者失蹤的那一刻。',
          'It stopped when the adventurers vanished.',
        ],
        enemies: [10028, 10030],
      },
      {
        name: ['时空尽头', '時空盡頭', 'End of time'],
        about: ['穿过这里，就能回家。', '穿過這裡，就能回家。', 'Beyond it lies the way home.'],
        enemies: [10022, 60001, 60104],
      },
    ],
  },
];

/** Who guards the end of each adventure that has a boss, by the adventures' ids. */
export function copyBosses(): (readonly [id: number, monster: number])[] {
  return chapters.flatMap(({ places }, index) =>
    places.flatMap(({ enemies }, at) => {
      // Chapters and places count from 1, while the indexes of the lists start at 0.
      const id = copyId(index + 1, at + 1);
      const boss = enemies.at(-1)!;
      // A boss place gives two pairs with the same monster, for the normal and the elite id. The
      // empty array makes `flatMap` drop the other places. The 100 is the same step as in
      // `CopyDetailsData`, and the two must change together.
      return isBossPlace(at + 1) ? [[id, boss] as const, [100 + id, boss] as const] : [];
    }),
  );
}

/** The first board of every new player. */
const trial: Place = {
  name: ['初次冒险', '初次冒險', 'First adventure'],
  about: ['掷出骰子，迈出第一步！', '擲出骰子，邁出第一步！', 'Roll the die and take your first step!'],
  enemies: [10036],
};

/**
 * A fixed id, not one from `copyId`, since the trial has no chapter or place to make it from.
 */
const trialCopy = 9999;

export function CopyDetailsData(text: WriteText): Rows<'CopyDetailsData'> {
  const rows = chapters.flatMap(({ name, places }, index) =>
    places.flatMap((place, at) => {
      const boss = isBossPlace(at + 1);
      const normal = copy(text, copyId(index + 1, at + 1), 1, index + 1, at + 1, name, place, boss);
      // The elite row is built for each place but kept only at boss places. It differs from the
      // normal one by its id and by mode 2, from which `copy` derives the harder values.
      const elite = copy(text, 100 + copyId(index + 1, at + 1), 2, index + 1, at + 1, name, place, boss);
      return boss ? [normal, elite] : [normal];
    }),
  );
  // The trial has no chapter name, and its `boss` is false, so it gets no challenges, no limit of
  // tries and no fragment.
  return keyed('id', [...rows, copy(text, trialCopy, 1, 0, 0, ['', '', ''], trial, false)]);
}

/**
 * Builds one row. `chapter` and `place` count from 1, and 0 stands for the trial, whose `secId`
 * and `CostSp` become 0.
 */
function copy(
  text: WriteText,
  id: number,
  mode: 1 | 2,
  chapter: number,
  place: number,
  chapterName: Words,
  { name, about, enemies }: Place,
  boss: boolean,
): CopyRow {
  // Each chapter adds 10 levels, each place 1 and elite mode 15: place 3 of chapter 2 is level 13,
  // or 28 as elite. The trial would come to -10, which the lower bound lifts to 1.
  const level = Math.max(1, 10 * (chapter - 1) + place + 15 * (mode - 1));
  const team = enemies.map((enemy, at): CopyEnemy => {
    // Only the last enemy of a boss place is swapped for its boss form by `bossOf`. The same
    // monster keeps its plain id elsewhere, and `copyBosses` gives the plain id too.
    const guards = boss && at === enemies.length - 1;
    // `start` rises with chapter and mode up to 6: an elite place of chapter 3 gets 5, the trial
    // 1.
    return { id: guards ? bossOf(enemy) : enemy, start: Math.min(chapter + mode, 6), level };
  });
  // `fragmentOf` is called for boss places alone, so other places need no monster below 20000.
  const rewards = [10004, 10003, boss ? 20102 : 20101, ...(boss ? [fragmentOf(enemies)] : [])];
  // `secId` packs mode, chapter and place into decimal digits: elite, chapter 2, place 9 gives
  // 20209. `CostSp` is 8 for a normal place, 10 with a boss and 14 for elite with a boss.
  // `secName` holds the first language only, while `secNameId` covers all of them.
  return {
    id,
    NameId: text(...name),
    DesId: text(...about),
    secId: place ? 10000 * mode + 100 * chapter + place : 0,
    secIdx: chapter,
    secName: chapterName[0],
    secNameId: text(...chapterName),
    isBoss: boss ? 1 : 0,
    chgTask: JSON.stringify(boss ? challenges(mode) : []),
    chgTimes: boss ? 3 : 0,
    buyTimes: boss ? 3 : 0,
    buyMoney: boss ? 30 * mode : 0,
    CostSp: place ? 8 + 4 * (mode - 1) + (boss ? 2 : 0) : 0,
    wp: JSON.stringify(rewards.map((reward) => ({ id: reward }))),
    zr: JSON.stringify(team),
  };
}

/** The hardest monster there that players can own. */
function fragmentOf(enemies: readonly number[]): number {
  // Searches from the end and skips ids from 20000 on: 10005, 10026, 60001 gives 810026. If no id
  // matched, the sum would be NaN.
  return 800000 + enemies.findLast((id) => id < 20000)!;
}

/** Win without losing a monster, in little time, and with few dice. */
function challenges(mode: number): ChallengeTask[] {
  // The targets are the same in both modes. Only the counts grow with the mode: 10, 1 and 5 for
  // normal, 20, 2 and 10 for elite.
  return [
    { taskid: 800001, target: 1, reward: 10001, count: 10 * mode },
    { taskid: 800002, target: 60, reward: 20102, count: mode },
    { taskid: 800003, target: 10, reward: 10023, count: 5 * mode },
  ];
}
