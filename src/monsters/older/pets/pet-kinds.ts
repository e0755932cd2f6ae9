/*
 * Builds the groups of filters for the monster list, each filter being a caption with a predicate.
 * Stars are read from the record itself, while rarity and way of attack go through ofKind to the
 * monster's table row. The three attack filters exclude each other: a flier fits only the last,
 * and a walker with both attacks above zero counts under fattack.
 */
import type { PetRecord } from '../../../core/records';
import { AttackKind, type MonsterRow, Rarity } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';
import type { Filter, Kind } from './FilteredList';

/** What the player can narrow his monsters down by. */
export const petKinds: readonly Kind<PetRecord>[] = [
  { caption: 'PetScene.dj', filters: [] },
  {
    caption: 'PetScene.xj',
    filters: [
      stars('PetScene.lxin', 6),
      stars('PetScene.wxin', 5),
      stars('PetScene.ssxin', 4),
      stars('PetScene.sxin', 3),
      stars('PetScene.exin', 2),
    ],
  },
  {
    caption: 'PetScene.xyd',
    filters: [
      rarity('SSR', Rarity.ssr),
      rarity('SR', Rarity.sr),
      rarity('R', Rarity.r),
      rarity('N', Rarity.n),
    ],
  },
  {
    caption: 'PetScene.lx',
    filters: [
      { caption: 'PetScene.wuli', fits: ofKind((row) => !flies(row) && row.fattack > 0) },
      { caption: 'PetScene.mofa', fits: ofKind((row) => !flies(row) && row.fattack <= 0 && row.mattack > 0) },
      { caption: 'PetScene.feixing', fits: ofKind(flies) },
    ],
  },
];

/**
 * Hoisted as a declaration, like the helpers below, so petKinds can call it while the module
 * loads.
 */
function stars(caption: Filter<PetRecord>['caption'], count: number): Filter<PetRecord> {
  return { caption, fits: ({ Star }) => Star === count };
}

function rarity(name: string, pro: number): Filter<PetRecord> {
  return { caption: [name, name, name], fits: ofKind((row) => row.pro === pro) };
}

function ofKind(test: (row: MonsterRow) => boolean): (pet: PetRecord) => boolean {
  return ({ MonsterId }) => {
    // Looked up when a pet is tested, not when petKinds is built. A MonsterId without a row fits
    // no such filter.
    const row = tables.MonsterData[MonsterId];
    return row !== undefined && test(row);
  };
}

function flies({ aType }: MonsterRow): boolean {
  return aType === AttackKind.flying;
}
