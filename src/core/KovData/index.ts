import * as dragonBones from './dragon-bones';
import * as duration from './duration';
import * as music from './music';
import { panelLoadFunc } from './panels';
import * as pictures from './pictures';
import * as skeletons from './skeletons';
import { slots } from './slots';

/** Opens panels, puts skeletons and pictures into components, and holds what screens leave for each other. */
export const KovData = Object.assign(slots, {
  ...dragonBones,
  ...duration,
  ...music,
  panelLoadFunc,
  ...pictures,
  ...skeletons,
});
