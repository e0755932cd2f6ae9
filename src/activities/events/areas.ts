import type { Point } from '#engine';

/** How far the places on the map of events reach: their corners around the middle. */
export const areas = {
  wheels: shape('-118,10 -84,78 -20,104 58,92 112,44 110,-40 52,-92 -44,-96 -104,-58'),
  fateCards: shape('-96,48 -52,100 32,106 96,70 116,0 88,-70 14,-100 -70,-86 -114,-22'),
  stamina: shape('-112,36 -66,90 12,98 84,84 118,18 96,-56 30,-98 -52,-92 -108,-44'),
};

function shape(corners: string): Point[] {
  return corners.split(' ').map((corner) => {
    const [x, y] = corner.split(',').map(Number);
    return { x: x!, y: y! };
  });
}
