import { settings } from '../../settings';
import type { GameReplies } from '../records';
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
});
