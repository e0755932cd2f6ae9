import type { TextKey } from '#engine';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';

/** What effects raise, by their `typeid` from 1 on. */
const NAMES: readonly (TextKey | null)[] = [
  'AutoTrans.3ddbd40',
  'AutoTrans.3dd4830',
  'AutoTrans.3dd4398',
  'PetScene.wla',
  'AutoTrans.3db9c80',
  'PetScene.wf',
  null,
  'AutoTrans.3dc2da0',
  'AutoTrans.3dc04a0',
  'AutoTrans.3e36e78',
  'AutoTrans.3db6cb0',
  'AutoTrans.3e36fc8',
  'AutoTrans.3e44500',
  'AutoTrans.3e35d70',
  'AutoTrans.3e35da0',
  'AutoTrans.3e36c08',
];

/** What an effect of `AllBuffData` raises, and by how many percent. */
export function buffNameAndValue(id: number): [name: string, percent: number] {
  const { typeid = 0, value = 0 } = tables.AllBuffData?.[id] ?? {};
  const name = NAMES[typeid - 1];
  return [name ? phrase(name) : '', Math.floor(value / 10)];
}
