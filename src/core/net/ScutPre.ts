import { settings } from '../../settings';
import type { LoginReplies, ReplyRecord, RequestRecord } from '../records';
import { indicator } from './RequestIndicator';
import { ServerClient } from './ServerClient';

class LoginClient extends ServerClient<LoginReplies> {
  /** All that is asked here begins a new session, and of several only the last one lives. */
  override send<Action extends keyof LoginReplies & number>(
    record: RequestRecord<Action>,
  ): Promise<ReplyRecord<LoginReplies[Action]>> {
    this.Params.reset();
    return super.send(record);
  }
}

/** The client of the login server. Its handlers stay for the whole run. */
export const ScutPre = new LoginClient({ server: 'login', address: () => settings.loginServer, indicator });
