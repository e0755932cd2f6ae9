import type { Player } from '../state';

declare module '../state' {
  interface Player {
    favours: {
      day: number;
      /** What the player has done for his friends that day. */
      done: { friend: number; favour: Favour }[];
    };
  }
}

/** He gives stamina, takes what he is given, speeds a construction up, and helps in a camp. */
export type Favour = 'give' | 'take' | 'speed' | 'camp';

export const newPlayer = () => ({ favours: { day: 0, done: [] } });

export function letTimePass({ favours, person }: Player): void {
  if (favours.day !== person.day) Object.assign(favours, { day: person.day, done: [] });
}

/** Each can be done once a day for every friend. */
export function hasDone({ favours }: Player, favour: Favour, friend: number): boolean {
  return favours.done.some((one) => one.friend === friend && one.favour === favour);
}

export function noteDone({ favours }: Player, favour: Favour, friend: number): void {
  favours.done.push({ friend, favour });
}
