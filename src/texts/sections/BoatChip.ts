import type { Row } from '../section';

export const BoatChip = [
  ['fc', '飞船', '飛船', 'Spaceship'],
  ['tjq', '推进器', '推進器', 'Thruster'],
  ['kzs', '控制室', '控制室', 'Control Room'],
  ['nlc', '能量舱', '能量艙', 'Energy Bay'],
  ['fdj', '发动机', '發動機', 'Engine'],
] as const satisfies readonly Row[];
