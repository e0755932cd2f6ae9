import { LayerCommon } from '../../ui/LayerCommon';

/** The list of servers, as a popup like any other. */
export class serviceBG extends LayerCommon {}
