import { clock } from '#engine';
import { phrase } from '../../texts/phrases';
import { state } from './state';

const DAY = 86_400;
/** Days begin at midnight in China, so many seconds before that of UTC. */
const DAY_START = 8 * 3600;

// The server's clock, in Unix seconds

/** Seconds by which it may be off. Replies take their time, too. */
export const TOLERANCE = 60;

/** What the server's clock has said just now. The player can set that of the phone while the game runs. */
export function hearServerTime(stamp: number): void {
  if (!stamp) return;
  const difference = stamp - Math.round(clock.now() / 1000);
  if (Math.abs(difference - (state._server_difference_Time ?? Infinity)) > TOLERANCE)
    state._server_difference_Time = difference;
}

export function get_server_difference_Time(): number {
  return state._server_difference_Time ?? 0;
}

export function get_server_CurTime(): number {
  return Math.round(clock.now() / 1000 + get_server_difference_Time());
}

/** When the server's next day begins. */
export function nextDay(now = get_server_CurTime()): number {
  return (Math.floor((now + DAY_START) / DAY) + 1) * DAY - DAY_START;
}

/** Monday 1 to Sunday 7. */
export function getWeek(): number {
  return clock.date(get_server_CurTime() * 1000).getDay() || 7;
}

// How long something takes. The first of these get seconds, those after them the time stamp of its end.

/** "100:05:09" */
export function getTimeFormat(seconds: number): string {
  return `${add0(Math.floor(seconds / 3600))}:${add0(Math.floor(seconds / 60) % 60)}:${add0(seconds % 60)}`;
}

/** "4天 04:05:09" */
export function getNewTime2(seconds: number): string {
  const days = Math.floor(seconds / DAY);
  const rest = getTimeFormat(seconds % DAY);
  return days > 0 ? `${days}${phrase(['天', '天', 'd'])} ${rest}` : rest;
}

/** "1小时2分5秒", without the parts that are 0. */
export function getFreeTimeStrFormate(seconds: number): string {
  const parts: [number, string][] = [
    [Math.floor(seconds / 3600), phrase(['小时', '小時', 'h'])],
    [Math.floor(seconds / 60) % 60, phrase(['分', '分', 'm'])],
    [seconds % 60, phrase(['秒', '秒', 's'])],
  ];
  const given = parts.filter(([count]) => count > 0);
  return given.map(([count, unit]) => `${count}${unit}`).join(phrase(['', '', ' ']));
}

/** "100:05:09" */
export function getTimeFormate(end: number): string {
  return getTimeFormat(secondsUntil(end));
}

/** "4天 04:05:09" */
export function getNewTime1(end: number): string {
  return getNewTime2(secondsUntil(end));
}

/** 0 once it has passed. */
export function secondsUntil(end: number): number {
  return Math.max(0, end - get_server_CurTime());
}

// Dates, by the device's time zone

/** "2021/3/9 8:5" */
export function getTimeStrFromStamp(stamp: number): string {
  const date = clock.date(stamp * 1000);
  const day = `${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()}`;
  return `${day} ${date.getHours()}:${date.getMinutes()}`;
}

/** "08:05" */
export function formatToH(stamp: number): string {
  const date = clock.date(stamp * 1000);
  return `${add0(date.getHours())}:${add0(date.getMinutes())}`;
}

export function add0(value: number): string {
  return String(value).padStart(2, '0');
}

/** Reads "2021-3-9 8:05:00"; what is missing of the time counts as 0. */
export function stringToDate(text: string, separator = '-'): Date {
  const [day = '', time = ''] = text.split(' ');
  const [year = 0, month = 1, date = 1] = day.split(separator).map(Number);
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number);
  const result = clock.date(0);
  result.setFullYear(year, month - 1, date);
  result.setHours(hours, minutes, seconds, 0);
  return result;
}

/**
 * Writes a date text into a pattern like "yyyy-MM-dd hh:mm:ss". One letter gives the plain number, more give two
 * digits; "q" is the quarter, "S" are milliseconds.
 */
export function getTimeDataToFormat(dateText: string, pattern: string): string {
  const date = stringToDate(dateText);
  const values = {
    M: date.getMonth() + 1,
    d: date.getDate(),
    h: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.floor(date.getMonth() / 3) + 1,
    S: date.getMilliseconds(),
  };
  let text = pattern.replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length));
  for (const [letter, value] of Object.entries(values)) {
    text = text.replace(new RegExp(`${letter}+`), (run) => (run.length > 1 ? add0(value) : String(value)));
  }
  return text;
}

/** A spreadsheet's day number, whose midnight is that of UTC+8, as a time stamp. */
export function excelTimeToUnixTime(day: number): number {
  return DAY * (day - 25569) - DAY_START;
}
