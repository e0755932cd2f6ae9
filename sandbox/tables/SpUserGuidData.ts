import { type Step, stepRows } from './NewUserGuidData';
import type { Rows } from './write';

const home = 'Home_tribal_scene';
const bag = 'BagScene';

/** The special tutorial in which a part of the bag repairs the research centre. */
export const repair = 1;

/** Its first step is saved, so that the server does not ask for it again. */
const steps: Step[] = [
  { scene: home, says: 'part', saves: true },
  { scene: home, tap: '主界面背包按钮', end: bag },
  { scene: bag, tap: '科研中心解锁零件', until: '零件选中' },
  { scene: bag, tap: '背包使用按钮', until: '科研中心零件已使用' },
  { scene: bag, tap: '背包返回按钮', end: home },
  { scene: home, show: '科研中心解锁表现', until: '建筑解锁表现结束' },
];

export function SpUserGuidData(): Rows<'SpUserGuidData'> {
  return stepRows(steps);
}
