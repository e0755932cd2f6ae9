import type { TotemRow } from '../../src/core/tables/rows';
import { keyed, type Rows, range, type Words, type WriteText } from './write';

/** The sets of totems, by their number from 1. */
export const totemSets: readonly Words[] = [
  ['烈焰', '烈焰', 'Blaze'],
  ['潮汐', '潮汐', 'Tide'],
  ['森林', '森林', 'Grove'],
  ['雷霆', '雷霆', 'Thunder'],
  ['霜雪', '霜雪', 'Frost'],
  ['疾风', '疾風', 'Gale'],
  ['猛兽', '猛獸', 'Beast'],
  ['灵眼', '靈眼', 'Spirit eye'],
];

/** What the six places take. */
const pieces: readonly Words[] = [
  ['之角', '之角', 'horn'],
  ['之牙', '之牙', 'fang'],
  ['之爪', '之爪', 'claw'],
  ['之羽', '之羽', 'feather'],
  ['之鳞', '之鱗', 'scale'],
  ['之心', '之心', 'heart'],
];

/** Offerings, which only other totems use: set, quality and name. */
const offerings: readonly [set: number, quality: number, name: Words][] = [
  [96, 1, ['粗糙祭石', '粗糙祭石', 'Rough offering stone']],
  [97, 3, ['蓝晶祭石', '藍晶祭石', 'Blue offering stone']],
  [98, 4, ['紫晶祭石', '紫晶祭石', 'Purple offering stone']],
  [99, 5, ['金晶祭石', '金晶祭石', 'Golden offering stone']],
];

export interface Totem {
  id: number;
  set: number;
  quality: number;
  place: number;
  name: Words;
}

export const totems: readonly Totem[] = [
  ...totemSets.flatMap((set, index) =>
    range(1, 5).flatMap((quality) =>
      pieces.map((piece, place) =>
        totem(index + 1, quality, place + 1, [set[0] + piece[0], set[1] + piece[1], `${set[2]} ${piece[2]}`]),
      ),
    ),
  ),
  ...offerings.map(([set, quality, name]) => totem(set, quality, 1, name)),
];

function totem(set: number, quality: number, place: number, name: Words): Totem {
  return { id: 90000 + 100 * set + 10 * quality + place, set, quality, place, name };
}

export function TotemData(text: WriteText): Rows<'TotemData'> {
  return keyed(
    'Id',
    totems.map((totem) => totemRow(text, totem)),
  );
}

export function totemRow(text: WriteText, { id, set, quality, place, name }: Totem): TotemRow {
  const percent = 120 * quality;
  return {
    Id: id,
    TotemNameId: text(...name),
    start: quality,
    location: place,
    type: set,
    attack: 4000 * quality,
    attackAdd: 800 * quality,
    fdef: 1500 * quality,
    fdefAdd: 300 * quality,
    mdef: 1500 * quality,
    mdefAdd: 300 * quality,
    hp: 60000 * quality,
    hpAdd: 12000 * quality,
    attackJC: percent,
    attackJCAdd: percent / 5,
    fdefJC: percent,
    fdefJCAdd: percent / 5,
    mdefJC: percent,
    mdefJCAdd: percent / 5,
    hpJC: percent,
    hpJCAdd: percent / 5,
    sbi: percent,
    sbiAdd: percent / 5,
    mzhong: percent,
    mzhongAdd: percent / 5,
    bji: percent,
    bjiAdd: percent / 5,
    bjijc: 2 * percent,
    bjijcAdd: (2 * percent) / 5,
    rxing: percent,
    rxingAdd: percent / 5,
    xxue: percent / 2,
    xxueAdd: percent / 10,
    pjia: percent,
    pjiaAdd: percent / 5,
    ctuo: percent,
    ctuoAdd: percent / 5,
    gdan: percent,
    gdanAdd: percent / 5,
    jsu: percent,
    jsuAdd: percent / 5,
  };
}
