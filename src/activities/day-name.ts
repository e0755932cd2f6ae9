import { CommonData } from '../core/CommonData';
import { phrase } from '../texts/phrases';

/** What a day is called among those of an activity, from 1 on. */
export function dayName(day: number): string {
  return CommonData.replaceStr(phrase(['第{0}天', '第{0}天', 'Day {0}']), day);
}
