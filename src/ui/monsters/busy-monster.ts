import type { PetRecord } from '../../core/records';

/** What a monster is doing that cannot be given away now, by the `ST` of its record. */
const texts: Record<number, string> = {
  2: '怪兽正在工作中，无法被添加',
  3: '怪兽正在防守中，无法被添加',
  4: '怪兽正在祭坛中，无法被添加',
  5: '怪兽正在雇佣中，无法被添加',
};

/** Why a monster cannot be given away; undefined when it is free. */
export function whyBusy({ ST }: PetRecord): string | undefined {
  return texts[ST];
}
