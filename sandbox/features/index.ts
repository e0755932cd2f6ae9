import type { Feature } from '../handlers';
import type { Player, State } from '../state';

/** The files of this folder. What they export is found by its name, so a new feature is a new file and no more. */
const files = Object.entries(import.meta.glob<Feature>(['./*.ts', '!./*.test.ts'], { eager: true }));

export const features: readonly Feature[] = files.map(([, feature]) => feature);

/** The person counts the player's days, by which the others go. */
const inTime = files
  .toSorted(([one], [other]) => Number(other === './person.ts') - Number(one === './person.ts'))
  .map(([, feature]) => feature);

/** The handlers of that name, from all files, by ActionId. */
export function collect<Kind>(
  read: (feature: Feature) => { [action: number]: ((call: Kind) => unknown) | undefined } | undefined,
): Map<number, (call: Kind) => unknown> {
  const handlers = new Map<number, (call: Kind) => unknown>();
  const owners = new Map<number, string>();
  for (const [file, feature] of files) {
    for (const [id, handler] of Object.entries(read(feature) ?? {})) {
      const action = Number(id);
      const other = owners.get(action);
      if (other) {
        throw new Error(
          `${other} and ${file} both answer ${action}: let one handler tell the requests apart by their fields`,
        );
      }
      owners.set(action, file);
      if (handler) handlers.set(action, handler);
    }
  }
  return handlers;
}

export function letTimePass(player: Player, time: number, state: State, language?: string): void {
  for (const feature of inTime) feature.letTimePass?.(player, time, state, language);
}
