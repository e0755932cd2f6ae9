/*
 * Describes the monsters that mend, strengthen or weaken, each with its skills. In a skill, `line`
 * and `amounts` give what a level is worth in words, and `fight` gets the same amount and puts it
 * where it belongs: into `value`, into `tripro` as a chance, or inside a buff or debuff. A change
 * of `amounts` therefore reaches words and fight together, while a number written inside `fight`
 * is the same at each level. Each star skill also names its kind from `ai`.
 */
import { always, buff, forever, stacking } from '../buffs';
import { ai, chance, damage, defenceMore, healing, type Kind } from './kind';

/** Monsters that heal and strengthen friends, or weaken enemies. */
export const supporters: Record<number, Kind> = {
  10009: {
    rarity: 'sr',
    role: 'support',
    power: 'magic',
    reach: 'far',
    about: [
      '捣药的声音，就是最好的摇篮曲。',
      '搗藥的聲音，就是最好的搖籃曲。',
      'The sound of its mortar is the best lullaby.',
    ],
    normal: {
      name: ['月光药丸', '月光藥丸', 'Moonlight pill'],
      about: [
        '治疗最虚弱的同伴；没有人受伤时攻击敌人。',
        '治療最虛弱的同伴；沒有人受傷時攻擊敵人。',
        'Heals the weakest friend, or shoots when nobody is hurt.',
      ],
      line: ['效果{0}%', '效果{0}%', '{0}% effect'],
      amounts: [110, 12],
      // `value` goes from 110 at level 1 to 110 + 4 * 12 = 158 at level 5. The heal buff itself
      // holds 0, so only `value` grows with the level.
      fight: (value) => ({ value, buffs: [buff('heal', 1, 0)] }),
    },
    passive: {
      name: ['百毒不侵', '百毒不侵', 'Good health'],
      about: ['负面效果在它身上持续得更短。', '負面效果在牠身上持續得更短。', 'Bad effects leave it sooner.'],
      line: ['缩短{0}%', '縮短{0}%', '{0}% shorter'],
      amounts: [20, 8],
      // Hands over a bare number, 20 to 52, without any buff. What it shortens is decided by the
      // monster's way of fighting.
      fight: (value) => ({ value }),
    },
    star: {
      name: ['满月疗愈', '滿月療癒', 'Full moon care'],
      about: [
        '不断治疗最虚弱的同伴，并清除它的负面效果。',
        '不斷治療最虛弱的同伴，並清除牠的負面效果。',
        'Keeps healing the weakest friend and frees it of bad effects.',
      ],
      line: healing,
      amounts: [9, 2],
      // The percentage, 9 to 17, travels in `value` and the heal buff holds 0. The star skills of
      // 10010 and 10023 do the reverse and put theirs inside the heal buff.
      fight: (value) => ({
        value,
        target: 7,
        anitime: 500,
        buffs: [buff('charge', 4, 0, 1), buff('heal', 1, 0)],
        AI: ai.heal,
      }),
    },
  },
  10010: {
    rarity: 'sr',
    role: 'support',
    power: 'magic',
    reach: 'far',
    about: [
      '传说它的角，是一颗走失的星星。',
      '傳說牠的角，是一顆走失的星星。',
      'They say its horn is a star that lost its way.',
    ],
    normal: {
      name: ['星光', '星光', 'Starlight'],
      about: ['有机会灼伤敌人。', '有機會灼傷敵人。', 'May leave a burning light.'],
      line: chance,
      amounts: [25, 5],
      // The amount is the chance, 25 to 45. Damage and burn keep their numbers, so a higher level
      // burns more often but not harder.
      fight: (tripro) => ({ value: 108, tripro, debuffs: [buff('burn', 4, 150, 1)] }),
    },
    passive: {
      name: ['星之诅咒', '星之詛咒', 'Curse of the stars'],
      about: [
        '攻击有机会诅咒敌人，让它伤到自己。',
        '攻擊有機會詛咒敵人，讓牠傷到自己。',
        'Its hits may curse enemies, who then hurt themselves.',
      ],
      line: chance,
      amounts: [12, 3],
      // Sets a chance, 12 to 24, and no `value`: the passive adds a curse to hits and has no
      // damage of its own.
      fight: (tripro) => ({ tripro, debuffs: [buff('curse', 5, 0)] }),
    },
    star: {
      name: ['星河祝福', '星河祝福', 'Blessing of stars'],
      about: ['退到后方，持续治疗全队。', '退到後方，持續治療全隊。', 'Steps back and heals the whole team.'],
      line: ['每秒恢复{0}', '每秒恢復{0}', 'Restores {0} a second'],
      amounts: [600, 200],
      // The amount is health and not a percentage: 600 at level 1, 1400 at level 5. It goes into
      // the heal buff, which lasts as long as the charge; keep the two lengths together.
      fight: (health) => ({
        target: 7,
        buffs: [buff('heal', 5, health, 1), buff('charge', 5, 0)],
        AI: ai.heal,
      }),
    },
  },
  10013: {
    rarity: 'r',
    role: 'support',
    power: 'magic',
    reach: 'far',
    about: [
      '它什么都看见了，只是不说。',
      '牠什麼都看見了，只是不說。',
      'It saw everything. It just does not tell.',
    ],
    normal: {
      name: ['夜羽', '夜羽', 'Night feather'],
      about: ['有机会降低敌人的攻击。', '有機會降低敵人的攻擊。', 'May lower the attack of the enemy.'],
      line: chance,
      amounts: [25, 5],
      // Levels raise the chance from 25 to 45. The damage of 130 and the loss of 15 attack stay.
      fight: (tripro) => ({ value: 130, tripro, debuffs: [buff('attackDown', 5, 15)] }),
    },
    star: {
      name: ['凝视', '凝視', 'Stare'],
      about: [
        '攻击前方所有敌人，并让它们更难命中。',
        '攻擊前方所有敵人，並讓牠們更難命中。',
        'Hits all enemies ahead and spoils their aim.',
      ],
      line: damage,
      amounts: [165, 18],
      // Damage grows from 165 to 165 + 4 * 18 = 237. The range and the worse aim are the same at
      // each level.
      fight: (value) => ({ value, range: 50, debuffs: [buff('aimDown', 6, 40)], AI: ai.control }),
    },
  },
  10015: {
    rarity: 'r',
    role: 'support',
    power: 'magic',
    reach: 'far',
    about: [
      '太阳走到哪里，它的笑脸就转到哪里。',
      '太陽走到哪裡，牠的笑臉就轉到哪裡。',
      'Its smile follows the sun.',
    ],
    normal: {
      name: ['花瓣', '花瓣', 'Petal'],
      about: ['有机会缠住敌人的脚。', '有機會纏住敵人的腳。', "May tie the enemy's feet."],
      line: chance,
      amounts: [20, 5],
      // The chance grows from 20 to 40, while the damage and the length of the root stay as they
      // are.
      fight: (tripro) => ({ value: 95, tripro, debuffs: [buff('root', 2, 0)] }),
    },
    passive: {
      name: ['阳光护体', '陽光護體', 'Sunny guard'],
      about: [
        '战斗开始时提高全队的物理防御。',
        '戰鬥開始時提高全隊的物理防禦。',
        'Raises the defence of the whole team from the start.',
      ],
      line: defenceMore,
      amounts: [30, 15],
      fight: (defence) => ({
        buffs: [buff('defenceUp', forever, 2 * defence), buff('defenceUp', forever, defence)],
      }),
    },
    star: {
      name: ['向阳而生', '向陽而生', 'Turn to the sun'],
      about: [
        '治疗最虚弱的同伴，并提高它的魔法防御。',
        '治療最虛弱的同伴，並提高牠的魔法防禦。',
        'Heals the weakest friend and raises its magic defence.',
      ],
      line: ['效果{0}%', '效果{0}%', '{0}% effect'],
      amounts: [450, 60],
      // One amount feeds two effects: 450 at level 1 gives 90 magic defence, 690 at level 5 gives
      // 138. Both 450 and the step of 60 divide by 5, so the defence stays a whole number.
      fight: (value) => ({
        value,
        target: 7,
        buffs: [buff('magicDefenceUp', 8, value / 5)],
        AI: ai.heal,
      }),
    },
  },
  10023: {
    rarity: 'ssr',
    role: 'support',
    power: 'magic',
    reach: 'far',
    about: [
      '冰原上最好听的歌，观众只有海豹。',
      '冰原上最好聽的歌，觀眾只有海豹。',
      'The finest song of the ice, and only seals listen.',
    ],
    normal: {
      name: ['冰晶音符', '冰晶音符', 'Icy note'],
      about: ['打中的敌人更难命中。', '打中的敵人更難命中。', 'Enemies that it hits aim worse.'],
      line: damage,
      amounts: [115, 11],
      // Damage grows from 115 to 159. The debuff does not grow; `stacking` takes its 3 apart from
      // the numbers of the buff.
      fight: (value) => ({ value, debuffs: [stacking(3, buff('aimDown', 5, 1200))] }),
    },
    passive: {
      name: ['战歌', '戰歌', 'Battle hymn'],
      about: [
        '战斗开始时提高全队的双防。',
        '戰鬥開始時提高全隊的雙防。',
        'Raises both defences of the whole team from the start.',
      ],
      line: defenceMore,
      amounts: [40, 20],
      // Both defences get the same amount, 40 to 120, because `line` shows one number for the two.
      // The song holds 0 and adds nothing to them.
      fight: (defence) => ({
        buffs: [
          buff('song', forever, 0),
          buff('defenceUp', forever, defence),
          buff('magicDefenceUp', forever, defence),
        ],
      }),
    },
    star: {
      name: ['极光颂歌', '極光頌歌', 'Aurora hymn'],
      about: [
        '治疗全队，并提高它们的攻击和防御。',
        '治療全隊，並提高牠們的攻擊和防禦。',
        'Heals the whole team and raises its attack and defence.',
      ],
      line: healing,
      amounts: [5, 1],
      // The percentage, 5 to 9, goes into the heal buff, and `value` is left out. The attack bonus
      // is 25 at each level.
      fight: (percent) => ({
        target: 7,
        anitime: 500,
        buffs: [buff('charge', 5, 0), buff('attackUp', 6, 25), buff('heal', 5, percent, 1)],
        AI: ai.heal,
      }),
    },
  },
  10029: {
    rarity: 'sr',
    role: 'support',
    power: 'magic',
    reach: 'far',
    about: ['它织的网，比谎言还要结实。', '牠織的網，比謊言還要結實。', 'Its webs hold better than lies.'],
    normal: {
      name: ['毒丝', '毒絲', 'Venom thread'],
      about: [
        '敌人越虚弱，伤害越高。',
        '敵人越虛弱，傷害越高。',
        'The weaker the enemy, the harder it hits.',
      ],
      line: damage,
      amounts: [95, 9],
      // `value` grows from 95 to 131. The steps are the same at each level: as `Triggervalue`
      // falls from 60 to 30, `Value` rises from 20 to 40, which makes weak enemies suffer more.
      fight: (value) => ({
        value,
        steps: [
          { Triggervalue: 60, Value: 20 },
          { Triggervalue: 30, Value: 40 },
        ],
      }),
    },
    passive: {
      name: ['丝茧', '絲繭', 'Silk cocoon'],
      about: ['提高全队受到的治疗。', '提高全隊受到的治療。', 'The whole team gains more from healing.'],
      line: ['治疗提高{0}%', '治療提高{0}%', '+{0}% healing'],
      amounts: [12, 4],
      // The bonus, 12 to 28, sits in a buff that lasts `forever`, so it needs no chance and no
      // `value`.
      fight: (percent) => ({ buffs: [buff('healingUp', forever, percent)] }),
    },
    star: {
      name: ['天罗地网', '天羅地網', 'Web over all'],
      about: [
        '毒网罩住所有敌人，让它们难以恢复。',
        '毒網罩住所有敵人，讓牠們難以恢復。',
        'A poisonous web over all enemies that spoils their healing.',
      ],
      line: ['每秒伤害{0}%', '每秒傷害{0}%', '{0}% damage a second'],
      amounts: [35, 5],
      // The amount, 35 to 55, is the strength of the poison. The loss of healing stays at 50 and
      // lasts 6, one longer than the poison. `always` wraps the poison alone.
      fight: (percent) => ({
        target: 7,
        anitime: 280,
        buffs: [buff('charge', 0.6, 0)],
        debuffs: [always(buff('poison', 5, percent, 1)), buff('healingDown', 6, 50)],
        AI: ai.control,
      }),
    },
  },
  10031: {
    rarity: 'ssr',
    role: 'support',
    power: 'magic',
    reach: 'far',
    about: [
      '你做的每一个梦，它都看过两遍。',
      '你做的每一個夢，牠都看過兩遍。',
      'It has seen each of your dreams twice.',
    ],
    normal: {
      name: ['梦呓', '夢話', 'Sleep talk'],
      about: ['有机会让敌人混乱。', '有機會讓敵人混亂。', 'May confuse the enemy.'],
      line: chance,
      amounts: [15, 4],
      // Levels raise the chance from 15 to 31, with `value` fixed at 100. This confusion carries
      // an amount of 10, unlike those of the star skill below and of 10035, which hold 0.
      fight: (tripro) => ({ value: 100, tripro, debuffs: [buff('confusion', 2, 10, 1)] }),
    },
    passive: {
      name: ['噩梦降临', '噩夢降臨', 'Nightmare'],
      about: ['战斗开始时削弱所有敌人。', '戰鬥開始時削弱所有敵人。', 'Weakens all enemies from the start.'],
      line: ['攻防降低{0}%', '攻防降低{0}%', '-{0}% attack and defence'],
      amounts: [6, 2],
      // One percentage, 6 to 14, goes into all three debuffs, since `line` shows a single number
      // for attack and defence. They last 30 and not `forever`, so the weakness wears off.
      fight: (percent) => ({
        debuffs: [
          buff('attackDown', 30, percent),
          buff('defenceDown', 30, percent),
          buff('magicDefenceDown', 30, percent),
        ],
      }),
    },
    star: {
      name: ['新月迷梦', '新月迷夢', 'New moon dream'],
      about: [
        '所有敌人陷入混乱，并不断受到伤害。',
        '所有敵人陷入混亂，並不斷受到傷害。',
        'Confuses all enemies and strikes them again and again.',
      ],
      line: ['每秒伤害{0}%', '每秒傷害{0}%', '{0}% damage a second'],
      amounts: [40, 6],
      // The damage, 40 to 64, is held by the charge, a buff on its own side, and not by a debuff.
      // The confusion holds 0 and is one shorter than the charge, 3 against 4.
      fight: (percent) => ({
        target: 7,
        buffs: [buff('charge', 4, percent, 1)],
        debuffs: [buff('confusion', 3, 0)],
        AI: ai.control,
      }),
    },
  },
  10035: {
    rarity: 'r',
    role: 'support',
    power: 'magic',
    reach: 'far',
    about: ['嘘，安静，它在催眠你。', '噓，安靜，牠在催眠你。', 'Hush, it is putting you to sleep.'],
    next: 10003,
    normal: {
      name: ['惑心波', '惑心波', 'Dazing wave'],
      about: ['有机会让敌人混乱。', '有機會讓敵人混亂。', 'May confuse the enemy.'],
      line: chance,
      amounts: [12, 3],
      // The chance grows from 12 to 24; the damage of 105 and the length of the confusion do not.
      fight: (tripro) => ({ value: 105, tripro, debuffs: [buff('confusion', 2, 0)] }),
    },
    passive: {
      name: ['软化', '軟化', 'Softening'],
      about: [
        '战斗开始时降低所有敌人的双防。',
        '戰鬥開始時降低所有敵人的雙防。',
        'Lowers both defences of all enemies from the start.',
      ],
      line: ['防御降低{0}%', '防禦降低{0}%', '-{0}% defence'],
      amounts: [6, 2],
      // The same 6 to 14 percent for both defences, and the same length of 30, as the passive of
      // 10031, but attack is left alone.
      fight: (percent) => ({
        debuffs: [buff('defenceDown', 30, percent), buff('magicDefenceDown', 30, percent)],
      }),
    },
    star: {
      name: ['安静！', '安靜！', 'Hush!'],
      about: [
        '攻击所有敌人，让它们暂时不能使用星技能。',
        '攻擊所有敵人，讓牠們暫時不能使用星技能。',
        'Hits all enemies and keeps them from their star skills.',
      ],
      line: damage,
      amounts: [110, 13],
      // Only the damage grows, from 110 to 162. The silence holds no amount, and its length of 5
      // is the same at each level.
      fight: (value) => ({ value, debuffs: [buff('silence', 5, 0)], AI: ai.control }),
    },
  },
};
