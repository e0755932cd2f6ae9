/*
 * Defines the kinds of tasks, in two groups that differ in how progress is measured. `standings`
 * look at a state, so what was reached before the task appeared counts as well; `deeds` are
 * counted as they happen, and `Counts` is the shape of that tally. Both groups are plain constants
 * whose property names become the types `Standing` and `Deed`, and `taskKinds` joins them for
 * lookups by name. A new kind is thus added in one place, as an entry in its group, and the types
 * and the joined record follow from it.
 */
import { jump } from './tables/SkipData';
import type { Words } from './tables/write';

/** What tasks ask for, and where that is done. */
export interface TaskKind {
  /**
   * Has to differ across both groups, not just within one: standings use 1 to 12, deeds 101 to
   * 119. The compiler checks only that it is a number, and the records are keyed by name, so a
   * number used twice would raise no error here.
   */
  id: number;
  /** Where the "go" button leads: one of `jump`, or 0 for nowhere. */
  goesTo: number;
  /** {0} stands for the target. */
  name: Words;
  /**
   * A fixed sentence in each language: none of the entries has a {0} here, only in `name`. Even
   * there it may be missing, as in `visits` and `prayers`, whose names mention no amount. Where a
   * name has it, it occurs once in each language.
   */
  about: Words;
}

/** What a tribe has come to: the task counts how it stands, whenever that was reached. */
// biome-ignore format: one kind a paragraph reads like a table
export const standings = {
  mainCity: { id: 1, goesTo: jump.mainCity,
    name: ['主城升到{0}级', '主城升到{0}級', 'Main city at level {0}'],
    about: ['主城越高，其他建筑才能升得越高。', '主城越高，其他建築才能升得越高。', 'No building can grow higher than the main city.'] },
  buildings: { id: 2, goesTo: jump.mainCity,
    name: ['建筑总等级达到{0}', '建築總等級達到{0}', 'Building levels in total: {0}'],
    about: ['把部落的每一座建筑都修高。', '把部落的每一座建築都修高。', 'Raise every building of your tribe.'] },
  playerLevel: { id: 3, goesTo: jump.stages,
    name: ['冒险者升到{0}级', '冒險者升到{0}級', 'Reach level {0}'],
    about: ['战斗和建造都会带来经验。', '戰鬥和建造都會帶來經驗。', 'Battles and buildings bring experience.'] },
  monsterLevel: { id: 4, goesTo: jump.monsters,
    name: ['一只怪兽升到{0}级', '一隻怪獸升到{0}級', 'A monster at level {0}'],
    about: ['吃得好，长得快。', '吃得好，長得快。', 'Well-fed monsters grow fast.'] },
  monsterStars: { id: 5, goesTo: jump.monsters,
    name: ['一只怪兽升到{0}星', '一隻怪獸升到{0}星', 'A monster with {0} stars'],
    about: ['吞噬同类怪兽可以升星。', '吞噬同類怪獸可以升星。', 'Monsters gain stars by eating others of their kind.'] },
  monsterKinds: { id: 6, goesTo: jump.stages,
    name: ['拥有{0}种怪兽', '擁有{0}種怪獸', 'Own {0} kinds of monsters'],
    about: ['首领关卡里藏着怪兽碎片。', '首領關卡裡藏著怪獸碎片。', 'Boss stages hide fragments of monsters.'] },
  skillLevel: { id: 7, goesTo: jump.monsters,
    name: ['一个技能升到{0}级', '一個技能升到{0}級', 'A skill at level {0}'],
    about: ['用技能书教会怪兽更多本领。', '用技能書教會怪獸更多本領。', 'Skill books teach your monsters.'] },
  totemLevel: { id: 8, goesTo: jump.bag,
    name: ['一个图腾强化到{0}级', '一個圖騰強化到{0}級', 'A totem at level {0}'],
    about: ['在背包里用祭石或多余的图腾强化图腾。', '在背包裡用祭石或多餘的圖騰強化圖騰。', 'Strengthen totems in the bag, with offering stones or spare totems.'] },
  techs: { id: 9, goesTo: jump.research,
    name: ['科技总等级达到{0}', '科技總等級達到{0}', 'Research levels in total: {0}'],
    about: ['科研中心让整个部落变强。', '科研中心讓整個部落變強。', 'The research centre makes the whole tribe stronger.'] },
  stars: { id: 10, goesTo: jump.stages,
    name: ['获得{0}颗关卡星星', '獲得{0}顆關卡星星', 'Gain {0} stars in stages'],
    about: ['打得又快又稳，星星就更多。', '打得又快又穩，星星就更多。', 'Win fast and lose nobody for all three stars.'] },
  floors: { id: 11, goesTo: jump.tower,
    name: ['试炼塔共登上{0}层', '試煉塔共登上{0}層', 'Climb {0} floors of the towers'],
    about: ['三座高塔，三种考验。', '三座高塔，三種考驗。', 'Three towers, three trials.'] },
  adventures: { id: 12, goesTo: jump.adventure,
    name: ['完成{0}次不同的冒险', '完成{0}次不同的冒險', 'Different adventures finished: {0}'],
    about: ['时空之门后面还有很多地方没去过。', '時空之門後面還有很多地方沒去過。', 'Many places wait behind the time door.'] },
} satisfies Record<string, TaskKind>;

/** What players do: the task counts how often. */
// biome-ignore format: one kind a paragraph reads like a table
export const deeds = {
  visits: { id: 101, goesTo: 0,
    name: ['回到部落', '回到部落', 'Come home'],
    about: ['怪兽们每天都在等你。', '怪獸們每天都在等你。', 'Your monsters wait for you every day.'] },
  victories: { id: 102, goesTo: jump.stages,
    name: ['赢得{0}场战斗', '贏得{0}場戰鬥', 'Win {0} battles'],
    about: ['关卡、冒险和试炼塔都算。', '關卡、冒險和試煉塔都算。', 'In stages, adventures or towers.'] },
  sweeps: { id: 103, goesTo: jump.stages,
    name: ['扫荡{0}次', '掃蕩{0}次', 'Sweep {0} times'],
    about: ['三星通关的首领关卡可以扫荡。', '三星通關的首領關卡可以掃蕩。', 'Boss stages won with three stars can be swept.'] },
  rolls: { id: 104, goesTo: jump.adventure,
    name: ['掷{0}次骰子', '擲{0}次骰子', 'Roll the dice {0} times'],
    about: ['在冒险的棋盘上掷骰子前进。', '在冒險的棋盤上擲骰子前進。', 'They lead you over the boards of adventures.'] },
  harvests: { id: 105, goesTo: jump.sunflower,
    name: ['收取{0}次资源', '收取{0}次資源', 'Gather {0} harvests'],
    about: ['点建筑上的标志，就能收取。', '點建築上的標誌，就能收取。', 'Tap the signs over your buildings.'] },
  meals: { id: 106, goesTo: jump.monsters,
    name: ['喂养{0}次怪兽', '餵養{0}次怪獸', 'Feed monsters {0} times'],
    about: ['史莱姆最有营养。', '史萊姆最有營養。', 'Nothing is as nourishing as slime.'] },
  lessons: { id: 107, goesTo: jump.monsters,
    name: ['使用{0}次技能书', '使用{0}次技能書', 'Use skill books {0} times'],
    about: ['爱学习的怪兽更厉害。', '愛學習的怪獸更厲害。', 'A monster that reads is a strong one.'] },
  trainings: { id: 108, goesTo: jump.camp,
    name: ['安排{0}次训练', '安排{0}次訓練', 'Monsters sent to train: {0}'],
    about: ['怪兽在训练营里会自己成长。', '怪獸在訓練營裡會自己成長。', 'In the camp they grow by themselves.'] },
  constructions: { id: 109, goesTo: jump.mainCity,
    name: ['建造{0}次', '建造{0}次', 'Build {0} times'],
    about: ['每座建筑的升级都算。', '每座建築的升級都算。', 'Each building that you raise counts.'] },
  researches: { id: 110, goesTo: jump.research,
    name: ['研究{0}次科技', '研究{0}次科技', 'Research {0} times'],
    about: ['科学家们等着新的课题。', '科學家們等著新的課題。', 'The scientists are waiting for work.'] },
  climbs: { id: 111, goesTo: jump.tower,
    name: ['挑战{0}次试炼塔', '挑戰{0}次試煉塔', 'Win {0} times in the towers'],
    about: ['扫荡楼层也算。', '掃蕩樓層也算。', 'Floors that you sweep count too.'] },
  carvings: { id: 112, goesTo: jump.bag,
    name: ['强化{0}次图腾', '強化{0}次圖騰', 'Strengthen totems {0} times'],
    about: ['在背包里用祭石或多余的图腾强化图腾。', '在背包裡用祭石或多餘的圖騰強化圖騰。', 'Strengthen totems in the bag, with offering stones or spare totems.'] },
  hunts: { id: 113, goesTo: jump.radar,
    name: ['雷达搜捕{0}次', '雷達搜捕{0}次', 'Fight {0} radar targets'],
    about: ['打败雷达找到的部落，把他们的领主带回地牢。', '打敗雷達找到的部落，把他們的領主帶回地牢。', 'Beat the tribes that it finds, and bring their chiefs home.'] },
  prayers: { id: 114, goesTo: jump.altar,
    name: ['为祭坛出一份力', '為祭壇出一份力', 'Serve the altar'],
    about: ['派怪兽祈愿、给它们喂食或献上祭品都算。', '派怪獸祈願、給牠們餵食或獻上祭品都算。', 'Let monsters pray, feed them, or give an offering.'] },
  bossFights: { id: 115, goesTo: jump.worldBoss,
    name: ['挑战{0}次世界首领', '挑戰{0}次世界首領', 'World boss fights: {0}'],
    about: ['每天20:00，所有部落一起讨伐他。', '每天20:00，所有部落一起討伐他。', 'He comes at 20:00, and all tribes hit him.'] },
  donations: { id: 116, goesTo: jump.legion,
    name: ['为兵团科技捐献{0}次', '為兵團科技捐獻{0}次', 'Donate {0} times to legion tech'],
    about: ['大家一起捐献，科技升得更快。', '大家一起捐獻，科技升得更快。', 'Techs grow fast when everybody pays for them.'] },
  gatherings: { id: 117, goesTo: jump.warMap,
    name: ['派队伍采集{0}次', '派隊伍採集{0}次', 'Send {0} teams to gather'],
    about: ['兵团战场上的矿等着你的队伍。', '兵團戰場上的礦等著你的隊伍。', 'Mines wait for them on the war map.'] },
  legionBossFights: { id: 118, goesTo: jump.warMap,
    name: ['挑战{0}次兵团首领', '挑戰{0}次兵團首領', 'Fight the legion boss {0} times'],
    about: ['他每天都会来到兵团战场。', '他每天都會來到兵團戰場。', 'He comes to the war map every day.'] },
  skirmishes: { id: 119, goesTo: jump.warMap,
    name: ['在兵团战场战斗{0}次', '在兵團戰場戰鬥{0}次', 'Fight {0} times on the war map'],
    about: ['野怪、营地和其他兵团的人都算。', '野怪、營地和其他兵團的人都算。', 'Wild monsters, camps and people of other legions all count.'] },
} satisfies Record<string, TaskKind>;

/**
 * The exact names, such as 'mainCity' | 'buildings', and not just any string. That works because
 * the group is checked with `satisfies`, which tests each entry against `TaskKind` but keeps the
 * literal keys. Annotating the constant as Record<string, TaskKind> would widen this type to
 * string, and misspelt names would then compile.
 */
export type Standing = keyof typeof standings;
/**
 * Kept apart from `Standing` so that `Counts` accepts only what is tallied: a count for 'mainCity'
 * is a type error. As `Counts` is partial, a deed may have no entry, and readers must treat
 * undefined as a case of its own.
 */
export type Deed = keyof typeof deeds;

/** How often deeds were done. */
export type Counts = Partial<Record<Deed, number>>;

/**
 * The annotation makes the compiler insist on an entry for each name of either group. It does not
 * notice a name that occurs in both: the later spread would win, and the deed would silently
 * replace the standing, so names must stay distinct across the groups. The spread copies
 * references only, which means that `taskKinds.visits` and `deeds.visits` are the same object.
 */
export const taskKinds: Record<Standing | Deed, TaskKind> = { ...standings, ...deeds };
