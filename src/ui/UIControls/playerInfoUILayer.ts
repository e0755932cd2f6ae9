import { type ResourceId, USUAL } from './currencies';
import { headBarNoBorder } from './headBarNoBorder';

/** The usual currencies whatever the scene is, for layouts that have a bar among their own nodes. */
export class playerInfoUILayer extends headBarNoBorder {
  protected override chooseCurrencies(): readonly ResourceId[] {
    return USUAL;
  }
}
