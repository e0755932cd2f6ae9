import type { PetRecord } from '../../../core/records';
import type { MEitem } from '../../../ui/cells/MEitem';

/** Shows a monster with its stars and its level. */
export function fillIcon(icon: MEitem, { MonsterId, Star, Level }: PetRecord): void {
  icon.initData(MonsterId);
  icon.setMoonNumber(Star);
  icon.setlevel(Level);
}
