import { add0 } from '../core/CommonData/time';

/** "01:00", and in the last minute "00 :59". */
export function coolDownText(seconds: number): string {
  const rest = add0(seconds % 60);
  return seconds < 60 ? `00 :${rest}` : `${add0(Math.floor(seconds / 60))}:${rest}`;
}
