import type { Row } from '../section';

export const LevelUpItem = [
  ['jsdj', '{0}级解锁', '{0}級解鎖', 'Unlock at {0} level'],
  ['jsgn', '解锁功能:', '解鎖功能:', 'Unlocks:'],
  ['tl', '体力:', '體力:', 'Stamina:'],
  ['qbjs', '功能已全部解锁', '功能已全部解鎖', 'All features unlocked'],
  ['szgs', '上阵怪兽:', '上陣怪獸:', 'Monsters in line-up:'],
  ['gssx', '怪兽上限:', '怪獸上限:', 'Monster limit:'],
] as const satisfies readonly Row[];
