import { clip } from '#engine';

/** For what tells the player to wait: most things are there before he would have to. */
export const comeLate = clip('comeLate', { 0.3: { opacity: 0 }, 0.45: { opacity: 255 } });
