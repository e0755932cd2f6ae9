import { settings } from '../../settings';
import type { LoginReplies } from '../records';
import { RequestIndicator } from './RequestIndicator';
import { ServerClient } from './ServerClient';

/** The client of the login server. Its handlers stay for the whole run. */
export const ScutPre = new ServerClient<LoginReplies>({
  address: () => settings.loginServer,
  indicator: new RequestIndicator(false),
});
