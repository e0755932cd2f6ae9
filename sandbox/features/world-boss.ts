import type { BuildingInfo } from '../../src/core/records';

/** The world boss comes every day at eight in the evening in China, and stays for two hours. */
const opensAt = 12 * 3600;
const staysFor = 2 * 3600;
const day = 86400;

const phase = { waiting: 1, open: 2 } as const;

export function worldBoss(time: number): Pick<BuildingInfo, 'BossState' | 'BossLeftTime' | 'BossEndTime'> {
  const sinceOpening = (time - opensAt + day) % day;
  const isOpen = sinceOpening < staysFor;
  return {
    BossState: isOpen ? phase.open : phase.waiting,
    BossLeftTime: day - sinceOpening,
    BossEndTime: isOpen ? staysFor - sinceOpening : staysFor,
  };
}
