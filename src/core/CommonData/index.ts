import * as adventure from './adventure';
import * as battle from './battle';
import * as capture from './capture';
import * as device from './device';
import * as handover from './handover';
import * as language from './language';
import * as lookups from './lookups';
import * as player from './player';
import * as preferences from './preferences';
import * as sceneSwitch from './sceneSwitch';
import * as screen from './screen';
import * as shop from './shop';
import { state } from './state';
import * as store from './store';
import * as text from './text';
import * as time from './time';

/**
 * The state of the run and all helpers around it, as one object. Each topic has a file here that exports its
 * functions; inside this folder, import those and `state` directly.
 */
export const CommonData = Object.assign(state, {
  ...adventure,
  ...battle,
  ...capture,
  ...device,
  ...handover,
  ...language,
  ...lookups,
  ...player,
  ...preferences,
  ...sceneSwitch,
  ...screen,
  ...shop,
  ...store,
  ...text,
  ...time,
});
