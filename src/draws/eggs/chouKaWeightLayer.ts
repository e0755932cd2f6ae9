import type { ScrollView } from '#engine';
import { CommonData } from '../../core/CommonData';
import { readMonsterItem } from '../../core/tables/ids';
import { tables } from '../../core/tables/tables';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { Chance, chouKaWeightItem } from './chouKaWeightItem';
import { poolOf } from './pools';
import type { EggKind, PoolEntry } from './records';

declare module '../../core/panels' {
  interface Panels {
    chouKaWeightLayer: chouKaWeightLayer;
  }
}

/** All that can hatch from the eggs of a kind, and how often it does. */
export class chouKaWeightLayer extends LayerCommon {
  MonsterNode!: chouKaWeightItem;
  toolNode!: chouKaWeightItem;
  sv!: ScrollView;
  Type: EggKind | 0 = 0;
  /** The weekday whose odds show. */
  private day = 0;

  initData(kind: EggKind): void {
    const today = CommonData.getWeek();
    if (kind === this.Type && today === this.day) return;
    this.sv.scrollToTop(1);
    this.Type = kind;
    this.day = today;
    const chances = chancesOf(poolOf(kind));
    const monsters = chances.filter(({ cfg }) => cfg.monster);
    monsters.sort((one, other) => one.cfg.monster!.IndexId - other.cfg.monster!.IndexId);
    this.MonsterNode.updataItem(0, monsters);
    this.toolNode.updataItem(
      1,
      chances.filter(({ cfg }) => !cfg.monster),
    );
  }
}

/** The most precious ones first. */
function chancesOf(pool: readonly PoolEntry[]): Chance[] {
  const sum = pool.reduce((total, { Weight }) => total + Weight, 0);
  const chances = pool.map(({ Id, Weight }) => ({
    Id,
    Weight: (Weight / (sum / 100)).toFixed(2),
    cfg: { item: tables.PropsItemsData[Id], monster: tables.MonsterData[readMonsterItem(Id).MonsterId] },
  }));
  return chances.sort((one, other) => (other.cfg.item?.value5 ?? 0) - (one.cfg.item?.value5 ?? 0));
}
