import { onShowNextScene } from '../CommonData/sceneSwitch';
import { tutorial } from '../tutorial';

/** The store has logged the player out; the login screen starts the store's login again. */
export function logOut(): void {
  tutorial()?.endGuide();
  onShowNextScene('LogRegister');
}
