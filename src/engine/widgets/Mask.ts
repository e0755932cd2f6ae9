import { Drawing } from '../render/drawing';

/** Shows what its node and the nodes below it draw only within the node's rectangle. */
export class Mask extends Drawing {}
