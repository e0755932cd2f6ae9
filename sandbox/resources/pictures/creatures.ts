import { type Monster, monsters } from '../../monsters';
import { child } from '../skeletons/children';
import { blend, box, ink, sticker, tones } from './look';
import { type Picture, type Pictures, picture } from './picture';

/** A monster's head, or all of a small one, looking to the right. */
function figure({ motif: name, looks }: Monster, x: number, y: number, size: number, line = 3): string {
  const drawing = sticker(name, 0, 0, size, ink, line);
  const turn = looks === 'left' ? `translate(${x + size} ${y}) scale(-1 1)` : `translate(${x} ${y})`;
  return `<g transform="${turn}">${drawing}</g>`;
}

function head(monster: Monster): Picture {
  return picture(90, 90, () => figure(monster, 8, 8, 74));
}

/** The same head as a carving, for monsters of which the player has only fragments. */
function carving(monster: Monster): Picture {
  return picture(90, 90, () => {
    const grey =
      '<filter id="stone" color-interpolation-filters="sRGB"><feColorMatrix values=".21 .47 .09 0 .16 .19 .43 .08 0 .13 .17 .38 .07 0 .1 0 0 0 1 0"/></filter>';
    return `${grey}<g filter="url(#stone)">${figure(monster, 8, 8, 74)}</g>`;
  });
}

/** A monster in the limelight, for the briefing before a stage. */
function poster(monster: Monster): Picture {
  return picture(320, 300, () => {
    const { main, light, dark } = tones[(['green', 'blue', 'orange', 'purple'] as const)[monster.id % 4]];
    const [definition, ground] = blend(light, main);
    const rays = Array.from(
      { length: 12 },
      (_, i) => `<path d="M160 150L130-150H190Z" transform="rotate(${i * 30} 160 150)"/>`,
    );
    return (
      `${definition}<clipPath id="card">${box(4, 4, 312, 292, 20, '')}</clipPath>${box(1, 1, 318, 298, 22, `fill="${ink}"`)}` +
      `<g clip-path="url(#card)"><path d="M0 0H320V300H0Z" fill="${ground}"/><g fill="#fff" opacity=".18">${rays.join('')}</g>` +
      `<ellipse cx="160" cy="258" rx="104" ry="20" fill="${dark}" opacity=".5"/></g>${figure(monster, 60, 46, 200, 5)}`
    );
  });
}

/** The faces that players can show, by the number of the head, after those of the adventurers. */
const faces =
  'man-curly-hair woman-curly-hair person-with-crown princess man-beard woman-blonde-hair old-man old-woman ninja woman-mage man-elf woman-elf cowboy-hat-face santa-claus'.split(
    ' ',
  );

/** The head of a child of the tribe. */
function childHead(id: number): string {
  const { width, height, draw } = child(id, 'front').head;
  return `<svg x="2" y="14" width="86" height="78" viewBox="0 0 ${width} ${height}">${draw()}</svg>`;
}

const portraits = [
  () => childHead(1),
  () => childHead(2),
  ...faces.map((face) => () => sticker(face, 9, 12, 72, ink, 2.5)),
];

function portrait(draw: () => string, index: number): Picture {
  return picture(90, 90, () => {
    const { light, main } = tones[(['green', 'orange', 'blue', 'purple', 'red', 'gold'] as const)[index % 6]];
    const [definition, ground] = blend(light, main);
    return `${definition}<path d="M0 0H90V90H0Z" fill="${ground}"/><circle cx="45" cy="40" r="36" fill="#fff" opacity=".25"/>${draw()}`;
  });
}

function ofMonsters(): Pictures {
  const found: Pictures = {};
  const all = [...monsters.values()];
  // Numbers between them, which no monster has yet, show one of the others.
  for (let id = 10001; id <= 10060; id++) found[`head/monster_head${id}`] = head(all[id % all.length]);
  for (const monster of all) {
    for (const id of [monster.boneid, monster.id]) {
      found[`head/monster_head${id}`] = head(monster);
      found[`jy/monster_jy_head${id}`] = carving(monster);
    }
    found[`evo/${monster.id}`] = poster(monster);
    found[`tileMap/monster/zhudiyeguai_${monster.id}`] = picture(110, 110, () => figure(monster, 8, 8, 94));
  }
  return found;
}

export function pictures(): Pictures {
  return {
    ...ofMonsters(),
    'head/monster_head100': head(monsters.get(10001)!),
    ...Object.fromEntries(portraits.map((draw, i) => [`enemyWIXINhead/${i + 1}`, portrait(draw, i)])),
  };
}
