import type { Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import type { PrisonReply } from './records';

/** How many captives are detained and how many work, each with its limit. Both tabs of the prison tell it. */
export function showCounts(prison: PrisonReply, detained: Label, atWork: Label): void {
  const { SlaveItems, SlaveNumLimit, WorkLimit } = prison;
  const idle = SlaveItems.filter(({ State }) => State === 0).length;
  detained.text = CommonData.replaceStr(phrase(DETAINED), idle, SlaveNumLimit);
  atWork.text = CommonData.replaceStr(phrase(AT_WORK), SlaveItems.length - idle, WorkLimit);
}

const DETAINED = ['羁押人数:{0}/{1}', '羈押人數:{0}/{1}', 'Detained: {0}/{1}'] as const;
const AT_WORK = ['劳改人数:{0}/{1}', '勞改人數:{0}/{1}', 'At work: {0}/{1}'] as const;
