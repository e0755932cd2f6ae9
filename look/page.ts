/**
 * Leads developers straight to a screen: an address such as "/#BagScene en" names it. In the console, `look` has what
 * tries things out: `look.Scut.send({ ActionId: 2001 })`.
 */

import '../src/main';
import { clock, type Point, type SceneName, scenes, screen, store } from '#engine';
import { CommonData } from '../src/core/CommonData';
import { KovData } from '../src/core/KovData';
import { Scut } from '../src/core/net/Scut';
import { ScutPre } from '../src/core/net/ScutPre';
import { whenTablesAreLoaded } from '../src/core/tables/tables';
import { isBusy } from '../src/engine/platform/busy';
import { nodesUnder } from '../src/engine/touch/hits';
import { settings } from '../src/settings';
import { LANGUAGES } from '../src/texts/section';
import { findShown, touchPoint } from '../test/eyes';
import { readView, type View } from './view';

const HOME = 'Home_tribal_scene';
const sceneFiles = Object.keys(import.meta.glob('../src/**/*.scene.tsx'));

/** Past all login screens. */
async function logIn({ language }: View): Promise<void> {
  if (language) store.set('language', String(LANGUAGES.indexOf(language)));
  CommonData.initLanguageFunc(store.get('language'));
  // It would go on to the login screens.
  scenes.running.at('Canvas').need('Login').destroy();
  const { Data: login } = await ScutPre.ask({ ActionId: 1004, ...settings.developer?.account });
  const [server] = login.ServerItem;
  if (!server) throw new Error('there is no game server');
  Scut.setUrl(server.ServerUrl);
  const { Data: entry } = await Scut.ask({
    ActionId: 1016,
    Token: login.Token,
    ServerId: server.ServerId,
    DeviceType: CommonData.getDeviceType(),
  });
  Scut.Params.bind(entry.UserId, entry.SessionId);
  Object.assign(CommonData, { _isLogin: true, _ServerId: server.ServerId, _UserId: entry.UserId });
  CommonData.updateGuid(50, 1);
  await whenTablesAreLoaded();
}

/** Opens a scene, or a panel at home. */
async function open({ name, method, values }: View): Promise<void> {
  const isScene = sceneFiles.some((file) => file.endsWith(`/${name}.scene.tsx`));
  await CommonData.onNewShowNextScene(isScene ? (name as SceneName) : HOME);
  if (isScene) return;
  await rest(0);
  // Its type knows which panel takes which values; here they come from outside.
  const opened = Reflect.apply(KovData.panelLoadFunc, null, [
    scenes.running,
    `prefabs/${name}`,
    method,
    ...values,
  ]);
  // What goes wrong is in the log.
  opened.catch(() => {});
}

/** Until nothing is on its way, and for so many seconds more, in which things come to their places. */
async function rest(seconds = 0.7): Promise<void> {
  for (let still = 0; still <= seconds; still += 0.1) {
    await clock.wait(0.1);
    if (isBusy()) still = 0;
  }
}

/** Where on the page something can be tapped that has this path or reads so. */
function placeOf(what: string): Point {
  const { running } = scenes;
  const { x, y } = touchPoint(findShown(running, what), (left, bottom) => nodesUnder(running, left, bottom));
  const unit = innerWidth / screen.width;
  return { x: x * unit, y: (screen.height - y) * unit };
}

const look = { CommonData, KovData, Scut, scenes, logIn, open, rest, placeOf };
export type Look = typeof look;
Object.assign(globalThis, { look });

addEventListener('hashchange', () => location.reload());
const view = readView(decodeURIComponent(location.hash.slice(1)));
if (view) {
  await logIn(view);
  await open(view);
}
