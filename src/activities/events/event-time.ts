import { phrase } from '../../texts/phrases';

/** When an event takes place. Servers write days with their first second, which says nothing. */
export function eventTime(text: string): string {
  return phrase(['活动时间:', '活動時間:', 'Event time: ']) + text.replaceAll('0:00:00', '');
}
