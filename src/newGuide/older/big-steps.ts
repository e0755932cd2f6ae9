import { CommonData } from '../../core/CommonData';
import type { GuidStepCommon } from './GuidStepCommon';

/** What a part of the older tutorial does in its own way. Its steps count from 1. */
interface BigStep {
  /** They need somebody who waits for the task, and else only hide what is said. */
  gated?: readonly number[];
  /** They show how to put monsters into the line-up. */
  hints?: readonly number[];
  /** Its words are the last of the tutorial. */
  ends?: number;
  /** What follows a tap, where it is not the next step. */
  afterTap?: Readonly<Record<number, (step: GuidStepCommon) => void>>;
}

const hide = ({ overlay }: GuidStepCommon): void => {
  overlay.node.active = false;
};
const leave = (step: GuidStepCommon): void => step.leave();
const endHint = (step: GuidStepCommon): void => step.endHint();

export const bigSteps: Readonly<Partial<Record<number, BigStep>>> = {
  2: {
    gated: [10, 13, 14],
    hints: [5, 8],
    ends: 13,
    afterTap: {
      5: leave,
      6: endHint,
      7: (step) => step.doStep(),
      9: endHint,
      10: () => {
        CommonData._isNeedGuid = true;
      },
      11: (step) => {
        step.doTaskCallBack();
        step.goOn();
      },
      12: leave,
    },
  },
  3: { gated: [7], afterTap: { 8: hide } },
  4: {
    gated: [2],
    afterTap: {
      3: hide,
      4: (step) => {
        hide(step);
        CommonData.updateGuid(5, 1);
      },
    },
  },
  5: {
    gated: [2],
    afterTap: {
      2: leave,
      4: ({ overlay }) => {
        CommonData._isNeedGuid = true;
        CommonData.updateGuid(6, 1);
        overlay.begin(6, 1);
      },
    },
  },
  6: {
    gated: [2],
    afterTap: {
      3: (step) => {
        hide(step);
        CommonData.updateGuid(7, 1);
        step.overlay.begin(7, 1);
      },
    },
  },
  8: { afterTap: { 8: leave } },
};
