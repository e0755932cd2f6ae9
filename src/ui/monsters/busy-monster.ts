import type { TextKey } from '#engine';
import { type PetRecord, PetState } from '../../core/records';
import { phrase } from '../../texts/phrases';

const reasons: Partial<Record<number, TextKey>> = {
  [PetState.working]: 'AutoTrans.D3004003',
  [PetState.defending]: 'AutoTrans.D3004004',
  [PetState.atAltar]: 'AutoTrans.D3004008',
  [PetState.hiredOut]: 'AutoTrans.D3004013',
};

/** Why a monster cannot be given away; undefined when it is free. */
export function whyBusy({ ST }: PetRecord): string | undefined {
  const reason = reasons[ST];
  return reason && phrase(reason);
}
