import { GuideMgr } from '../../newGuide/GuideMgr';
import { onShowNextScene } from '../CommonData/sceneSwitch';

/** The store has logged the player out; the login screen starts the store's login again. */
export function logOut(): void {
  endTutorial();
  onShowNextScene('LogRegister');
}

export function endTutorial(): void {
  GuideMgr.ins?.endGuide();
}
