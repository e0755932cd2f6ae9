import { expect, it } from 'vitest';
import { Patience } from './Patience';

/** The seconds at which somebody asks who looks every second. The answer to each question tells of the next moment. */
function questions(seconds: number, first: number, answer: (now: number) => number): number[] {
  const patience = new Patience();
  const asked: number[] = [];
  let moment = first;
  for (let now = 0; now < seconds; now += 1) {
    if (!patience.isOver(moment, now)) continue;
    asked.push(now);
    moment = answer(now);
  }
  return asked;
}

it('asks when the moment has passed, then after growing pauses', () => {
  expect(questions(1400, 100, () => 100)).toEqual([100, 105, 115, 135, 175, 255, 415, 715, 1015, 1315]);
});

it('asks no faster where a late server goes on promising the next second', () => {
  expect(questions(100, 10, (now) => now + 1)).toEqual([10, 15, 25, 45, 85]);
});

it('is fresh again for a later moment', () => {
  const answer = (now: number): number => (now < 20 ? 10 : 60);
  expect(questions(80, 10, answer)).toEqual([10, 15, 25, 60, 65, 75]);
});

it('asks at its moment also where the clock was a day ahead before', () => {
  const patience = new Patience();
  expect(patience.isOver(100, 86_400)).toBe(true);
  const asked = Array.from({ length: 120 }, (_, now) => now).filter((now) => patience.isOver(100, now));
  expect(asked).toEqual([100, 105, 115]);
});
