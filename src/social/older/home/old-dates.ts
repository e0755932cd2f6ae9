import { CommonData } from '../../../core/CommonData';
import type { Offer } from '../../../home/camp/teach-rows';
import type { OldDateRow } from './records';

/** A kind of date for two who are so close. */
export function dateOffer({ DesId, cont, tim, close }: OldDateRow, intimacy: number): Offer {
  return { name: CommonData.set_lg_func(DesId) || cont, seconds: 60 * tim, isOpen: close <= intimacy };
}
