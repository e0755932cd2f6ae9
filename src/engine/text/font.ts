import type { Font } from '../host';

/** The letters of the whole game: the system's own. Chinese ones are large, so only those get some who have none. */
const FAMILY =
  '"PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", "Noto Sans SC", "Source Han Sans SC", "Noto Sans SC Variable", sans-serif';

/** The font for a canvas or a style sheet, `scale` times as large. Measuring and painting must both use it. */
export function cssFont({ size, bold, italic }: Font, scale = 1): string {
  return `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${size * scale}px ${FAMILY}`;
}

/** What a text looks like unless its layout says otherwise. */
export const PLAIN = {
  size: 24,
  bold: false,
  italic: false,
  color: '#ffffff',
  outlineColor: '',
  outlineWidth: 2,
} as const;
