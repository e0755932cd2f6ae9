import type { Player } from '../state';

declare module '../state' {
  interface Player {
    favours: {
      day: number;
      /** What the player has done for his friends that day. */
      done: { friend: number; favour: Favour }[];
      /** Other players whose stamina waits for him, once for each time that they have given some. */
      gifts: number[];
    };
  }
}

/** He gives stamina, takes what he is given, speeds a construction up, and helps in a camp. */
export type Favour = 'give' | 'take' | 'speed' | 'camp';

export const newPlayer = () => ({ favours: { day: 0, done: [], gifts: [] } });

export function letTimePass({ favours, person }: Player): void {
  if (favours.day !== person.day) Object.assign(favours, { day: person.day, done: [] });
}

/** Each can be done once a day for every friend. */
export function hasDone({ favours }: Player, favour: Favour, friend: number): boolean {
  return favours.done.some((one) => one.friend === friend && one.favour === favour);
}

/** Takes one gift of stamina. */
export function takeGift({ favours }: Player, friend: number): void {
  const at = favours.gifts.indexOf(friend);
  if (at >= 0) favours.gifts.splice(at, 1);
}

export function noteDone({ favours }: Player, favour: Favour, friend: number): void {
  favours.done.push({ friend, favour });
}
