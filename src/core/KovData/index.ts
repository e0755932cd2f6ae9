import { panelLoadFunc } from './panels';

/** Opens panels, and puts skeletons and pictures into components. */
export const KovData = { panelLoadFunc };
