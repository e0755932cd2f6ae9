import { Role } from '../../src/legion/records';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { type Member, memberOf } from './memberships';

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
