import { Activity } from '../../../src/activities/records';
import { box, ink, sticker, tones } from './look';
import { type Pictures, picture } from './picture';

const icons: Record<number, string> = {
  [Activity.sevenDays]: 'spiral-calendar',
  [Activity.signIn]: 'pencil',
  [Activity.level]: 'trophy',
  [Activity.power]: 'flexed-biceps',
  [Activity.firstRecharge]: 'gem-stone',
  [Activity.dailyRecharge]: 'admission-tickets',
  [Activity.smallPacks]: 'wrapped-gift',
  [Activity.limitedPacks]: 'alarm-clock',
};

/** By their numbers: the last one is for beginners. */
const tagTones = [tones.blue, tones.purple, tones.orange, tones.green];

/** Footprints from the chest at the left down to the next one, at the right. */
function trail(): string {
  const steps = Array.from({ length: 15 }, (_, step) => {
    const way = step / 14;
    // It leaves one chest downwards, crosses over and comes to the other from above.
    const x = 30 + 460 * (way - 0.13 * Math.sin(2 * Math.PI * way));
    const y = 20 + 64 * (0.5 + 4 * (way - 0.5) ** 3);
    const turn = 90 * Math.abs(Math.cos(Math.PI * way)) ** 3;
    const side = step % 2 ? 7 : -7;
    return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${turn.toFixed(0)})"><ellipse cx="0" cy="${side}" rx="8" ry="4.6"/><circle cx="10" cy="${side - 3}" r="1.9"/><circle cx="11.4" cy="${side}" r="1.9"/><circle cx="10" cy="${side + 3}" r="1.9"/></g>`;
  });
  return `<g fill="#a9743c" opacity=".75">${steps.join('')}</g>`;
}

/** What somebody has drawn on the map beside the way. */
const sights = ['palm-tree', 'camping'];

export function pictures(): Pictures {
  const found: Pictures = {
    'activity/trail': picture(520, 104, trail),
    'activity/hot': picture(44, 44, () => sticker('fire', 4, 3, 36)),
    'activity/strike': picture(64, 4, () => box(0, 0, 64, 4, 2, `fill="${tones.red.main}"`)),
  };
  for (const [sight, motif] of sights.entries()) {
    found[`activity/sight${sight}`] = picture(
      96,
      96,
      () => `<g opacity=".3">${sticker(motif, 8, 8, 80, '#a9743c', 2)}</g>`,
    );
  }
  for (const [activity, motif] of Object.entries(icons)) {
    found[`activity/icon${activity}`] = picture(72, 72, () => sticker(motif, 5, 4, 60));
  }
  for (const [tag, { main, light }] of tagTones.entries()) {
    found[`activity/tag${tag}`] = picture(
      60,
      22,
      () =>
        box(0, 0, 60, 22, 9, `fill="${ink}"`) +
        box(2, 2, 56, 18, 7, `fill="${main}"`) +
        box(6, 4, 48, 3, 1.5, `fill="${light}" opacity=".6"`),
    );
  }
  return found;
}
