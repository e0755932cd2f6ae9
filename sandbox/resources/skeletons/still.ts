import { type Bone, type Drawing, type Figure, partsOf, type Rig } from './rig';

/** Left, bottom, width and height that hold a monster with its weapon. */
const usual = [-72, -14, 172, 164] as const;

/** A figure at rest as one drawing, for scenes in which it need not move its limbs. */
export function still(figure: Figure, [left, bottom, width, height]: Rig['box'] = usual): Drawing {
  return {
    width,
    height,
    pivot: [-left, height + bottom],
    draw() {
      const rig = figure.rig();
      const parts = partsOf(figure, rig).filter((part) => !part.hidden);
      const drawn = parts.map((part) => {
        const { width, height, pivot, draw } = figure.drawings[part.drawing];
        return (
          `<g transform="${standing(rig, part.bone)}${placed(part)}">` +
          `<svg x="${-pivot[0]}" y="${-pivot[1]}" width="${width}" height="${height}">${draw()}</svg></g>`
        );
      });
      return `<g transform="translate(${-left} ${height + bottom})">${drawn.join('')}</g>`;
    },
  };
}

/** The places of a bone and of those that carry it. In drawings y points down and angles are clockwise. */
function standing(rig: Rig, name: string | undefined): string {
  const bone = rig.bones.find((one) => one.name === name);
  return bone ? standing(rig, bone.parent) + placed(bone) : '';
}

function placed({ x = 0, y = 0, turn = 0, scale = 1 }: Omit<Bone, 'name' | 'parent'>): string {
  return `translate(${x} ${-y}) rotate(${-turn}) scale(${scale}) `;
}
