import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';

/** Somebody whose altar can be visited: a friend, or whoever has a monster at prayer there. */
export type Host = NonNullable<typeof KovData._jtFirendSitem>;

/** Whose altar shows. */
export function hostId(): number {
  return idOf(KovData._jtFirendSitem ?? null);
}

/** Null stands for the player himself. */
export function idOf(host: Host | null): number {
  return host?.UserId ?? host?.Id ?? CommonData._UserId ?? 0;
}
