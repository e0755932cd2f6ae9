import type { BuildingInfo } from '../../core/records';
import { Building } from './records';

/** What a mark over a building offers: to ask the legion for help, or to finish free what is under way. */
export type Offer = 'help' | 'construction' | 'research';

export function offerAt(building: number, home: BuildingInfo, now: number): Offer | null {
  const isDue = (stamp: number): boolean => stamp > 0 && stamp <= now;
  if (building === home.BuildId) {
    if (home.State > 0) return 'help';
    if (isDue(home.LeftFreeTimeStamp)) return 'construction';
  }
  return building === Building.researchCentre && isDue(home.LeftFreeTimeStamp2) ? 'research' : null;
}
