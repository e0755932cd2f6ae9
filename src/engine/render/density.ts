let density = 1;

/** How many of the screen's pixels lie along one unit: what is drawn for the screen is as sharp as that. */
export function pixelsPerUnit(): number {
  return density;
}

export function setPixelsPerUnit(value: number): void {
  density = value;
}

/** Phones take no larger pictures; very large ones get less sharp instead. */
export const LONGEST_SIDE = 4096;
