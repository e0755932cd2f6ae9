import { type SceneName, scenes, store } from '#engine';
import { CommonData } from '../src/core/CommonData';
import { KovData } from '../src/core/KovData';
import { Scut } from '../src/core/net/Scut';
import { ScutPre } from '../src/core/net/ScutPre';
import { whenTablesAreLoaded } from '../src/core/tables/tables';
import { settings } from '../src/settings';
import { LANGUAGES } from '../src/texts/section';
import type { View } from './view';

const HOME = 'Home_tribal_scene';
const layouts = Object.keys(import.meta.glob('../src/**/*.{scene,prefab}.tsx'));
const isThere = (layout: string): boolean => layouts.some((file) => file.endsWith(`/${layout}.tsx`));

/** Lets the developer in, past all login screens. The game has just started. */
export async function logIn({ language }: View): Promise<void> {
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
export async function open({ name, method, values }: View): Promise<void> {
  const isScene = isThere(`${name}.scene`);
  if (!isScene && !isThere(`${name}.prefab`)) throw new Error(`there is no scene or panel called ${name}`);
  await CommonData.onNewShowNextScene(isScene ? (name as SceneName) : HOME);
  if (isScene) return;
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
