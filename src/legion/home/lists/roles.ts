import type { TextKey } from '../../../texts';
import { phrase } from '../../../texts/phrases';
import { Role } from '../../records';

/** The roles of members, the highest first, with their columns in the table of rights. */
export const roles = [
  { id: Role.leader, column: 'leader', name: 'associationScene.btz' },
  { id: Role.officer, column: 'officer', name: 'associationScene.gy' },
  { id: Role.elite, column: 'elite', name: 'associationScene.ts20' },
  { id: Role.member, column: 'member', name: 'associationScene.cy' },
] as const satisfies readonly { id: number; column: string; name: TextKey }[];

export function roleName(role: number): string {
  const known = roles.find(({ id }) => id === role);
  return known ? phrase(known.name) : '';
}
