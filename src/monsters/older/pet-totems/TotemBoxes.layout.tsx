import type { Children } from '#engine';

/** The popups of the page with the totems: `totemContentBox`, `totemUpLevelScene`, `totemUpBoxNode`. */
export function totemBoxes(): Children {
  return [];
}
