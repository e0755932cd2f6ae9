import { phrase } from '../../texts/phrases';
import { replaceStr } from '../CommonData/text';
import { add0 } from '../CommonData/time';

export { add0 as checkTime };

/** Whole hours and minutes, at least a minute. Only from 61 minutes on there are hours. */
export function timeConversionFunc2(seconds: number): string {
  const minutes = Math.max(1, Math.floor(seconds / 60));
  if (minutes <= 60) return add0(minutes) + phrase(['分', '分', 'm']);
  const format = phrase(['{0}时{1}分', '{0}時{1}分', '{0}h {1}m']);
  return replaceStr(format, add0(Math.floor(minutes / 60)), add0(minutes % 60));
}
