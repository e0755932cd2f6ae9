import { type Node, scenes } from '#engine';
import { guideData } from './anchors/guideData';
import type { GuideMgr } from './GuideMgr';
import { type GuideStepRow, StepType } from './records';
import { dyPrefab, type StepPanel, type StepShow } from './StepPanel';

/** A row of a step table, with all that its names stand for. */
export interface GuideStep {
  row: GuideStepRow;
  target: Target;
  condition: Condition;
  show: StepShow;
}

/** Both are expressions, or look for themselves. */
export type Target = string | ((guide: GuideMgr) => Node | null);
export type Condition = string | ((guide: GuideMgr) => boolean);

/** The panels in which steps of these types speak. They end with them. */
const speeches: Partial<Record<number, StepPanel<string>>> = {
  [StepType.talk]: dyPrefab.guideTalk,
  [StepType.dialog]: dyPrefab.guideDialog,
  [StepType.question]: dyPrefab.guideDialog2,
};

export function prepareStep(row: GuideStepRow): GuideStep {
  const speech = speeches[row.type];
  return {
    row,
    target: row.guideNode
      ? (guideData.nodeFunc[row.guideNode] ?? row.guideNode)
      : () => scenes.running.at('Canvas'),
    condition: speech
      ? () => speech.effectEndCheck()
      : row.endcon
        ? (guideData.conFunc[row.endcon] ?? row.endcon)
        : () => true,
    show: { ...ownShow(row, speech), ...guideData.showFunc[row.specialop] },
  };
}

function ownShow({ type, dialogs, des = '' }: GuideStepRow, speech: StepPanel<string> | undefined): StepShow {
  if (speech) {
    return {
      startShowFunc: (guide) => speech.startShowFunc(guide, dialogs),
      endShowFunc: () => speech.endShowFunc(),
    };
  }
  return type === StepType.silent ? {} : { startShowFunc: ({ guideLayer }) => guideLayer?.shrink(des) };
}
