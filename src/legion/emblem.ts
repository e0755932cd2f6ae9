import { CommonData } from '../core/CommonData';

/** The picture of a legion's flag, which are numbered from 1. */
export function flagPicture(flag: number): string {
  return `ghhuizhang/ui_icon_ghhuizhang_${1000 + flag}`;
}

/** How many flags there are to choose from. */
export const flagCount = 16;

/** What a legion is called, behind what stands before the names of its members. */
export function legionTitle(short: string, name: string): string {
  return CommonData.replaceStr('【{0}】{1}', short, name);
}
