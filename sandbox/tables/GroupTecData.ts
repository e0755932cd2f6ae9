/*
 * Writes one row for each legion tech at each level, starting from level 0. What a tech improves
 * is either a share, named in effects, or a plain number, named in blessings; isBlessing tells the
 * two apart, and techRow uses the answer for both the wording and the size of the effect. The rows
 * of all techs are merged into one object under the numbers that legionTechRowId gives.
 */
import type { LegionTechRow } from '../../src/legion/home/techs/techs';
import { effects } from './NeiChengTecData';
import { type Rows, range, type Words, type WriteText } from './write';

/** What legion techs add to monsters as plain numbers. */
const blessings = {
  life: { adds: 30, name: ['生命值', '生命值', 'Health'] },
  strength: { adds: 3, name: ['物理和魔法攻击', '物理和魔法攻擊', 'Attack'] },
  shelter: { adds: 3, name: ['物理和魔法防御', '物理和魔法防禦', 'Defence'] },
} as const satisfies Record<string, { adds: number; name: Words }>;

/** By a share, as research improves things, or by a plain number. */
export type Improvement = keyof typeof effects | keyof typeof blessings;

/**
 * A tech says nothing of its levels; techRow works out what each level adds.
 */
interface Tech {
  id: number;
  /**
   * Must be a key of categories. The compiler does not check this, and an unknown number makes
   * techRow throw when it spreads the missing name.
   */
  category: number;
  improves: Improvement;
  name: Words;
  drawing: string;
}

const categories: Record<number, Words> = {
  1: ['战斗科技', '戰鬥科技', 'Battle'],
  2: ['部落科技', '部落科技', 'Tribe'],
  3: ['祖灵祝福', '祖靈祝福', 'Blessings of the Ancestors'],
};

// biome-ignore format: one tech a line reads like a table
export const legionTechs: readonly Tech[] = [
  { id: 1, category: 1, improves: 'attack', drawing: 'crossed-swords', name: ['百炼刀锋', '百煉刀鋒', 'Keen Blades'] },
  { id: 2, category: 1, improves: 'magic', drawing: 'magic-wand', name: ['秘法传承', '秘法傳承', 'Old Spells'] },
  { id: 3, category: 1, improves: 'defence', drawing: 'shield', name: ['坚盾之墙', '堅盾之牆', 'Shield Wall'] },
  { id: 4, category: 1, improves: 'magicDefence', drawing: 'nazar-amulet', name: ['护身符文', '護身符文', 'Amulets'] },
  { id: 5, category: 1, improves: 'health', drawing: 'red-heart', name: ['同心同力', '同心同力', 'One Heart'] },
  { id: 6, category: 1, improves: 'critical', drawing: 'bullseye', name: ['一击必中', '一擊必中', 'Sharp Eyes'] },
  { id: 7, category: 2, improves: 'sun', drawing: 'sunflower', name: ['万亩花田', '萬畝花田', 'Wide Fields'] },
  { id: 8, category: 2, improves: 'wood', drawing: 'wood', name: ['林间作坊', '林間作坊', 'Sawmills'] },
  { id: 9, category: 2, improves: 'stone', drawing: 'pick', name: ['采石大队', '採石大隊', 'Quarries'] },
  { id: 10, category: 2, improves: 'store', drawing: 'package', name: ['共用粮仓', '共用糧倉', 'Granaries'] },
  { id: 11, category: 2, improves: 'build', drawing: 'hammer', name: ['能工巧匠', '能工巧匠', 'Craftsmen'] },
  { id: 12, category: 2, improves: 'research', drawing: 'scroll', name: ['长老讲堂', '長老講堂', 'Old Wisdom'] },
  { id: 13, category: 2, improves: 'training', drawing: 'trophy', name: ['练兵场', '練兵場', 'Drill Ground'] },
  { id: 14, category: 3, improves: 'life', drawing: 'deciduous-tree', name: ['祖灵之息', '祖靈之息', 'Living Tree'] },
  { id: 15, category: 3, improves: 'strength', drawing: 'fire', name: ['祖灵之火', '祖靈之火', 'Sacred Fire'] },
  { id: 16, category: 3, improves: 'shelter', drawing: 'moai', name: ['祖灵之石', '祖靈之石', 'Guardians'] },
];

/**
 * Has to stay below 100, since legionTechRowId leaves two digits for the level.
 */
export const topTechLevel = 20;
/** Thousandths that a level adds, where research tells thousandths too. */
const share = 5;

export function legionTechRowId(tech: number, level: number): number {
  // Tech 7 at level 20 gets 720. A level of 100 would run into level 0 of the next tech.
  return 100 * tech + level;
}

/**
 * Narrows the type as well, so that callers can index blessings on one side and effects on the
 * other without a cast.
 */
function isBlessing(what: Improvement): what is keyof typeof blessings {
  return what in blessings;
}

export function GroupTecData(text: WriteText): Rows<'GroupTecData'> {
  // Each tech makes an object of its own levels, and the merge keeps them all because their
  // numbers never meet.
  return Object.assign(
    {},
    ...legionTechs.map((tech) =>
      Object.fromEntries(
        range(0, topTechLevel).map((level) => [legionTechRowId(tech.id, level), techRow(text, tech, level)]),
      ),
    ),
  );
}

function techRow(text: WriteText, { id, category, improves, name }: Tech, level: number): LegionTechRow {
  const [zh, zhTw, en] = isBlessing(improves) ? blessings[improves].name : effects[improves].name;
  // The effect grows evenly from 0 at level 0. At level 4 a share comes to 4 * 5 = 20 thousandths,
  // or 2%, while 'life' comes to 4 * 30 = 120 points.
  return {
    stype: id,
    level,
    Type: category,
    Typenameid: text(...categories[category]!),
    tecnameid: text(...name),
    // The number follows, or nothing yet.
    decid: text(`全体成员提高${zh} `, `全體成員提高${zhTw} `, `For all members: more ${en.toLowerCase()} `),
    effect: level * (isBlessing(improves) ? blessings[improves].adds : share),
  };
}
