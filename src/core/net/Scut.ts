import { settings } from '../../settings';
import type { GameReplies } from '../records';
import { indicator } from './RequestIndicator';
import { ServerClient } from './ServerClient';

/** The client of the game server that the player has chosen. A scene switch drops all its handlers. */
export const Scut = new ServerClient<GameReplies>({
  server: 'game',
  address: () => settings.loginServer,
  entry: 1016,
  indicator,
});
