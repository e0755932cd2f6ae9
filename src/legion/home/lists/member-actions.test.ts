import { beforeEach, expect, it } from 'vitest';
import type { LegionRightRow } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';
import { Role } from '../../records';
import { memberActions } from './member-actions';

const { leader, officer, elite, member } = Role;
/** The `Type` of what is offered, in the order of the menu. */
const [expel, handOver, promote, demote, replace] = [1, 2, 3, 4, 5];

const types = (own: number, other: number): number[] => memberActions(own, other).map(({ type }) => type);

function grant(right: number, roles: Partial<LegionRightRow>): void {
  tables.GroupPowerData[right] = { rowid: right, ...roles } as LegionRightRow;
}

beforeEach(() => {
  Object.assign(tables, { GroupPowerData: [] });
  for (const right of [10002, 10005]) grant(right, { leader: 1, officer: 1, elite: 1, member: 1 });
});

it.each([
  [leader, officer, [handOver, demote, expel]],
  [leader, elite, [handOver, demote, promote, expel]],
  [leader, member, [handOver, promote, expel]],
  [leader, leader, [handOver]],
  [officer, officer, [replace]],
  [officer, elite, [demote, expel, replace]],
  [officer, member, [promote, expel, replace]],
  [elite, officer, [replace]],
  [elite, member, [expel, replace]],
  [member, leader, [replace]],
])('offers a member of role %i what he may do with one of role %i', (own, other, offered) => {
  expect(types(own, other)).toEqual(offered);
});

it('offers nothing that the role has no right to', () => {
  grant(10002, { leader: 1 });
  expect(types(officer, elite)).toEqual([expel, replace]);
  grant(10005, { leader: 1 });
  expect(types(officer, elite)).toEqual([replace]);
});
