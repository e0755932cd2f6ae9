import { type DragonBones, loadSkeleton, type Moment, resources } from '#engine';
import { logged, never } from './promises';

type Listener = (moment: Moment) => void;

/** Shows the skeleton that lies in a folder. An empty animation stands for the skeleton's own. */
export function _set_loader_dragonBones(
  display: DragonBones,
  folder: string,
  animation: string,
  loop: boolean,
): Promise<void> {
  return logged(show(display, folder, animation, loop)).catch(never<void>);
}

/** Calls back when the animation has come to its end, and at each of its events of one name. */
export function _set_loader_dragonBones_listen(
  display: DragonBones,
  folder: string,
  animation: string,
  onComplete: (() => void) | null,
  loop = false,
  onEvent?: Listener,
  eventName = '',
): void {
  const hear: Listener = (moment) => {
    if (moment.event === eventName) onEvent?.(moment);
  };
  listen(display, 'event', hear);
  logged(show(display, folder, animation, loop, onComplete ?? undefined));
}

/** Tells one listener the next end of an animation, and another one every end. */
export function _set_loader_dragonBones_listen2<Target extends object>(
  display: DragonBones,
  folder: string,
  animation: string,
  loop: boolean,
  once: ((this: Target, moment: Moment) => void) | null,
  every: ((this: Target, moment: Moment) => void) | null,
  target: Target,
): void {
  let isFirst = true;
  listen(display, 'end', (moment) => {
    if (isFirst) once?.call(target, moment);
    isFirst = false;
    every?.call(target, moment);
  });
  logged(show(display, folder, animation, loop));
}

async function show(
  display: DragonBones,
  folder: string,
  animation: string,
  loop: boolean,
  onComplete?: () => void,
): Promise<void> {
  const [path] = resources.list(folder, 'dragonbones');
  if (!path) throw new Error(`there is no skeleton in "${folder}"`);
  display.path = path;
  display.play(animation, { loop }).then(onComplete);
  await loadSkeleton(path);
  if (!display.exists || display.path !== path) return never();
  display.node.active = true;
}

const listeners = new WeakMap<DragonBones, Partial<Record<'event' | 'end', Listener>>>();

/** In place of the one that an earlier call has left with the display. */
function listen(display: DragonBones, kind: 'event' | 'end', listener: Listener): void {
  const known = listeners.get(display) ?? {};
  display[kind] = [...display[kind].filter((one) => one !== known[kind]), listener];
  listeners.set(display, { ...known, [kind]: listener });
}
