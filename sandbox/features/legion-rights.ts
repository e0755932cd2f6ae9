import { Role } from '../../src/legion/records';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { type Member, memberOf } from './memberships';

/** Rows of `GroupPowerData`. */
export const Right = {
  applications: 10001,
  ranks: 10002,
  declaration: 10003,
  notice: 10004,
  expulsion: 10005,
  terms: 10008,
  flag: 10009,
  name: 10010,
  recommendation: 10011,
} as const;

/** From the lowest up. */
export const ranks: readonly number[] = [Role.member, Role.elite, Role.officer, Role.leader];

export function rankOf({ role }: Member): number {
  return ranks.indexOf(role);
}

export function mayDo({ role }: Member, right: number): boolean {
  const column = (['elite', 'officer', 'leader', 'member'] as const).find((name) => Role[name] === role);
  return column !== undefined && table('GroupPowerData')[right]?.[column] === 1;
}

export function demandRight(call: { state: State; player: Player }, right: number): void {
  if (!mayDo(memberOf(call), right)) throw new Refusal('没有权限');
}
