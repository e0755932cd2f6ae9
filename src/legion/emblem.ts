import { CommonData } from '../core/CommonData';

/** How many flags there are to choose from. */
export const flagCount = 16;

/** The picture of a legion's flag, which are numbered from 1. One that this version does not know looks like the first. */
export function flagPicture(flag: number): string {
  const isKnown = Number.isInteger(flag) && flag >= 1 && flag <= flagCount;
  return `ghhuizhang/ui_icon_ghhuizhang_${1000 + (isKnown ? flag : 1)}`;
}

/** What a legion is called, behind what stands before the names of its members. */
export function legionTitle(short: string, name: string): string {
  return CommonData.replaceStr('【{0}】{1}', short, name);
}
