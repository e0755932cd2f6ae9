import type { TextKey } from '#engine';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';

/** Kinds of powers, by their `typeid` in `AllBuffData`. These are for one monster, all others for the whole team. */
export const Power = { revive: 1, heal: 2 } as const;

const NAMES: readonly TextKey[] = [
  'AutoTrans.3ddbd40',
  'AutoTrans.3dd4830',
  'AutoTrans.3dd4398',
  'PetScene.wla',
  'PetScene.ma',
  'PetScene.wf',
  'PetScene.mf',
  'AutoTrans.3dc2da0',
  'AutoTrans.3dc04a0',
];

/** Their pictures, in the same order. */
export const powerPictures = NAMES.map((_, index) => `crystalBuff/${index + 1}`);

export function powerOf(id: number): { kind: number; name: string; percent: number } {
  const { typeid = 0, value = 0 } = tables.AllBuffData[id] ?? {};
  const name = NAMES[typeid - 1];
  return { kind: typeid, name: name ? phrase(name) : '', percent: value / 10 };
}

/** What a power adds, in the colours of dark boards. */
export function describePower(name: string, gain: string): string {
  return `<color=a8cfed>${name} </c><color=81ff3d>${gain}</color>`;
}
