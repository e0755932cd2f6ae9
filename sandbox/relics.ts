import type { Words } from './tables/write';

/** The sacred relics of the local world: name and legend, from the first to the twelfth. */
// biome-ignore format: one relic a line reads like a table
export const relics: readonly { name: Words; about: Words }[] = [
  relic(['大地磐石', '大地磐石', 'Earthstone'], ['部落脚下的第一块石头。', '部落腳下的第一塊石頭。', 'The first stone on which the tribe stood.']),
  relic(['远古战鼓', '遠古戰鼓', 'Ancient war drum'], ['它一响，没有怪兽还能睡着。', '它一響，沒有怪獸還能睡著。', 'Once it sounds, no monster stays asleep.']),
  relic(['先知水晶', '先知水晶', "Seer's crystal"], ['看得见明天的天气。', '看得見明天的天氣。', "Shows tomorrow's weather."]),
  relic(['风神之羽', '風神之羽', 'Feather of the winds'], ['从来没有人见过那只鸟。', '從來沒有人見過那隻鳥。', 'Nobody has ever seen the bird.']),
  relic(['潮汐海螺', '潮汐海螺', 'Tidal conch'], ['把耳朵贴上去，能听见大海的心事。', '把耳朵貼上去，能聽見大海的心事。', 'Hold it to your ear and the sea tells its secrets.']),
  relic(['丰收陶罐', '豐收陶罐', 'Harvest jar'], ['怎么倒也倒不空。', '怎麼倒也倒不空。', 'However much is poured, it is never empty.']),
  relic(['部落王冠', '部落王冠', 'Tribal crown'], ['只有最爱笑的首领才戴得上。', '只有最愛笑的首領才戴得上。', 'It fits only the chief who laughs the most.']),
  relic(['巨兽獠牙', '巨獸獠牙', "Titan's fang"], ['巨兽说，是自己掉的。', '巨獸說，是自己掉的。', 'The titan says that it fell out by itself.']),
  relic(['烈日图腾', '烈日圖騰', 'Blazing sun'], ['阴天的时候，它替太阳上班。', '陰天的時候，它替太陽上班。', 'On cloudy days it stands in for the sun.']),
  relic(['火山之心', '火山之心', 'Heart of the volcano'], ['小心烫手。', '小心燙手。', 'Careful, it is hot.']),
  relic(['风暴之眼', '風暴之眼', 'Eye of the storm'], ['盯着它看，它会先眨眼。', '盯著它看，它會先眨眼。', 'Stare at it, and it will blink first.']),
  relic(['永冻冰晶', '永凍冰晶', 'Everlasting frost'], ['夏天最受欢迎的圣物。', '夏天最受歡迎的聖物。', 'The most popular relic in summer.']),
];

function relic(name: Words, about: Words): { name: Words; about: Words } {
  return { name, about };
}

/** What a unit of a relic is made of, by its place there. */
export const runes: readonly number[] = [21001, 21002, 21003, 21004, 21005, 21006];
/** What a relic needs to break through. */
export const relicHeart = 21010;

export const lastUnitLevel = 10;
/** As far as its skill rises. */
export const lastRelicLevel = 4;

export function unitId(relic: number, place: number, level: number): number {
  return 10000 * relic + 100 * place + level;
}

/** From three to six. */
export function placesOf(relic: number): number {
  return 3 + ((relic - 1) % 4);
}
