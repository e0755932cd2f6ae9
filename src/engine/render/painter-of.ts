import { log } from '../log';
import { track } from '../platform/busy';
import type { Drawing } from './drawing';
import type { Painter } from './painter';
import { latePainters, painters } from './painters';

const known = new Map<unknown, Painter<Drawing> | null>();

/** The painter for a component; null where there is none, or while it is loaded: then it is drawn again. */
export function painterOf(drawing: Drawing): Painter<Drawing> | null {
  const type = drawing.constructor;
  let painter = known.get(type);
  if (painter === undefined) {
    painter = painters.find((one) => drawing instanceof one.type) ?? null;
    known.set(type, painter);
  }
  if (!painter) load(drawing);
  return painter;
}

function load(drawing: Drawing): void {
  const late = latePainters.find((one) => drawing instanceof one.type);
  if (!late) return;
  track(late.load()).then(
    (painter) => {
      known.set(drawing.constructor, painter);
      drawing.redraw();
    },
    (error) => log.error(error),
  );
}
