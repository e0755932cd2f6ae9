/** How much room a message can take. */
const LONGEST = 80;

/** Whole characters: some flags, faces and families are put together from several. */
const CHARACTERS = /\p{RI}{2}|.(?:[\p{M}\p{EMod}]|\u200d.)*/gsu;

const NARROW = /[\0-\xff\uff60-\uff9f]/;

/** Leaves out what is too much at the end of a text. A Chinese character takes a room of 2, a letter 1. */
export function shorten(text: string, longest = LONGEST): string {
  let kept = '';
  let width = 0;
  for (const [character] of text.matchAll(CHARACTERS)) {
    width += widthOf(character);
    if (width > longest) break;
    kept += character;
  }
  return kept;
}

function widthOf(character: string): number {
  return [...character].reduce((sum, sign) => sum + (NARROW.test(sign) ? 1 : 2), 0);
}
