/** Where the screens stand that the tutorial leads through, for the expressions that name their parts. */
export const TOWN = 'Canvas/Home_amphibious_scene/view/contentFirst';
export const MENU = 'Canvas/loadNodeB/UI_scene';
/**
 * Ends in a component, not in a node like the others, so it can only be followed by a field such
 * as `.buttonList[0]`, not by a further `/child`.
 */
export const RING = `${MENU}/middlebutton.getComponent("middlebutton")`;
export const CITY = 'Canvas/loadNode/newCityBulidScene';
export const DRAW = 'Canvas/loadNode/chouKa';
export const FORMATION = 'Canvas/loadNode/newBuzheng';
export const TEAM = `${FORMATION}/pgView/view/content/bg1/layer1/node1`;
export const SKILLS = 'Canvas/bottem/newControlNode';
export const ROSTER = 'Canvas/PetScene';
export const DETAIL = `${ROSTER}/newMonsterInfoLayer/BG`;
/**
 * food.ts hands this to `scenes.running.find`, as it does `STRENGTHENING`, so both must stay plain
 * paths.
 */
export const LEVEL_UP = `${ROSTER}/levup`;
export const TOTEMS = 'Canvas/loadNode/totemChoose';
export const STRENGTHENING = 'Canvas/loadNode/totemLevelUp';
export const STORY = 'Canvas/loadNode/MainTaskmissionScene';
export const STORY_LIST = `${STORY}/bg/scrollview/view/content`;
