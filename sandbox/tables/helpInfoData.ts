import type { HelpSection } from '../../src/ui/information/helpItem';
import type { Rows, Words, WriteText } from './write';

interface Help {
  title: Words;
  sections: readonly { title: Words; lines: readonly Words[] }[];
}

const training: Help['sections'] = [
  {
    title: ['怎样训练', '怎樣訓練', 'How to train'],
    lines: [
      [
        '把怪兽放进训练营，它会随时间获得经验。',
        '把怪獸放進訓練營，牠會隨時間獲得經驗。',
        'Put monsters into the camp and they gain experience over time.',
      ],
      [
        '训练中的怪兽不能被当作升级材料。',
        '訓練中的怪獸不能被當作升級材料。',
        'A monster in training cannot be fed to another.',
      ],
      [
        '怪兽的等级不能超过冒险者等级对应的上限。',
        '怪獸的等級不能超過冒險者等級對應的上限。',
        'Your adventurer level limits the level of your monsters.',
      ],
    ],
  },
  {
    title: ['训练效率', '訓練效率', 'Speed'],
    lines: [
      [
        '升级训练营可以增加位置和训练速度。',
        '升級訓練營可以增加位置和訓練速度。',
        'Upgrade the camp for more places and faster training.',
      ],
      ['经验装满后记得领取。', '經驗裝滿後記得領取。', 'Collect the experience before the store is full.'],
    ],
  },
];

const helps: Record<number, Help> = {
  1: {
    title: ['图腾说明', '圖騰說明', 'Totems'],
    sections: [
      {
        title: ['佩戴图腾', '佩戴圖騰', 'Wearing totems'],
        lines: [
          [
            '每只怪兽有六个图腾位置，每个位置只能佩戴对应的图腾。',
            '每隻怪獸有六個圖騰位置，每個位置只能佩戴對應的圖騰。',
            'Every monster has six places, and each takes only its own kind of totem.',
          ],
          [
            '佩戴2件、4件、6件同套图腾会激活套装效果。',
            '佩戴2件、4件、6件同套圖騰會啟用套裝效果。',
            'Two, four and six totems of one set wake its bonuses.',
          ],
        ],
      },
      {
        title: ['强化图腾', '強化圖騰', 'Strengthening'],
        lines: [
          [
            '用多余的图腾作为材料，可以提升图腾等级。',
            '用多餘的圖騰作為材料，可以提升圖騰等級。',
            'Use spare totems to raise the level of another.',
          ],
          [
            '品质越高，强化带来的提升越大。',
            '品質越高，強化帶來的提升越大。',
            'The finer the totem, the more each level adds.',
          ],
        ],
      },
    ],
  },
  4: {
    title: ['好友说明', '好友說明', 'Friends'],
    sections: [
      {
        title: ['好友互动', '好友互動', 'What friends do'],
        lines: [
          [
            '赠送鲜花和约会都能提升亲密度，并获得友情值。',
            '贈送鮮花和約會都能提升親密度，並獲得友情值。',
            'Flowers and dates bring you closer and earn friendship.',
          ],
          [
            '好友被俘虏时，可以去营救他。',
            '好友被俘虜時，可以去營救他。',
            'When a friend is captured, you can set out to free them.',
          ],
          [
            '可以向好友许愿需要的怪兽碎片。',
            '可以向好友許願需要的怪獸碎片。',
            'Wish for the monster fragments you need. Friends may give them.',
          ],
        ],
      },
    ],
  },
  5: {
    title: ['雷达说明', '雷達說明', 'Radar'],
    sections: [
      {
        title: ['搜索怪兽', '搜尋怪獸', 'Scanning for monsters'],
        lines: [
          [
            '消耗电池启动雷达，扫描附近的怪兽。',
            '消耗電池啟動雷達，掃描附近的怪獸。',
            'Batteries power the radar, which finds monsters nearby.',
          ],
          [
            '高级雷达更容易发现稀有怪兽。',
            '高級雷達更容易發現稀有怪獸。',
            'Better radars find rare monsters more often.',
          ],
          [
            '连续搜索十次，至少发现一只R级以上的怪兽。',
            '連續搜尋十次，至少發現一隻R級以上的怪獸。',
            'Ten scans in a row find at least one monster of rarity R or better.',
          ],
          [
            '用钻石扫描会积累幸运值，幸运值满时必出SSR。',
            '用鑽石掃描會累積幸運值，幸運值滿時必出SSR。',
            'Scans with diamonds bring luck, and full luck brings an SSR.',
          ],
        ],
      },
    ],
  },
  6: {
    title: ['试炼塔', '試煉塔', 'Trial tower'],
    sections: [
      {
        title: ['三座塔', '三座塔', 'Three towers'],
        lines: [
          [
            '魔法森林：魔法攻击在这里无效。',
            '魔法森林：魔法攻擊在這裡無效。',
            'Magic forest: magic attacks do nothing here.',
          ],
          [
            '战争学院：物理攻击在这里无效。',
            '戰爭學院：物理攻擊在這裡無效。',
            'War academy: physical attacks do nothing here.',
          ],
          [
            '天空之城：只有会飞的怪兽可以参战。',
            '天空之城：只有會飛的怪獸可以參戰。',
            'Sky city: only monsters that fly may fight.',
          ],
        ],
      },
      {
        title: ['挑战规则', '挑戰規則', 'Rules'],
        lines: [
          [
            '每层首次通关都有丰厚奖励。',
            '每層首次通關都有豐厚獎勵。',
            'The first win on every floor brings a rich reward.',
          ],
          [
            '每天的挑战次数有限，可以使用挑战券增加。',
            '每天的挑戰次數有限，可以使用挑戰券增加。',
            'Tries are limited each day. Tickets give you more.',
          ],
        ],
      },
    ],
  },
  7: { title: ['初级训练营', '初級訓練營', 'First training camp'], sections: training },
  8: { title: ['中级训练营', '中級訓練營', 'Second training camp'], sections: training },
  9: { title: ['高级训练营', '高級訓練營', 'Third training camp'], sections: training },
  10: {
    title: ['搜捕阵容', '搜捕陣容', 'Capture team'],
    sections: [
      {
        title: ['选择阵容', '選擇陣容', 'Choosing a team'],
        lines: [
          [
            '防御型怪兽站在最前面，辅助型怪兽留在后排。',
            '防禦型怪獸站在最前面，輔助型怪獸留在後排。',
            'Defenders stand in front, supporters stay behind.',
          ],
          [
            '对手有飞行怪兽时，记得带上能打到它们的怪兽。',
            '對手有飛行怪獸時，記得帶上能打到牠們的怪獸。',
            'If your rival has flyers, bring monsters that can reach them.',
          ],
        ],
      },
    ],
  },
  11: {
    title: ['祭坛说明', '祭壇說明', 'Altar'],
    sections: [
      {
        title: ['自己的祭坛', '自己的祭壇', 'Your altar'],
        lines: [
          [
            '在祭坛上放一件祭品，它每小时都会带来资源。',
            '在祭壇上放一件祭品，它每小時都會帶來資源。',
            'Put an offering on your altar, and it yields goods every hour.',
          ],
          [
            '每只祈愿的怪兽让祭品多产出20%。',
            '每隻祈願的怪獸讓祭品多產出20%。',
            'Every monster that prays there adds 20%.',
          ],
          [
            '你可以请走一只怪兽，并得到它一半的阳光。',
            '你可以請走一隻怪獸，並得到牠一半的陽光。',
            'You can send a monster away, and keep half of its sunshine.',
          ],
        ],
      },
      {
        title: ['好友的祭坛', '好友的祭壇', 'Altars of friends'],
        lines: [
          [
            '让你的怪兽在好友的祭坛上祈愿，它会带回阳光。',
            '讓你的怪獸在好友的祭壇上祈願，牠會帶回陽光。',
            'Let a monster of yours pray there, and it comes back with sunshine.',
          ],
          [
            '喂别人的怪兽：吃到第三顿，座位就会倒塌，你能分到一部分阳光。',
            '餵別人的怪獸：吃到第三頓，座位就會倒塌，你能分到一部分陽光。',
            'Feed the monsters of others: with its third meal a seat topples, and whoever gave it gets a share.',
          ],
        ],
      },
    ],
  },
  12: {
    title: ['搜捕雷达', '搜捕雷達', 'Capture radar'],
    sections: [
      {
        title: ['搜捕玩家', '搜捕玩家', 'Finding players'],
        lines: [
          [
            '雷达会找到强弱不同的玩家，每次搜索都不一样。',
            '雷達會找到強弱不同的玩家，每次搜尋都不一樣。',
            'The radar finds players weak and strong, and others each time.',
          ],
          [
            '点击头像查看对手，然后派出阵容开战。',
            '點擊頭像查看對手，然後派出陣容開戰。',
            'Tap a head to look at a rival, then send your team.',
          ],
          ['每天的搜捕次数有限。', '每天的搜捕次數有限。', 'You can capture only so often in a day.'],
          [
            '打赢了就有战利品。对手有没有被抓住，消息中心会告诉你。',
            '打贏了就有戰利品。對手有沒有被抓住，訊息中心會告訴你。',
            'Every victory brings loot. Your messages tell whether your rival was caught or got away.',
          ],
          [
            '地牢满了就不能再抓人：先让俘虏去劳作，或者放走他们。',
            '地牢滿了就不能再抓人：先讓俘虜去勞作，或者放走他們。',
            'A full dungeon takes nobody: put captives to work first, or let them go.',
          ],
        ],
      },
    ],
  },
  13: {
    title: ['世界首领', '世界首領', 'World boss'],
    sections: [
      {
        title: ['讨伐规则', '討伐規則', 'Rules'],
        lines: [
          [
            '首领出现后，所有玩家可以一起讨伐它。',
            '首領出現後，所有玩家可以一起討伐牠。',
            'When the boss appears, all players fight it together.',
          ],
          [
            '造成的伤害越高，排名奖励越好。',
            '造成的傷害越高，排名獎勵越好。',
            'The more damage you deal, the better your reward.',
          ],
          [
            '给予最后一击的玩家会获得额外奖励。',
            '給予最後一擊的玩家會獲得額外獎勵。',
            'The final blow earns an extra reward.',
          ],
        ],
      },
    ],
  },
  14: {
    title: ['扫荡说明', '掃蕩說明', 'Sweeping'],
    sections: [
      {
        title: ['塔内扫荡', '塔內掃蕩', 'Sweeping the tower'],
        lines: [
          [
            '派出一支队伍，让它自己清扫已经通关的楼层。',
            '派出一支隊伍，讓它自己清掃已經通關的樓層。',
            'Send a team to sweep the floors you have already cleared.',
          ],
          [
            '扫荡需要时间，途中的见闻会写进日志。',
            '掃蕩需要時間，途中的見聞會寫進日誌。',
            'It takes time. The log tells what happens on the way.',
          ],
          [
            '队伍回来后，别忘了收下它带回的东西。',
            '隊伍回來後，別忘了收下它帶回的東西。',
            'When the team is back, collect what it has found.',
          ],
        ],
      },
    ],
  },
};

export function helpInfoData(text: WriteText): Rows<'helpInfoData'> {
  return Object.fromEntries(
    Object.entries(helps).map(([id, { title, sections }]) => {
      const inLanguage = (language: 0 | 1 | 2) =>
        JSON.stringify(
          sections.map(
            (section): HelpSection => ({
              Title: section.title[language],
              Content: section.lines.map((line) => line[language]),
            }),
          ),
        );
      return [id, { TitleId: text(...title), DesId: text(inLanguage(0), inLanguage(1), inLanguage(2)) }];
    }),
  );
}
