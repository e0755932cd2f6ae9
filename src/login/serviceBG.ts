import { LayerCommon } from '../ui/boxes/LayerCommon';

/** The list of servers, as a popup like any other. */
export class serviceBG extends LayerCommon {}
