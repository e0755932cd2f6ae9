/*
 * Describes six relic skills as words, amounts and a fight function, under keys that are the base
 * ids of their battle rows. monsterNewSkillData works out the amount for each level and hands it
 * to fight, whose fields go into the battle row; shengwuSkillData fills amounts of the same series
 * into line. The latter also deals the skills out to relics in the order of the keys, which is
 * ascending for integers wherever an entry stands here.
 */
import type { Skill } from './bestiary/kind';
import { buff } from './buffs';

/** What sacred relics do in battle, by the kinds of effect that the battle knows. They wait for hundredths of a second. */
export const relicSkills: Record<number, Skill> = {
  10007: {
    name: ['缚龙法阵', '縛龍法陣', 'Binding circle'],
    about: [
      '法阵降低所有敌人的攻击和速度。',
      '法陣降低所有敵人的攻擊和速度。',
      'A circle that weakens and slows all enemies.',
    ],
    line: ['攻击和速度降低{0}%', '攻擊和速度降低{0}%', '-{0}% attack and speed'],
    amounts: [10, 3],
    // One percent goes to all three debuffs: 10 at level 1, and 10 + 3 * 4 = 22 at level 5.
    fight: (percent) => ({
      steps: [{ Triggervalue: 1000 }],
      debuffs: [buff('attackDown', 8, percent), buff('slow', 8, percent), buff('root', 8, percent)],
    }),
  },
  10008: {
    name: ['圣炮轰鸣', '聖炮轟鳴', 'Sacred cannon'],
    about: [
      '炮火落向所有敌人，并击碎护甲。',
      '炮火落向所有敵人，並擊碎護甲。',
      'Its fire falls on all enemies and breaks their armour.',
    ],
    line: ['造成{0}点伤害', '造成{0}點傷害', 'Deals {0} damage'],
    amounts: [800, 600],
    // Just the damage grows, from 800 at level 1 to 3200 at level 5, while defenceDown stays at
    // 15.
    fight: (value) => ({ value, steps: [{ Triggervalue: 1500 }], debuffs: [buff('defenceDown', 8, 15)] }),
  },
  10009: {
    name: ['暴雪之心', '暴雪之心', 'Heart of the blizzard'],
    about: [
      '暴雪打击所有敌人，有机会冻住它们。',
      '暴雪打擊所有敵人，有機會凍住牠們。',
      'A blizzard that strikes all enemies and may freeze them.',
    ],
    line: ['造成{0}点伤害', '造成{0}點傷害', 'Deals {0} damage'],
    amounts: [600, 500],
    // The amount goes into value alone. tripro replaces the 0 that battle rows have otherwise.
    fight: (value) => ({
      value,
      tripro: 40,
      steps: [{ Triggervalue: 2000 }],
      debuffs: [buff('freeze', 2, 0)],
    }),
  },
  10010: {
    name: ['守护圣盾', '守護聖盾', 'Guardian shield'],
    about: ['圣盾降低全队受到的伤害。', '聖盾降低全隊受到的傷害。', 'The whole team takes less damage.'],
    line: ['伤害减少{0}%', '傷害減少{0}%', '{0}% less damage taken'],
    amounts: [15, 4],
    // With buffs instead of debuffs the effect lands in buffaddvalue, and value keeps its 0.
    fight: (percent) => ({ steps: [{ Triggervalue: 800 }], buffs: [buff('damageCut', 8, percent)] }),
  },
  10011: {
    name: ['衰败之镜', '衰敗之鏡', 'Mirror of decay'],
    about: ['全面削弱所有敌人。', '全面削弱所有敵人。', 'Weakens all enemies in every way.'],
    line: ['全属性降低{0}%', '全屬性降低{0}%', '-{0}% to everything'],
    amounts: [8, 2],
    // All four debuffs share one percent, which reaches 8 + 2 * 4 = 16 at level 5.
    fight: (percent) => ({
      steps: [{ Triggervalue: 1200 }],
      debuffs: [
        buff('attackDown', 8, percent),
        buff('slow', 8, percent),
        buff('defenceDown', 8, percent),
        buff('magicDefenceDown', 8, percent),
      ],
    }),
  },
  10012: {
    name: ['生命圣杯', '生命聖杯', 'Grail of life'],
    about: [
      '第一只倒下的怪兽有机会重新站起来。',
      '第一隻倒下的怪獸有機會重新站起來。',
      'The first monster to fall may rise again.',
    ],
    line: ['恢复{0}%生命', '恢復{0}%生命', 'Restores {0}% health'],
    amounts: [20, 8],
    // Without steps, buffs or debuffs, the three list fields of the battle row become empty
    // strings.
    fight: (value) => ({ value, tripro: 60 }),
  },
};
