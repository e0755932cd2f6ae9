import { type PetRecord, PetState } from '../../core/records';
import { tables } from '../../core/tables/tables';

/** Sorts monsters: those that defend the home first, then by their kind, and the strongest of each kind first. */
export function inRosterOrder(one: PetRecord, other: PetRecord): number {
  return (
    Number(isDefending(other)) - Number(isDefending(one)) ||
    placeOf(one) - placeOf(other) ||
    other.CE - one.CE ||
    other.Level - one.Level ||
    one.MonsterId - other.MonsterId
  );
}

function isDefending({ ST }: PetRecord): boolean {
  return ST === PetState.defending;
}

/** Kinds that the tables don't know come last. */
function placeOf({ MonsterId }: PetRecord): number {
  return tables.MonsterData[MonsterId]?.IndexId ?? Number.MAX_SAFE_INTEGER;
}
