import { scenes } from '#engine';
import type { GuideMgr } from '../../newGuide/GuideMgr';
import { onShowNextScene } from '../CommonData/sceneSwitch';

/** The store has logged the player out; the login screen starts the store's login again. */
export function logOut(): void {
  endTutorial();
  onShowNextScene('LogRegister');
}

export function endTutorial(): void {
  scenes.running.find('GuideMgr')?.get<GuideMgr>('GuideMgr')?.endGuide();
}
