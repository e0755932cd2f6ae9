/*
 * Describes the kinds of tiles once, for two tables. `GridInfoData` writes a row for each kind
 * with its texts and flags, while `CopyGridData` looks a kind up by the id behind a letter of the
 * boards and copies its `event` and `name` to the tile. The key in `tileKinds` is therefore what
 * ties drawing, tile and kind together. A kind that a board still uses cannot be removed: the
 * lookup there would find nothing, and reading `event` from it would throw.
 */
import type { TileKindRow } from '../../src/core/tables/rows';
import { keyed, type Rows, type Words, type WriteText } from './write';

/**
 * What a kind of tile says and does. The id is not a field but the key in `tileKinds`, and `event`
 * does not identify a kind: 101, 201, 202, 203 and 205 all have event 1, and 204, 206 and 207
 * share event 13.
 */
interface TileKind {
  /** What happens there, as `type` of the board's tiles. */
  event: number;
  /**
   * Used twice: in the row of the kind and in the row of each tile of that kind, so a new name
   * shows up in both tables.
   */
  name: Words;
  /**
   * Goes into the row of the kind only. The tiles of the boards get one common text in its place.
   */
  about: Words;
  /** What the player reads there. The server fills the places. */
  dialog?: Words;
  /**
   * Becomes `trigger` 1, and 0 when left out. The type allows no `false`, so there is one way to
   * say no. Wild and elite monsters, the boss and the bandit have it.
   */
  stops?: true;
  /**
   * Becomes `canSel` 1, and 0 when left out. Only the wishing well has it, whose dialog is a
   * question to the player.
   */
  asks?: true;
}

/**
 * Shared by the kinds that simply hand something over, such as the berry bush and the chests, so a
 * change here reaches all of them. {0} has to stay in each of the three languages, or what was
 * found would be missing from that text. Other dialogs write some numbers out, like the 3 battles
 * of the ancient stone, and those have to be changed in each language by hand.
 */
const found: Words = ['你获得了{0}！', '你獲得了{0}！', 'You got {0}!'];

/** The kinds of tiles of the adventure boards. */
export const tileKinds: Record<number, TileKind> = {
  101: {
    event: 1,
    name: ['野果丛', '野果叢', 'Berry bush'],
    about: [
      '路边的野果丛，藏着一点小收获。',
      '路邊的野果叢，藏著一點小收穫。',
      'A bush by the way that hides a little something.',
    ],
    dialog: found,
  },
  102: {
    event: 2,
    name: ['神秘宝箱', '神秘寶箱', 'Mystery chests'],
    about: [
      '几个宝箱，只能打开一个。',
      '幾個寶箱，只能打開一個。',
      'Several chests, but you may open only one.',
    ],
    dialog: found,
  },
  104: {
    event: 4,
    name: ['古老石碑', '古老石碑', 'Ancient stone'],
    about: ['读懂碑文的人会得到祝福。', '讀懂碑文的人會得到祝福。', 'Whoever reads its runes is blessed.'],
    dialog: [
      '碑文亮了起来，队伍的防御力提高了{0}，持续3场战斗。',
      '碑文亮了起來，隊伍的防禦力提高了{0}，持續3場戰鬥。',
      'The runes light up. The defence of your team rises by {0} for 3 battles.',
    ],
  },
  105: {
    event: 5,
    name: ['流浪商人', '流浪商人', 'Wandering trader'],
    about: [
      '商人的背包里总有好东西。',
      '商人的背包裡總有好東西。',
      "There is always something good in the trader's pack.",
    ],
  },
  106: {
    event: 6,
    name: ['传送门', '傳送門', 'Portal'],
    about: [
      '踏进去，会到达另一个地方。',
      '踏進去，會到達另一個地方。',
      'Step in and come out somewhere else.',
    ],
    dialog: [
      '一阵眩晕，你被传送走了！',
      '一陣眩暈，你被傳送走了！',
      'Everything spins, and you are somewhere else!',
    ],
  },
  108: {
    event: 8,
    name: ['野生怪兽', '野生怪獸', 'Wild monsters'],
    about: [
      '挡路的怪兽，打败它们才能前进。',
      '擋路的怪獸，打敗牠們才能前進。',
      'They block the way until you beat them.',
    ],
    stops: true,
  },
  109: {
    event: 9,
    name: ['精英怪兽', '精英怪獸', 'Elite monsters'],
    about: [
      '更强的怪兽，也有更好的奖励。',
      '更強的怪獸，也有更好的獎勵。',
      'Stronger monsters with better rewards.',
    ],
    stops: true,
  },
  110: {
    event: 10,
    name: ['首领', '首領', 'Boss'],
    about: ['打败首领，完成这次冒险。', '打敗首領，完成這次冒險。', 'Beat the boss to finish the adventure.'],
    stops: true,
  },
  111: {
    event: 11,
    name: ['强盗', '強盜', 'Bandit'],
    about: ['要么交出过路费，要么打一架。', '要麼交出過路費，要麼打一架。', 'Pay the toll or fight.'],
    stops: true,
  },
  112: {
    event: 12,
    name: ['冒险者', '冒險者', 'Adventurer'],
    about: [
      '遇到另一位冒险者，交个朋友吧。',
      '遇到另一位冒險者，交個朋友吧。',
      'Another adventurer. Make a friend!',
    ],
    dialog: ['{0}成为了你的好友。', '{0}成為了你的好友。', '{0} is your friend now.'],
  },
  114: {
    event: 14,
    name: ['治疗泉水', '治療泉水', 'Healing spring'],
    about: [
      '清凉的泉水，恢复整支队伍的血量。',
      '清涼的泉水，恢復整支隊伍的血量。',
      'Cool water that heals your whole team.',
    ],
    dialog: ['队伍恢复了{0}的血量。', '隊伍恢復了{0}的血量。', 'Your team regains {0} health.'],
  },
  115: {
    event: 15,
    name: ['复活祭坛', '復活祭壇', 'Reviving altar'],
    about: [
      '让一只倒下的怪兽重新站起来。',
      '讓一隻倒下的怪獸重新站起來。',
      'Brings one fallen monster back to its feet.',
    ],
    dialog: [
      '祭坛的光芒恢复了{0}的血量。',
      '祭壇的光芒恢復了{0}的血量。',
      'The light of the altar restores {0} health.',
    ],
  },
  116: {
    event: 16,
    name: ['冒险营地', '冒險營地', 'Camp'],
    about: ['在篝火旁邀请好友同行。', '在篝火旁邀請好友同行。', 'Invite friends to join you at the fire.'],
  },
  119: {
    event: 19,
    name: ['智慧老树', '智慧老樹', 'Wise old tree'],
    about: [
      '答对老树的问题，就有奖励。',
      '答對老樹的問題，就有獎勵。',
      "Answer the tree's question and it rewards you.",
    ],
  },
  122: {
    event: 22,
    name: ['幸运骰子', '幸運骰子', 'Lucky die'],
    about: ['再掷一次骰子！', '再擲一次骰子！', 'Roll the die once more!'],
  },
  118: {
    event: 18,
    name: ['训练木桩', '訓練木樁', 'Training post'],
    about: ['队伍在这里练上几招。', '隊伍在這裡練上幾招。', 'Your team practises a trick or two.'],
    dialog: ['队伍获得了{0}经验。', '隊伍獲得了{0}經驗。', 'Your team gains {0} experience.'],
  },
  124: {
    event: 24,
    name: ['骰子匠人', '骰子匠人', 'Dice carver'],
    about: [
      '他总会送给路人一颗万能骰子。',
      '他總會送給路人一顆萬能骰子。',
      'He gives a universal die to all who pass.',
    ],
    dialog: [
      '匠人送给你{0}颗万能骰子。',
      '匠人送給你{0}顆萬能骰子。',
      'The carver gives you {0} universal die.',
    ],
  },
  125: {
    event: 25,
    name: ['彩虹', '彩虹', 'Rainbow'],
    about: ['站在彩虹下，勇气倍增。', '站在彩虹下，勇氣倍增。', 'Whoever stands below it grows brave.'],
    dialog: [
      '队伍的攻击力提高了{0}，持续3场战斗。',
      '隊伍的攻擊力提高了{0}，持續3場戰鬥。',
      'The attack of your team rises by {0} for 3 battles.',
    ],
  },
  126: {
    event: 26,
    name: ['春风', '春風', 'Spring wind'],
    about: [
      '春风吹过，果子又长了出来。',
      '春風吹過，果子又長了出來。',
      'It blows, and all bushes bear fruit again.',
    ],
    dialog: [
      '春风吹过，{0}丛野果又成熟了。',
      '春風吹過，{0}叢野果又成熟了。',
      'The wind blows. Bushes that bear fruit again: {0}.',
    ],
  },
  127: {
    event: 27,
    name: ['十字路口', '十字路口', 'Crossroads'],
    about: [
      '每条小路都会回到这里，只有一条通向远方。',
      '每條小路都會回到這裡，只有一條通向遠方。',
      'Every path leads back here, except for one.',
    ],
    dialog: ['你在路标下捡到了{0}。', '你在路標下撿到了{0}。', 'Below the signpost you find {0}.'],
  },
  201: {
    event: 1,
    name: ['阳光雨', '陽光雨', 'Sun shower'],
    about: [
      '接住落下的阳光，越多越好。',
      '接住落下的陽光，越多越好。',
      'Catch as many falling suns as you can.',
    ],
    dialog: found,
  },
  202: {
    event: 1,
    name: ['包子铺', '包子鋪', 'Bun stall'],
    about: [
      '大口吃包子，吃得越多经验越多。',
      '大口吃包子，吃得越多經驗越多。',
      'Eat buns. The more you eat, the more experience you get.',
    ],
    dialog: found,
  },
  203: {
    event: 1,
    name: ['遗落的行囊', '遺落的行囊', 'Lost backpack'],
    about: ['不知是谁落下的行囊。', '不知是誰落下的行囊。', 'Somebody left it behind.'],
    dialog: found,
  },
  204: {
    event: 13,
    name: ['迷雾', '迷霧', 'Mist'],
    about: ['雾里什么都可能发生。', '霧裡什麼都可能發生。', 'Anything may happen in there.'],
    dialog: ['你在雾中摸到了{0}。', '你在霧中摸到了{0}。', 'In the mist you find {0}.'],
  },
  205: {
    event: 1,
    name: ['许愿池', '許願池', 'Wishing well'],
    about: ['投入阳光，许一个愿望。', '投入陽光，許一個願望。', 'Throw in some sunshine and make a wish.'],
    dialog: [
      '投入{0}阳光，许一个愿望吗？',
      '投入{0}陽光，許一個願望嗎？',
      'Throw in {0} sunshine and make a wish?',
    ],
    asks: true,
  },
  206: {
    event: 13,
    name: ['捕兽陷阱', '捕獸陷阱', 'Trap'],
    about: ['小心脚下！', '小心腳下！', 'Watch your step!'],
    dialog: [
      '哎呀！队伍踩中了陷阱，损失{0}的血量。',
      '哎呀！隊伍踩中了陷阱，損失{0}的血量。',
      'Ouch, a trap! Your team loses {0} health.',
    ],
  },
  207: {
    event: 13,
    name: ['神秘脚印', '神秘腳印', 'Strange footprints'],
    about: [
      '跟着脚印走，看看通向哪里。',
      '跟著腳印走，看看通向哪裡。',
      'Follow them and see where they lead.',
    ],
    dialog: ['脚印的尽头藏着{0}。', '腳印的盡頭藏著{0}。', 'At the end of the trail you find {0}.'],
  },
};

/**
 * Writes one row for each kind, whether or not a board uses it. `event` is left out here, because
 * it belongs to the tiles. JavaScript walks whole-number keys in rising order, so the rows come as
 * 116, 118, 119, 122, although 118 is written after 122 above.
 */
export function GridInfoData(text: WriteText): Rows<'GridInfoData'> {
  // `Object.entries` gives the keys as strings, hence the `Number`. A kind without a dialog, like
  // the trader or the camp, still fills the field, with what `text` returns for an empty string.
  return keyed(
    'id',
    Object.entries(tileKinds).map(
      ([id, { name, about, dialog, stops, asks }]): TileKindRow => ({
        id: Number(id),
        NameId: text(...name),
        DesId: text(...about),
        trigger: stops ? 1 : 0,
        canSel: asks ? 1 : 0,
        dialog: dialog ? text(...dialog) : text(''),
      }),
    ),
  );
}
