/*
 * Turns the chapters of the story into one flat table of tasks. Each chapter gives a row for
 * itself and, right behind it, a row for each of its tasks; all of them share the chapter's capid.
 * Row numbers follow from positions in the story, through chapterRow, so the order of chapters and
 * tasks is part of the data. A task asks either for a general kind of deed, looked up in
 * taskKinds, or for one stage, and the two kinds get their names and typeid from different
 * helpers.
 */
import { CHAPTER } from '../../src/tasks/records';
import { taskKinds } from '../task-kinds';
import { stageTask } from './MissonBassData';
import { jumpToStage } from './SkipData';
import { filled, type Goods, goodsText, type Rows, type Words, type WriteText } from './write';

/**
 * What is asked comes in two forms: a key of taskKinds, which needs the target to say how much, or
 * an object that names one stage. Stage tasks in the story have a target of 1. The last part is
 * paid for this task alone, apart from what the chapter pays.
 */
type Task = [
  asks: keyof typeof taskKinds | { stage: readonly [chapter: number, place: number] },
  target: number,
  why: Words,
  pays: Goods,
];

/**
 * Holds no number of its own: the place in the story gives it. Putting a chapter between two
 * others therefore moves the later ones to new rows and a new capid.
 */
interface Chapter {
  name: Words;
  /** The player level that opens it. */
  level: number;
  /**
   * Stands in the chapter's own row, beside the goods that the single tasks pay in theirs.
   */
  pays: Goods;
  /**
   * The order gives the row numbers, so swapping two tasks swaps their rows too.
   */
  tasks: readonly Task[];
}

/**
 * Names and numbers are matched by position, so a new one must go in at the same place on both
 * sides. Used as computed keys, these numbers are enumerated in ascending order, however a reward
 * is written: a chapter that lists diamonds, battery, slime and exp is walked as 10001, 10003,
 * 10006, 7130003.
 */
const [diamonds, exp, sun, battery, wood, stone, genes] = [10001, 10003, 10004, 10006, 10014, 10015, 10023];
const [book, fineBook, masterBook] = [20101, 20102, 20103];
const slime = 7130003;

/** The way to the stolen eggs. A chapter's tasks can be done in any order; the first ones lie nearest. */
// biome-ignore format: one task a line reads like a story
const story: readonly Chapter[] = [
  { name: ['被偷走的蛋', '被偷走的蛋', 'The stolen eggs'], level: 1, pays: { [diamonds]: 60, [battery]: 1, [slime]: 1, [exp]: 150 }, tasks: [
    ['mainCity', 2, ['蛋要回来，得有个安全的家。', '蛋要回來，得有個安全的家。', 'The eggs need a safe home to come back to.'], { [sun]: 1000, [wood]: 500 }],
    ['monsterLevel', 2, ['刚孵出来的小家伙饿坏了。', '剛孵出來的小傢伙餓壞了。', 'The newly hatched one is starving.'], { [sun]: 800, [book]: 2 }],
    [{ stage: [1, 1] }, 1, ['T的脚印一直通向村口。', 'T的腳印一直通向村口。', "T's footprints lead out of the village."], { [exp]: 60, [sun]: 800 }],
    ['rolls', 2, ['他进了时空之门，掷骰子追！', '他進了時空之門，擲骰子追！', 'He jumped through the time door. Roll the dice and follow!'], { [diamonds]: 20, [sun]: 500 }],
    ['harvests', 3, ['点建筑上的标志，就能收取。', '點建築上的標誌，就能收取。', 'Tap the signs over your buildings.'], { [wood]: 800, [stone]: 800 }],
    [{ stage: [1, 3] }, 1, ['泥坑里的大家伙准见过T。', '泥坑裡的大傢伙準見過T。', 'The big one in the mudhole has seen T, but will not talk.'], { [diamonds]: 20, [book]: 3 }],
  ] },
  { name: ['草原上的蛋壳', '草原上的蛋殼', 'Shells in the meadow'], level: 3, pays: { [diamonds]: 80, [battery]: 1, [slime]: 1, [exp]: 300 }, tasks: [
    ['mainCity', 3, ['博士要一间实验室，越快越好。', '博士要一間實驗室，越快越好。', 'The doctor wants a laboratory, and soon.'], { [wood]: 1000, [stone]: 1000 }],
    ['trainings', 1, ['训练营修好了，谁第一个来？', '訓練營修好了，誰第一個來？', 'The camp is repaired. Who goes first?'], { [sun]: 1500 }],
    [{ stage: [1, 6] }, 1, ['守卫的骨棒上粘着新鲜蛋壳。', '守衛的骨棒上黏著新鮮蛋殼。', "A fresh bit of eggshell sticks to the guard's club."], { [exp]: 150, [sun]: 1200 }],
    ['monsterLevel', 8, ['前面的路，可不欢迎小不点。', '前面的路，可不歡迎小不點。', 'The road ahead is no place for little ones.'], { [book]: 5 }],
    ['victories', 10, ['让整片草原都记住你们的名字。', '讓整片草原都記住你們的名字。', 'Let all the meadows learn your name.'], { [diamonds]: 30 }],
    [{ stage: [1, 9] }, 1, ['战鼓响了，T的手下在召集同伴。', '戰鼓響了，T的手下在召集同伴。', "The drums roll: T's men call for help."], { [diamonds]: 30, [exp]: 200 }],
  ] },
  { name: ['林中低语', '林中低語', 'Whispers in the woods'], level: 6, pays: { [diamonds]: 100, [battery]: 1, [slime]: 2, [exp]: 500 }, tasks: [
    ['mainCity', 4, ['高一点的塔楼，才望得见森林。', '高一點的塔樓，才望得見森林。', 'Only a higher roof looks out over the woods.'], { [wood]: 1500, [stone]: 1500 }],
    [{ stage: [2, 3] }, 1, ['坚果大盗说，蛋比坚果好卖。', '堅果大盜說，蛋比堅果好賣。', 'The nut thief says that eggs sell better than nuts.'], { [exp]: 250, [sun]: 2000 }],
    ['floors', 3, ['老树说：先过了我的试炼再问路。', '老樹說：先過了我的試煉再問路。', 'Pass my trials first, says the old tree.'], { [genes]: 20 }],
    ['stars', 9, ['打得漂亮，林子里的鸟会传话。', '打得漂亮，林子裡的鳥會傳話。', 'Fight well, and the birds will spread the word.'], { [diamonds]: 40 }],
    ['monsterLevel', 12, ['树影里有许多双眼睛在打量你们。', '樹影裡有許多雙眼睛在打量你們。', 'Many eyes measure you from the shadows.'], { [book]: 8 }],
    [{ stage: [2, 9] }, 1, ['石拳之王把一窝蛋当成了枕头！', '石拳之王把一窩蛋當成了枕頭！', 'King Stonepaw has been using eggs for a pillow!'], { [diamonds]: 40, [exp]: 400 }],
  ] },
  { name: ['沼泽里的灯火', '沼澤裡的燈火', 'Lights over the marsh'], level: 9, pays: { [diamonds]: 120, [battery]: 1, [slime]: 2, [exp]: 900 }, tasks: [
    ['mainCity', 5, ['孵蛋需要暖和的屋子，很多间。', '孵蛋需要暖和的屋子，很多間。', 'Eggs need warm rooms, and many of them.'], { [wood]: 2500, [stone]: 2500 }],
    ['techs', 2, ['博士发明了防雾灯笼，只差一点研究。', '博士發明了防霧燈籠，只差一點研究。', "The doctor's fog lantern needs a little more research."], { [diamonds]: 30 }],
    ['lessons', 3, ['沼泽的怪兽很狡猾，多学几招。', '沼澤的怪獸很狡猾，多學幾招。', 'Marsh monsters are sly. Learn a trick or two.'], { [fineBook]: 3 }],
    [{ stage: [3, 3] }, 1, ['毒伞围成一圈，中间放着一颗蛋。', '毒傘圍成一圈，中間放著一顆蛋。', 'A ring of toadstools, and an egg in the middle.'], { [exp]: 500, [sun]: 4000 }],
    ['adventures', 1, ['祖先的营地里，也许有T的旧账。', '祖先的營地裡，也許有T的舊帳。', 'Your ancestors may have known a T, too.'], { [genes]: 30 }],
    [{ stage: [3, 9] }, 1, ['那盏灯不是路标，是陷阱。', '那盞燈不是路標，是陷阱。', 'That light is no signpost. It is a trap.'], { [diamonds]: 50, [exp]: 600 }],
  ] },
  { name: ['峡谷回声', '峽谷回聲', 'Echoes in the canyon'], level: 12, pays: { [diamonds]: 140, [battery]: 2, [fineBook]: 5, [exp]: 1400 }, tasks: [
    ['buildings', 40, ['救回来的小怪兽越来越多，得扩建了。', '救回來的小怪獸越來越多，得擴建了。', 'More and more little ones to house: time to build.'], { [wood]: 4000, [stone]: 4000 }],
    [{ stage: [4, 3] }, 1, ['石像也在找它丢掉的蛋。', '石像也在找牠丟掉的蛋。', 'The stone giant is looking for an egg of its own.'], { [exp]: 800, [sun]: 6000 }],
    ['totemLevel', 4, ['图腾记得每一只怪兽的名字。', '圖騰記得每一隻怪獸的名字。', 'The totems remember the name of every monster.'], { 99731: 2 }],
    ['floors', 12, ['站得高，才听得清回声从哪儿来。', '站得高，才聽得清回聲從哪兒來。', 'From high up you hear where an echo begins.'], { [genes]: 50 }],
    ['monsterKinds', 8, ['峡谷里每种怪兽都只信自己的同类。', '峽谷裡每種怪獸都只信自己的同類。', 'In the canyon each monster trusts only its own kind.'], { [diamonds]: 50 }],
    [{ stage: [4, 9] }, 1, ['“还我蛋来——来——来——”', '「還我蛋來——來——來——」', '"Give back the eggs… eggs… eggs…"'], { [diamonds]: 60, [exp]: 900 }],
  ] },
  { name: ['落日追船', '落日追船', 'A boat at sunset'], level: 15, pays: { [diamonds]: 160, [battery]: 2, [slime]: 3, [exp]: 2200 }, tasks: [
    ['mainCity', 8, ['要造船，先得有船坞。', '要造船，先得有船塢。', 'No boat without a dock.'], { [wood]: 8000, [stone]: 8000 }],
    ['skillLevel', 3, ['海上的对手，只怕有真本事的。', '海上的對手，只怕有真本事的。', 'At sea they fear nothing but skill.'], { [fineBook]: 6 }],
    [{ stage: [5, 3] }, 1, ['沙滩上的蛋壳还是热的，T刚走！', '沙灘上的蛋殼還是熱的，T剛走！', 'The shells in the sand are still warm. He has just left!'], { [exp]: 1200, [sun]: 9000 }],
    ['monsterLevel', 24, ['风浪可不会手下留情。', '風浪可不會手下留情。', 'The sea shows no mercy.'], { [slime]: 1 }],
    ['adventures', 4, ['也许时空之门能抄近路。', '也許時空之門能抄近路。', 'Perhaps the time door knows a short cut.'], { [genes]: 80 }],
    [{ stage: [5, 9] }, 1, ['船太重了，T只好丢下半船的蛋！', '船太重了，T只好丟下半船的蛋！', 'His boat is too heavy: T throws half of the eggs overboard!'], { [diamonds]: 80, [exp]: 1500 }],
  ] },
  { name: ['迷雾中的摇篮', '迷霧中的搖籃', 'A cradle in the mist'], level: 18, pays: { [diamonds]: 180, [battery]: 2, [masterBook]: 3, [exp]: 3200 }, tasks: [
    ['techs', 12, ['博士听见雾里有人唱摇篮曲。', '博士聽見霧裡有人唱搖籃曲。', 'The doctor hears a lullaby in the mist.'], { [genes]: 100 }],
    [{ stage: [6, 3] }, 1, ['唱歌的……是T？', '唱歌的……是T？', 'And the one who sings is… T?'], { [exp]: 1800, [sun]: 14000 }],
    ['floors', 30, ['越过树冠，才看得见摇篮在哪里。', '越過樹冠，才看得見搖籃在哪裡。', 'Above the trees you can see where the cradle hangs.'], { [genes]: 100 }],
    ['monsterStars', 2, ['小怪兽们想看看星星。', '小怪獸們想看看星星。', 'The little ones would love to see some stars.'], { [diamonds]: 80 }],
    ['stars', 40, ['雾里只有星光带路。', '霧裡只有星光帶路。', 'In the mist only stars show the way.'], { [fineBook]: 8 }],
    [{ stage: [6, 9] }, 1, ['摇篮空了，地上有一串小小的脚印。', '搖籃空了，地上有一串小小的腳印。', 'The cradle is empty, and there are tiny footprints.'], { [diamonds]: 100, [exp]: 2200 }],
  ] },
  { name: ['T的秘密', 'T的秘密', 'The secret of T'], level: 21, pays: { [diamonds]: 300, [battery]: 3, [masterBook]: 6, [exp]: 5000 }, tasks: [
    ['mainCity', 12, ['如果他们都回家，家要足够大。', '如果他們都回家，家要足夠大。', 'If all of them come home, it must be large enough.'], { [wood]: 20000, [stone]: 20000 }],
    [{ stage: [7, 3] }, 1, ['沙漠里，T背着一群小怪兽在找水。', '沙漠裡，T背著一群小怪獸在找水。', 'In the desert T carries the little ones and looks for water.'], { [exp]: 2600, [sun]: 20000 }],
    ['monsterLevel', 34, ['博士说：这次换我们帮他。', '博士說：這次換我們幫他。', 'This time we help him, says the doctor.'], { [slime]: 2 }],
    ['adventures', 8, ['古老的故事里，T曾经也是一颗没人要的蛋。', '古老的故事裡，T曾經也是一顆沒人要的蛋。', 'Old tales tell that T was once an egg nobody wanted.'], { [genes]: 150 }],
    ['monsterKinds', 15, ['每一颗蛋都该有个家。', '每一顆蛋都該有個家。', 'Every egg deserves a home.'], { [diamonds]: 120 }],
    [{ stage: [7, 9] }, 1, ['打败风沙，带大家回家——连T也一起。', '打敗風沙，帶大家回家——連T也一起。', 'Beat the sandstorm and bring everybody home. T too.'], { [diamonds]: 200, [exp]: 3000 }],
  ] },
];

export function JuqingMissionData(text: WriteText): Rows<'JuqingMissionData'> {
  // Filled by plain assignment, so a number used twice would silently replace the earlier row. The
  // numbering below prevents that as long as a chapter has fewer than 100 tasks.
  const rows: Rows<'JuqingMissionData'> = {};
  for (const [index, { name, level, pays, tasks }] of story.entries()) {
    // Chapters count from 1, while entries() counts from 0.
    const capid = index + 1;
    const entry = chapterRow(capid);
    // The same words serve every chapter; only the tasks have a line of story as their
    // description.
    const about: Words = ['完成本章的全部任务。', '完成本章的全部任務。', 'Finish all tasks of the chapter.'];
    // The chapter is itself a task with a total of 1, told from the others by the typeid CHAPTER.
    // It alone carries the player level: the third chapter becomes row 300 with openlv 6.
    rows[entry] = {
      capid,
      nameid: text(...name),
      desid: text(...about),
      tot: 1,
      jl: goodsText(pays),
      typeid: CHAPTER,
      openlv: level,
    };
    // Runs after the chapter's row is written and continues its numbers, so entry is the base for
    // both.
    for (const [at, [asks, tot, why, reward]] of tasks.entries()) {
      // Keys of taskKinds are strings, so an object can only be a stage. Because asks and isStage
      // are both constants, the compiler narrows asks from this flag in the two choices below.
      const isStage = typeof asks === 'object';
      // The 1 keeps the first task off the chapter's own row. In chapter 1, 'mainCity' with target
      // 2 lands in row 101 with tot 2, and the stage [1, 1], third in the list, in row 103 with
      // tot 1. For a stage the name does not use the target, and the typeid comes from the chapter
      // and place of the stage; otherwise the target is handed to the name and the typeid is the
      // id of the kind. An openlv of 0 leaves the level to the chapter's row.
      rows[entry + at + 1] = {
        capid,
        nameid: text(...(isStage ? stageTask(...asks.stage) : filled(taskKinds[asks].name, tot))),
        desid: text(...why),
        tot,
        jl: goodsText(reward),
        typeid: isStage ? jumpToStage(...asks.stage) : taskKinds[asks].id,
        openlv: 0,
      };
    }
  }
  return rows;
}

/** The row that stands for a whole chapter; those of its tasks follow. */
export function chapterRow(chapter: number): number {
  // Leaves 99 numbers for tasks: chapter 8 is row 800, and its six tasks take 801 to 806.
  return 100 * chapter;
}
