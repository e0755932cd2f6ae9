/** A picture of the local world: its size is known at once, its drawing is made when it is asked for. */
export interface Picture {
  width: number;
  height: number;
  /** Left, top, right and bottom edges that keep their size when the picture is stretched. */
  border?: readonly [number, number, number, number];
  /** The inside of the SVG picture. */
  draw(): string;
}

/** Pictures by resource path. */
export type Pictures = Record<string, Picture>;

export function picture(width: number, height: number, draw: () => string): Picture {
  return { width, height, draw };
}

/** A picture that stretches between edges of one width, or of one width at the sides and one above and below. */
export function stretching(
  width: number,
  height: number,
  sides: number,
  ends: number,
  draw: () => string,
): Picture {
  return { width, height, border: [sides, ends, sides, ends], draw };
}
