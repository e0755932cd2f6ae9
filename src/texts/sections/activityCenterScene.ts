import type { Row } from '../section';

export const activityCenterScene = [
  ['hdzx', '活动中心', '活動中心', 'Event centre'],
] as const satisfies readonly Row[];
