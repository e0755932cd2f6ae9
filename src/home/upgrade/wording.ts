import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';

/** A value in the colour that tells whether it is enough. */
export function judged(value: number | string, isEnough: boolean): string {
  return `<color=${isEnough ? '#81ff3d' : '#f72c6a'}>${value}</c>`;
}

export function levelText(level: number | string): string {
  return CommonData.replaceStr(phrase(['{0}级', '{0}級', 'Lv.{0}']), level);
}

/** Says that something is on its way to its next level. */
export function upgradingText(name: string, level: number): string {
  const upgrading = phrase(['{0}级{1}升级中', '{0}級{1}升級中', '{1} Lv.{0}: upgrading']);
  return CommonData.replaceStr(upgrading, level, name);
}
