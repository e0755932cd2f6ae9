import { clock, foreground, log, type SceneName, scenes } from '#engine';
import { phrase } from '../../texts/phrases';
import { dymaicLoader } from '../common/dymaicLoader';
import { NO_CODE } from '../net/codes';
import { Scut } from '../net/Scut';
import { openLogin } from '../net/session';
import { getSelectServer } from './device';
import { state } from './state';

declare module '../records' {
  interface GameReplies {
    4001: null;
  }
}

const HOME = 'Home_tribal_scene';

/** What screens also call some scenes. */
const otherNames = { Battle: 'NewBattle', ShopScene: 'NewShopScene' } as const;
type OtherName = keyof typeof otherNames;

/** Nobody comes back to these, where the same would be fought once more, but to where the battle began. */
export const BATTLES = ['NewBattle', 'Battle'];

/** After so many milliseconds in the background the home is brought up to date, or the player logs in anew. */
const HOME_IS_STALE = 300_000;
const SESSION_IS_STALE = 3_600_000;

/** Needs no session, and what was drawn there exists nowhere else. */
const EDITOR = 'HexEditor';

/** Leaves for another scene and keeps the way back as it is. Out of a battle, it leads to where that began. */
export function onShowNextScene(scene: SceneName | OtherName): void {
  const next = sceneOf(scene);
  if (BATTLES.includes(scenes.running.name) && next !== field) pushScennName(field);
  leaveFor(next, null);
}

/**
 * Leaves for another scene; settles when that runs. Back buttons then lead to the scene that was left. To go
 * back, ask for `goBackSceneName()` without a push.
 */
export function onNewShowNextScene(scene: SceneName | OtherName, push = true): Promise<void> {
  const { name } = scenes.running;
  const left = BATTLES.includes(name) ? field : (name as SceneName);
  const next = sceneOf(scene);
  return new Promise((arrived) => {
    leaveFor(next, () => {
      arrived();
      if (!push || left === HOME) updataGoBackScene();
      else if (next !== HOME && left !== next) pushScennName(left);
    });
  });
}

function sceneOf(name: SceneName | OtherName): SceneName {
  return name in otherNames ? otherNames[name as OtherName] : (name as SceneName);
}

/** Shows the loading panel, which asks the server for what the scene begins with, and changes to it. */
async function leaveFor(scene: SceneName, onArrival: (() => void) | null): Promise<void> {
  const loader = dymaicLoader.instance;
  const { running } = scenes;
  if (!scenes.has(scene)) {
    loader.sayToCome(scene, running);
    return;
  }
  state._nextScene = scene;
  state.onSceneLoadSuc = onArrival;
  const panel = await loader.load('prefabs/loading', running);
  if (!panel) return;
  // One that shows already begins anew: the player gets where he was to go last.
  panel.active = false;
  panel.active = true;
}

/**
 * Changes to a scene at once, without the loading panel and a first reply. Battles end that way. "Battle" is the older
 * battle here.
 */
export async function openScene(name: SceneName | OtherName): Promise<void> {
  const { running } = scenes;
  const scene = scenes.has(name as SceneName) ? (name as SceneName) : sceneOf(name);
  if (!scenes.has(scene)) {
    dymaicLoader.instance.sayToCome(scene, running);
    return;
  }
  try {
    await scenes.load(scene);
  } catch (error) {
    log.error(`the scene ${scene} cannot be loaded`, error);
    if (running.exists) tellNoArrival();
  }
}

/** The files of a scene did not come. It is told like a refusal, after which a battle that is over leads out once more. */
export function tellNoArrival(): void {
  Scut.events.showError(NO_CODE, phrase('AutoTrans.D4016019'), null, 0);
}

export function getNextScene(): SceneName | null | undefined {
  return state._nextScene;
}

/** Screens say here when they load; the scene switch has a panel of its own. */
export function showLoading(_on: boolean): void {}

// ---------------------------------------------------------------------------------------------------------
// The way back

/** Whichever way a player comes here, his walk begins anew. */
const STARTS = ['Login', 'LogRegister', HOME];

/** Where the battle began that runs. */
let field: SceneName = HOME;

scenes.onChange((name) => {
  if (BATTLES.includes(name)) return;
  field = name as SceneName;
  if (!STARTS.includes(name)) return;
  field = HOME;
  state._gobackSceneName = [HOME];
  state._scene_page = 1;
});

export function pushScennName(name: SceneName): void {
  const names = state._gobackSceneName;
  if (name !== names[0] && name !== names.at(-1)) names.push(name);
}

export function getHaveBcakScene(): boolean {
  return state._gobackSceneName.length > 1;
}

/** Where a back button leads: not to where the player is already, as when a jump has brought him there. */
export function goBackSceneName(): SceneName {
  if (state._gobackSceneName.at(-1) === scenes.running.name) state._gobackSceneName.pop();
  if (!getHaveBcakScene()) state._gobackSceneName = [HOME];
  return state._gobackSceneName.at(-1) ?? HOME;
}

/** The scene that back buttons led to has been reached. */
export function updataGoBackScene(): void {
  if (getHaveBcakScene()) state._gobackSceneName.pop();
  else state._gobackSceneName = [HOME];
  state._scene_page = 1;
}

// ---------------------------------------------------------------------------------------------------------
// Background and foreground

let stopListening = (): void => {};

/** From now on the game looks after what has grown old while the phone showed something else. */
export function initBackGroundFunction(): void {
  stopListening();
  stopListening = foreground.onChange((on) => {
    if (on) comeBack();
    else state._tmpTime = clock.now();
  });
}

function comeBack(): void {
  if (state._tmpTime === undefined) return;
  const away = clock.now() - state._tmpTime;
  // Below 0 the player has set the clock back meanwhile, and all times at home are wrong.
  const isHomeStale = away < 0 || away >= HOME_IS_STALE;
  const { name } = scenes.running;
  if (away >= SESSION_IS_STALE && name !== EDITOR) openLogin();
  else if (isHomeStale && name === HOME) Scut.send({ ActionId: 2001 });
}

// ---------------------------------------------------------------------------------------------------------
// Load times, in seconds; only those of browsers are reported

export function seed4001(seconds: number, name: string): void {
  if (getSelectServer() === 1001)
    Scut.ask({ ActionId: 4001, Time: seconds, Des: name }, { isAwaited: false });
  else log.info('apk不需要');
}

/** Keeps a load time until somebody can report it. */
export function addLoadingTime(seconds: number, name: string): void {
  const known = state._loadingTime.find(({ Des }) => Des === name);
  if (known) known.Time = seconds;
  else state._loadingTime.push({ Des: name, Time: seconds });
}

export function seed4001_2(): void {
  for (const { Time, Des } of state._loadingTime.splice(0)) seed4001(Time, Des);
}
