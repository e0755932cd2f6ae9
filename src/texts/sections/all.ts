import type { Row } from '../section';

export const all = [['qd', '确定', '確定', 'OK']] as const satisfies readonly Row[];
