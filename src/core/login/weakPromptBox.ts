import { LayerCommon } from '../../ui/LayerCommon';

/** Keeps touches from all that lies behind it. */
export class weakPromptBox extends LayerCommon {}
