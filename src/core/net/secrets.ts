import { log } from '#engine';

/** With one of these fields, whoever reads the log could act for the player. */
const SECRETS = ['Sid', 'ExId', 'SessionId', 'sessionid', 'Token', 'GameSign', 'OrderInfo', 'sign'];
const HIDDEN = '***';

const secretInBody = new RegExp(`(%26|=)(${SECRETS.join('|')})%3D.*?(?=%26|$)`, 'g');

/** Writes a request's body to the log without its secrets. One that carries a password is not written at all. */
export function logBody(label: string, body: string): void {
  if (!body.includes('%26Pwd%3D')) log.info(label + body.replace(secretInBody, `$1$2%3D${HIDDEN}`));
}

/** The same for the JSON text of a record. */
export function logRecord(label: string, record: unknown): void {
  let hasPassword = false;
  const text = JSON.stringify(record, (name, value) => {
    hasPassword ||= name === 'Pwd';
    return SECRETS.includes(name) ? HIDDEN : value;
  });
  if (!hasPassword) log.info(label + text);
}
