import letters from '@fontsource-variable/noto-sans-sc/index.css?url';
import { cssFont, PLAIN } from '../text/font';

/** Milliseconds that the game waits for letters at most: a slow line takes 25 seconds, another may swallow some. */
const PATIENCE = 40_000;

/** Brings Chinese letters where the system has none, as a small Linux: players would see nothing but boxes. */
export async function bringLetters(): Promise<void> {
  if (hasLetters()) return;
  await Promise.race([loadLetters(), new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
}

/** All at once and before the game begins, as texts are measured only once. */
async function loadLetters(): Promise<void> {
  const sheet = Object.assign(document.createElement('link'), { rel: 'stylesheet', href: letters });
  await new Promise((resolve) => {
    sheet.onload = sheet.onerror = resolve;
    document.head.append(sheet);
  });
  await Promise.allSettled(Array.from(document.fonts, (face) => face.load()));
}

/** The letter for "one" is a flat stroke, which the box in place of a missing letter is not. */
function hasLetters(): boolean {
  const brush = document.createElement('canvas').getContext('2d');
  if (!brush) return true;
  brush.font = cssFont(PLAIN);
  const { actualBoundingBoxAscent, actualBoundingBoxDescent } = brush.measureText('一');
  const height = actualBoundingBoxAscent + actualBoundingBoxDescent;
  return height > 0 && height < PLAIN.size / 3;
}
