import { CommonData } from '../../../core/CommonData';
import type { PetRecord } from '../../../core/records';
import { rarityOf } from '../../../ui/monsters/FeedLayer';

/** Those that the tutorial speaks of. */
const GUIDED = [10017, 10013, 10002];

/** The strongest first, to look at them. During the tutorial its own monsters go before their equals. */
export function strongestFirst(one: PetRecord, other: PetRecord): number {
  return -byStrength(one, other) || Number(isGuided(other)) - Number(isGuided(one)) || byKind(one, other);
}

/** The weakest first, to give them away. */
export function weakestFirst(one: PetRecord, other: PetRecord): number {
  return byStrength(one, other) || (CommonData._isNeedGuid ? -1 : 1) * byKind(one, other);
}

function byStrength(one: PetRecord, other: PetRecord): number {
  return one.Level - other.Level || one.Star - other.Star || rarityOf(one) - rarityOf(other);
}

function byKind(one: PetRecord, other: PetRecord): number {
  return one.MonsterId - other.MonsterId;
}

function isGuided({ MonsterId }: PetRecord): boolean {
  return Boolean(CommonData._isNeedGuid) && GUIDED.includes(MonsterId);
}
