import type { Node } from '#engine';
import type { PetRecord } from '../../core/records';
import type { MonsterRow } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { boneItem } from '../../ui/cells/boneItem';
import type { MonsterEntry } from '../../ui/cells/newMonsItem';

/** Where the figures stand across the board, from the front to the back; their height is that at which they fly. */
export const PLACES = [258, 138, 15, -122, -266];
export const HEIGHTS = [-128, -6, 121] as const;

/** Lines the figures of a layer up: the own side faces right, the enemy left. */
export function lineUp(layer: Node, isEnemy = false): void {
  const places = isEnemy ? PLACES.toReversed() : PLACES;
  const rowOf = (figure: Node) => monsterRow(figure.need(boneItem).getData());
  const figures = layer.children.toSorted(
    (one, other) => (rowOf(one)?.site ?? 0) - (rowOf(other)?.site ?? 0),
  );
  for (const [rank, figure] of figures.entries()) {
    figure.moveTo(places[rank] ?? 0, HEIGHTS[rowOf(figure)?.flyheightype ?? 0] ?? 0);
  }
}

export function monsterRow(monster: Pick<MonsterEntry, 'MonsterId'> | null): MonsterRow | undefined {
  return tables.MonsterData[monster?.MonsterId ?? 0];
}

export function powerOf(team: readonly PetRecord[]): number {
  return team.reduce((sum, { CE }) => sum + CE, 0);
}
