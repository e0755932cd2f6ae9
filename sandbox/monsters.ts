/** The monsters of the local world: what pictures, skeletons and data tables have in common. */
export interface Monster {
  /**
   * Key of `monsters` and root of the skill ids, so changing it changes both. It must be unique: a
   * Map keeps the last of two rows with the same id and drops the earlier one without an error.
   * The numbers have gaps, such as the one between 10044 and 10049, so walk through the map rather
   * than counting upwards.
   */
  id: number;
  /** Simplified Chinese, traditional Chinese, English. */
  name: readonly [zh: string, zhTw: string, en: string];
  /** The drawing of its head, or of all of it: a name for `motif` of `resources/drawing.ts`. */
  motif: string;
  /**
   * Says which of the two `motif` shows. It has to be set by hand to suit the drawing, since
   * nothing here derives it from the motif's name: 'bear' is a head, but 'dragon' is a whole body.
   */
  form: 'head' | 'whole';
  /** Which way the drawing looks. */
  looks: 'front' | 'left';
  /** Fur or skin, a light tone for belly and shine, a dark one for outlines. */
  colours: { main: string; light: string; dark: string };
  /** Names the skeleton and, in battle, the way it fights. */
  boneid: number;
  /**
   * Either true or absent, never false: the type does not admit false, and `monster` leaves the
   * property out for those that stay on the ground. Test it for truth, not for being equal to
   * false.
   */
  flies?: true;
}

/**
 * The drawing's part of a row in the table. The third place may be left out and then means
 * 'front', so just the drawings that look left have to say so, as the hedgehog's does.
 */
type Drawing = [motif: string, form: Monster['form'], looks?: Monster['looks']];
/**
 * The order matters and the compiler cannot guard it, since all three are plain strings: swapping
 * light and dark still compiles and would give a monster pale outlines. Each place becomes a named
 * field in `Monster.colours`.
 */
type Colours = [main: string, light: string, dark: string];

/**
 * Turns one short row of the table into a full `Monster`, so that the rows stay on one line each.
 * The two numbers come first, id before boneid; they are equal for some monsters and differ for
 * others, as with 10001 and 1001, so a swap is easy to overlook and compiles too. The last
 * argument is the word 'flies' rather than true, which keeps a row readable.
 */
function monster(
  id: number,
  boneid: number,
  name: Monster['name'],
  [motif, form, looks = 'front']: Drawing,
  [main, light, dark]: Colours,
  flies?: 'flies',
): Monster {
  // Spreading undefined adds nothing, so without the last argument the object has no `flies` key
  // at all. Row 10013 passes 'flies' and gets `flies: true`; row 10001 does not and ends with its
  // boneid.
  return {
    id,
    name,
    motif,
    form,
    looks,
    colours: { main, light, dark },
    boneid,
    ...(flies && { flies: true }),
  };
}

/** Every monster by its id. */
// biome-ignore format: one monster a line reads like a table
export const monsters: ReadonlyMap<number, Monster> = new Map(
  [
    // Monsters that players collect.
    monster(10001, 1001, ['石拳熊', '石拳熊', 'Stonepaw'], ['bear', 'head'], ['#a56953', '#f3ad61', '#5c3729']),
    monster(10002, 1002, ['弹弓猴', '彈弓猴', 'Slingtail'], ['monkey-face', 'head'], ['#8a4b38', '#e3a58b', '#4a2419']),
    monster(10003, 1003, ['墨弹章鱼', '墨彈章魚', 'Inkburst'], ['living-octopus', 'whole'], ['#ff8257', '#ffc2a8', '#b3402a']),
    monster(10004, 1004, ['疾风虎', '疾風虎', 'Galefang'], ['tiger-face', 'head'], ['#ff822d', '#ffe3c4', '#7a3410']),
    monster(10005, 1005, ['狂角魔', '狂角魔', 'Ragehorn'], ['ogre', 'head'], ['#ca0b4a', '#f57a9e', '#321b41']),
    monster(10006, 10006, ['飞刺猬', '飛刺蝟', 'Quillby'], ['hedgehog', 'whole', 'left'], ['#f3ad61', '#ffdca8', '#6d4534']),
    monster(10007, 1006, ['竹棍熊猫', '竹棍熊貓', 'Bambash'], ['panda', 'head'], ['#4a4565', '#f4f4f4', '#2b2740']),
    monster(10008, 1007, ['回旋考拉', '迴旋考拉', 'Koaloop'], ['koala', 'head'], ['#9b9b9b', '#e0dfe6', '#4f4d57']),
    monster(10009, 10009, ['月兔医师', '月兔醫師', 'Moonhop'], ['rabbit-face', 'head'], ['#cdc4d6', '#fff1f5', '#7b6c8f']),
    monster(10010, 1008, ['星角兽', '星角獸', 'Starhorn'], ['unicorn', 'head', 'left'], ['#e1d8ec', '#ffffff', '#7d5fb2']),
    monster(10011, 1009, ['撼地猛犸', '撼地長毛象', 'Trunkquake'], ['mammoth', 'whole', 'left'], ['#a56953', '#d3a28e', '#5c3729']),
    monster(10012, 1010, ['毒伞菇', '毒傘菇', 'Sporecap'], ['living-mushroom', 'whole'], ['#f8312f', '#ffe0b8', '#8c1d1c']),
    monster(10013, 1011, ['夜眼枭', '夜眼梟', 'Duskowl'], ['owl', 'whole'], ['#6d4534', '#f3c98b', '#3b2219'], 'flies'),
    monster(10014, 10014, ['幻火狐', '幻火狐', 'Emberfox'], ['fox', 'head'], ['#ff822d', '#ffdca8', '#7a3410']),
    monster(10015, 1012, ['向阳花灵', '向陽花靈', 'Sunpetal'], ['living-sunflower', 'whole'], ['#44911b', '#fcd53f', '#28570f']),
    monster(10016, 10016, ['雷光水母', '雷光水母', 'Voltjelly'], ['living-jellyfish', 'whole'], ['#1f5fe0', '#a5c3ff', '#12337a'], 'flies'),
    monster(10017, 1013, ['焰息龙', '焰息龍', 'Cinderwhelp'], ['dragon-face', 'head', 'left'], ['#00c462', '#fcd53f', '#0b6b3d']),
    monster(10018, 1014, ['爆弹浣熊', '爆彈浣熊', 'Boombandit'], ['raccoon', 'head'], ['#9b9b9b', '#e6e6e6', '#3a3838']),
    monster(10019, 1015, ['长舌蛙', '長舌蛙', 'Lashfrog'], ['frog', 'head'], ['#00c462', '#fcd53f', '#0b6b3d']),
    monster(10020, 10020, ['刺炮仙人掌', '刺炮仙人掌', 'Cactillery'], ['living-cactus', 'whole'], ['#86d72f', '#d3f7a0', '#3f7a12']),
    monster(10021, 10021, ['磐甲龟', '磐甲龜', 'Shellguard'], ['turtle', 'whole', 'left'], ['#86d72f', '#d3f7a0', '#0b6b4a']),
    monster(10022, 1567, ['影爪猫', '影爪貓', 'Shadowclaw'], ['cat-face', 'head'], ['#ffb02e', '#fff0c9', '#8a4a09']),
    monster(10023, 80013, ['冰歌企鹅', '冰歌企鵝', 'Hymnguin'], ['penguin', 'whole'], ['#533566', '#ffffff', '#2e1b3b']),
    monster(10024, 80016, ['雷核机偶', '雷核機偶', 'Relicbot'], ['robot', 'head'], ['#b4acbc', '#e6f6ff', '#4c4555']),
    monster(10025, 80025, ['弹跳仓鼠', '彈跳倉鼠', 'Zipcheek'], ['hamster', 'head'], ['#f3ad61', '#fff0dc', '#8c5420']),
    monster(10026, 80026, ['撼山猩', '撼山猩', 'Quakefist'], ['gorilla', 'whole', 'left'], ['#636363', '#a8a8a8', '#2d2c2c']),
    monster(10027, 10027, ['炎羽凤', '炎羽鳳', 'Ashwing'], ['phoenix-bird', 'whole'], ['#f92f60', '#ffd24a', '#8f1433'], 'flies'),
    monster(10028, 80027, ['毒骨灵', '毒骨靈', 'Gloomskull'], ['skull', 'head'], ['#d9d5e0', '#ffffff', '#4c3f5e']),
    monster(10029, 80030, ['织毒蛛', '織毒蛛', 'Venomweave'], ['living-spider', 'whole'], ['#635994', '#b3a9e0', '#322a59']),
    monster(10030, 80033, ['南瓜灯怪', '南瓜燈怪', 'Lanternjack'], ['jack-o-lantern', 'head'], ['#ff8257', '#ffd9a0', '#7d2f14']),
    monster(10031, 80035, ['迷梦月灵', '迷夢月靈', 'Dreamoon'], ['new-moon-face', 'head'], ['#8d65c5', '#d9c2ff', '#4b2d7a'], 'flies'),
    monster(10032, 10032, ['逐风狼', '逐風狼', 'Windfang'], ['wolf', 'head'], ['#9b9b9b', '#f0f0f0', '#4a4a4a']),
    monster(10033, 10033, ['嬉闹幽灵', '嬉鬧幽靈', 'Peekaboo'], ['ghost', 'whole'], ['#f4f4f4', '#ffffff', '#7a7a8c'], 'flies'),
    monster(10034, 80038, ['霜拳白熊', '霜拳白熊', 'Frostpaw'], ['polar-bear', 'head'], ['#e9edf2', '#ffffff', '#6f7f94']),
    monster(10035, 10035, ['惑心乌贼', '惑心烏賊', 'Hushquid'], ['squid', 'whole'], ['#f70a8d', '#ffb0dc', '#86024b']),
    monster(10036, 10036, ['泥鼻猪', '泥鼻豬', 'Mudsnout'], ['pig-face', 'head'], ['#ff8687', '#ffd0d1', '#a53c46']),
    monster(10037, 10037, ['骨棒犬', '骨棒犬', 'Bonehound'], ['dog-face', 'head'], ['#f3c98b', '#fff3df', '#6d4534']),
    monster(10038, 10038, ['巨钳蟹', '巨鉗蟹', 'Clampcrab'], ['living-crab', 'whole'], ['#f8312f', '#ff9a98', '#8c1d1c']),
    monster(10039, 10039, ['战鼓牛', '戰鼓牛', 'Drumhoof'], ['cow-face', 'head'], ['#e6e6e6', '#ffc2c3', '#4a4a4a']),
    monster(10040, 10040, ['冲牙野猪', '衝牙野豬', 'Tuskrush'], ['boar', 'head', 'left'], ['#6d4534', '#b58672', '#3b2219']),
    monster(10041, 10041, ['雷吼狮', '雷吼獅', 'Roarmane'], ['lion', 'head'], ['#ffb02e', '#fff0c9', '#6d4534']),
    monster(10042, 10042, ['坚果鼠', '堅果鼠', 'Nutnibble'], ['mouse-face', 'head'], ['#cdc4d6', '#ffd0d8', '#7b6c8f']),
    monster(10043, 10043, ['暴牙龙', '暴牙龍', 'Chomprex'], ['t-rex', 'whole', 'left'], ['#00c462', '#b5f5cf', '#0b6b3d']),
    monster(10044, 10044, ['夜翼蝠', '夜翼蝠', 'Nightswoop'], ['bat', 'whole'], ['#a56953', '#d9a893', '#4a2a1e'], 'flies'),
    monster(10049, 10049, ['巨石像', '巨石像', 'Cragface'], ['moai', 'head', 'left'], ['#9b9b9b', '#d3d3d3', '#4f4d57']),
    monster(10051, 10051, ['雪球怪', '雪球怪', 'Snowlob'], ['snowman-without-snow', 'whole'], ['#f4f8ff', '#ffffff', '#3f6f9e']),

    // Slimes: other monsters eat them to grow.
    monster(30001, 30001, ['金史莱姆', '金史萊姆', 'Gold Slime'], ['slime-gold', 'whole'], ['#ffc42e', '#fff3b8', '#a5610a']),
    monster(30002, 30002, ['蓝史莱姆', '藍史萊姆', 'Blue Slime'], ['slime-blue', 'whole'], ['#35a7ff', '#c9ebff', '#125a9e']),
    monster(30003, 30003, ['绿史莱姆', '綠史萊姆', 'Green Slime'], ['slime-green', 'whole'], ['#62d13c', '#dcffc2', '#2b7a17']),

    // Bosses, and the guardian who helps new players.
    monster(60001, 40001, ['熔岩巨兽', '熔岩巨獸', 'Magmaroth'], ['living-volcano', 'whole'], ['#433b6b', '#ff822d', '#241c42']),
    monster(60104, 60104, ['远古青龙', '遠古青龍', 'Elder Wyrm'], ['dragon', 'whole', 'left'], ['#00c462', '#fcd53f', '#0b6b3d']),
    monster(70004, 70004, ['守护雷龙', '守護雷龍', 'Elder Longneck'], ['sauropod', 'whole', 'left'], ['#00c462', '#b5f5cf', '#0b6b3d']),
  ].map((one) => [one.id, one]),
);

/**
 * The base ids of a monster's normal attack, passive and star skill; a digit for the level follows them in
 * skill ids. Their icons stand at "monsterKill/" and the base id.
 */
export function skillsOf(monster: Monster): [normal: number, passive: number, star: number] {
  // Multiplying by 100 frees two digits at the end for the kind of skill. The id is used and not
  // the boneid: monster 10002 has boneid 1002, but its skills start from 1000200.
  const first = monster.id * 100;
  // Monster 10001 gets 1000101, 1000102 and 1000103. The order is fixed by the return type, and
  // callers take the skills by position. With a level of 3 appended, the passive one becomes
  // 10001023.
  return [first + 1, first + 2, first + 3];
}

/** Whose skill a base id belongs to. */
export function ownerOf(skill: number): number {
  // Undoes `skillsOf` by cutting off the two digits of the kind: 1000102 gives 10001. The level
  // digit must be gone before, because 10001023 would give 100010, which is no monster in the
  // table. Whether the result exists is not checked, so look it up in `monsters` and expect
  // undefined for a foreign id.
  return Math.floor(skill / 100);
}
