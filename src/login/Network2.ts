import { clock, http, log, onScriptError, platform, scenes } from '#engine';
import { settings } from '../settings';

type WithText = (text: string) => void;
type Asking = ReturnType<typeof http.get>;

/** The office behind the game: it publishes notices, and could be told of errors. */
export const Network2 = {
  /** Hands over what an address answers. Where there is nothing to read, nothing happens. */
  httpConnet(url: string, callback: WithText): void {
    handOver(http.get(url), callback);
  },

  offlineNotice(callback: WithText): void {
    Network2.httpConnet(`${settings.backOffice}/houtai/public/api/demo`, callback);
  },

  postErrorConnect(url: string, callback: WithText, userId: number, content: string): void {
    const body = `UserId=${userId}&Content=${content}`;
    log.info(body);
    handOver(http.post(url, body, { type: 'application/x-www-form-urlencoded' }), callback);
  },

  /** Nobody reads the reports yet. */
  sendErrorReport(_callback: WithText, _userId: number, _content: string): void {},

  /** An error that no code has caught. */
  errorcallback(file: string, line: number, message: string): void {
    if (platform.shell?.system !== 'ios') return;
    clock.after(0.5, () => {
      const report = [scenes.running.name, file, line, message].map((part) => `${part}---`).join('');
      Network2.sendErrorReport(() => {}, 0, report);
    });
  },
};

onScriptError(Network2.errorcallback);

async function handOver(asking: Asking, callback: WithText): Promise<void> {
  const text = await read(asking);
  if (text !== '') callback(text);
}

async function read(asking: Asking): Promise<string> {
  try {
    const answer = await asking;
    return answer.status >= 200 && answer.status < 400 ? await answer.text() : '';
  } catch (error) {
    log.info('the back office does not answer', error);
    return '';
  }
}
