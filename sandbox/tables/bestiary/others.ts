/*
 * Describes the monsters outside the usual groups. Two helpers build the plain parts: `blow` makes
 * a normal attack of damage alone, and `slime` wraps one in a whole kind. The bosses and the
 * guardian are written out, with `blow` for their normal attacks.
 */
import type { Words } from '../write';
import { ai, damage, type Kind, type Skill } from './kind';

/**
 * The amount goes straight into `value`, from 100 at level 1 to 100 + 4 * 5 = 120 at level 5. A
 * change here reaches the slimes, the bosses and the guardian alike.
 */
function blow(name: Words, about: Words): Skill {
  return { name, about, line: damage, amounts: [100, 5], fight: (value) => ({ value }) };
}

/**
 * Slimes differ only in rarity and description. They have no `next`, passive or star skill.
 */
function slime(rarity: Kind['rarity'], about: Words): Kind {
  return {
    rarity,
    role: 'defence',
    power: 'physical',
    reach: 'near',
    about,
    normal: blow(['弹一下', '彈一下', 'Boing'], ['软软地撞一下。', '軟軟地撞一下。', 'A soft bump.']),
  };
}

/** Slimes, which others eat, the bosses, and the guardian who helps new players. */
export const others: Record<number, Kind> = {
  30001: slime('sr', [
    '闪闪发光的史莱姆，可以换取大量阳光。',
    '閃閃發光的史萊姆，可以換取大量陽光。',
    'A shining slime that is worth a lot of sunshine.',
  ]),
  30002: slime('n', [
    '什么怪兽都喜欢的味道，用于进化和升星。',
    '什麼怪獸都喜歡的味道，用於進化和升星。',
    'Every monster loves its taste. It helps with evolution.',
  ]),
  30003: slime('r', [
    '营养丰富，喂给怪兽能获得大量经验。',
    '營養豐富，餵給怪獸能獲得大量經驗。',
    'So nourishing that monsters gain a lot of experience.',
  ]),
  60001: {
    rarity: 'ssr',
    role: 'defence',
    power: 'physical',
    reach: 'near',
    about: [
      '火山不是它的家，火山就是它。',
      '火山不是牠的家，火山就是牠。',
      'The volcano is not its home. It is the volcano.',
    ],
    normal: blow(
      ['熔岩巨掌', '熔岩巨掌', 'Molten palm'],
      ['带着岩浆的一掌。', '帶著岩漿的一掌。', 'A palm full of lava.'],
    ),
  },
  60104: {
    rarity: 'ssr',
    role: 'attack',
    power: 'physical',
    reach: 'near',
    about: [
      '它记得第一个部落点起的第一堆火。',
      '牠記得第一個部落點起的第一堆火。',
      'It remembers the first fire of the first tribe.',
    ],
    normal: blow(
      ['青龙爪', '青龍爪', 'Wyrm claw'],
      ['撕裂空气的一爪。', '撕裂空氣的一爪。', 'A claw that tears the air.'],
    ),
    star: {
      name: ['远古龙怒', '遠古龍怒', 'Ancient wrath'],
      about: ['怒火席卷所有敌人。', '怒火席捲所有敵人。', 'Its wrath sweeps over all enemies.'],
      line: damage,
      amounts: [150, 20],
      // `value` runs from 150 to 230, while `break` stays 1 at each level. `AI` is needed for a
      // monster that casts its star skill by itself.
      fight: (value) => ({ value, break: 1, AI: ai.strike }),
    },
  },
  70004: {
    rarity: 'ssr',
    role: 'defence',
    power: 'physical',
    reach: 'near',
    about: [
      '部落的守护者，总在最危险的时候出现。',
      '部落的守護者，總在最危險的時候出現。',
      'The guardian of the tribe, always there in the worst moment.',
    ],
    normal: blow(
      ['雷尾', '雷尾', 'Thunder tail'],
      ['甩尾一击，雷声滚滚。', '甩尾一擊，雷聲滾滾。', 'A sweep of its tail, and thunder rolls.'],
    ),
  },
};
