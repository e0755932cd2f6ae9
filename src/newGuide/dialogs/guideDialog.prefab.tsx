/*
 * Puts `guideDialog` on the shared `Talk` layout and wires its fields through `talkParts`.
 */
import { Talk, talkParts } from './dialog.layout';
import { guideDialog as GuideDialog } from './guideDialog';

export default (
  <Talk name="guideDialog">
    <GuideDialog {...talkParts} />
  </Talk>
);
