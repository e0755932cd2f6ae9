import { CommonData } from '../../../core/CommonData';
import type { GoodsText } from '../../../core/tables/rows';
import { readGoods } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';

/** Where the ransoms in each resource stand: in wood, in sun and in stone. */
const RESOURCES = ['Mucaishujin', 'Yangguangshujin', 'Shicaishujin'] as const;
const CAPTIONS = ['prefab.di2', 'prefab.zhong', 'prefab.gao'] as const;

/** The low, the middle and the high ransom in a resource. */
export function ransomTiers(resource: number): GoodsText[] {
  return readGoods(CommonData.getConstantData(RESOURCES[resource]!));
}

/** "低(500)", "中(2000)", "高(8000)" */
export function tierCaptions(tiers: readonly GoodsText[]): string[] {
  return tiers.map(({ Count }, tier) => CommonData.replaceStr('{0}({1})', phrase(CAPTIONS[tier]!), Count));
}
