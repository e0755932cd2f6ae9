import { conFunc } from './conditions';
import { showFunc } from './shows';
import { nodeFunc } from './targets';

/** What the names in the step tables stand for. All other names there are expressions. */
export const guideData = { showFunc, nodeFunc, conFunc };
