import { beforeEach, describe, expect, it } from 'vitest';
import { setClock } from '../../engine/time/clock';
import { selectLanguage } from '../../texts/phrases';
import { state } from './state';
import * as time from './time';

const now = new Date(2021, 2, 7, 8, 5).getTime();
const stamp = now / 1000;

beforeEach(() => {
  setClock(
    () => now,
    () => 0,
  );
  state._server_difference_Time = 0;
});

describe('times', () => {
  it.each([
    [time.getTimeFormat(3725), '01:02:05'],
    [time.getTimeFormat(360000), '100:00:00'],
    [time.getNewTime2(90061), '1天 01:01:01'],
    [time.getNewTime2(3600), '01:00:00'],
    [time.getFreeTimeStrFormate(3725), '1小时2分5秒'],
    [time.getFreeTimeStrFormate(120), '2分'],
    [time.getFreeTimeStrFormate(0), ''],
  ])('are written out: %s', (text, expected) => {
    expect(text).toBe(expected);
  });

  it('are written in the language of the player', () => {
    selectLanguage('en');
    expect([time.getNewTime2(90061), time.getFreeTimeStrFormate(3725)]).toEqual(['1d 01:01:01', '1h 2m 5s']);
    selectLanguage('zh');
  });

  it('are counted down by the clock of the server', () => {
    state._server_difference_Time = 100;
    expect(time.getNewTime1(stamp + 100 + 2 * 86400 + 3 * 3600 + 4 * 60 + 5)).toBe('2天 03:04:05');
    expect(time.getNewTime1(stamp + 159)).toBe('00:00:59');
    expect(time.getTimeFormate(stamp + 100 + 30 * 3600)).toBe('30:00:00');
    expect(time.getTimeFormate(stamp)).toBe('00:00:00');
  });
});

describe('dates', () => {
  it('are those of the device', () => {
    expect(time.getTimeStrFromStamp(stamp)).toBe('2021/3/7 8:5');
    expect(time.formatToH(stamp)).toBe('08:05');
    expect(time.getWeek()).toBe(7);
  });

  it.each([
    ['yyyy-MM-dd hh:mm', '2021-03-09 08:05'],
    ['yy/M/d h:m:s q SS', '21/3/9 8:5:0 1 00'],
    ['MM MM', '03 MM'],
  ])('follow the pattern %s', (pattern, expected) => {
    expect(time.getTimeDataToFormat('2021-3-9 8:5:0', pattern)).toBe(expected);
  });

  it('are read without a time as midnight, and from a spreadsheet as that of UTC+8', () => {
    expect(time.stringToDate('2021/3/9', '/')).toEqual(new Date(2021, 2, 9));
    expect(time.excelTimeToUnixTime(25569)).toBe(-28800);
  });
});
