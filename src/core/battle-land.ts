import type { BattleKind } from './battles';
import { CommonData } from './CommonData';

/** The picture of the land on which the next battle of a kind is fought. */
export function battleLand(kind?: BattleKind): string {
  return `Copy/${kind?.land ?? getBattlePicStr()}`;
}

/** The battlefield of stages and boards, by their last digit. */
function getBattlePicStr(): string {
  const copy = CommonData._curcopyId ?? 0;
  const digit = copy === 9999 ? 1 : copy % 10;
  return `zhanchang${[5, 1, 1, 2, 2, 2, 4, 4, 4][digit] ?? 5}`;
}
