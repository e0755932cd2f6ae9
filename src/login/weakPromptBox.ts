import { LayerCommon } from '../ui/boxes/LayerCommon';

/** Keeps touches from all that lies behind it. */
export class weakPromptBox extends LayerCommon {}
