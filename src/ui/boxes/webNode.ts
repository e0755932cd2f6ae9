import { LayerCommon } from './LayerCommon';

/** Shows a page of the web, as a popup like any other. */
export class webNode extends LayerCommon {}
