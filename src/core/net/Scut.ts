import { scenes } from '#engine';
import { settings } from '../../settings';
import type { GameReplies } from '../records';
import { Events } from './Events';
import { RequestIndicator } from './RequestIndicator';
import { ServerClient } from './ServerClient';

class GameClient extends ServerClient<GameReplies> {
  /** A late reply would show the tribe of who was here before, or lead out of the new session with the last one. */
  override isConcernedBy(session: number): boolean {
    return session === this.Params.session;
  }
}

/** The client of the game server that the player has chosen. A scene switch drops all its handlers. */
export const Scut = new GameClient({
  address: () => settings.loginServer,
  indicator: new RequestIndicator(true),
  events: new Events(hideSceneSwitch),
});

/** A scene whose first request was refused does not come: the old one goes on. */
function hideSceneSwitch(): void {
  const loading = scenes.running.find('Canvas/loadNodeT/loading');
  if (loading) loading.active = false;
}
