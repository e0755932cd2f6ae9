import type { TextKey } from '#engine';
import { type PetRecord, PetState } from '../../core/records';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';

const reasons: Partial<Record<number, TextKey | Words>> = {
  [PetState.working]: 'AutoTrans.D3004003',
  [PetState.defending]: 'AutoTrans.D3004004',
  [PetState.atAltar]: 'AutoTrans.D3004008',
  [PetState.hiredOut]: 'AutoTrans.D3004013',
  [PetState.gathering]: ['怪兽正在外面采集', '怪獸正在外面採集', 'This monster is out gathering'],
};

/** Why a monster cannot be given away; undefined when it is free. */
export function whyBusy({ ST }: PetRecord): string | undefined {
  const reason = reasons[ST];
  return reason && phrase(reason);
}

/** Why a monster cannot be sold. Others that are busy can. */
export function whyUnsold(pet: PetRecord): string | undefined {
  if (pet.ST === PetState.defending) return phrase('AutoTrans.D3e36128');
  return pet.ST === PetState.gathering ? whyBusy(pet) : undefined;
}
