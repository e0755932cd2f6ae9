import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { LoginReply } from '../../src/core/records';
import type { Call, LoginHandlers } from '../handlers';
import { Refusal } from '../protocol';
import type { State } from '../state';
import { hasRole } from './person';
import { recommendedServer, serverItems } from './servers';

declare module '../state' {
  interface State {
    accounts: Account[];
  }
}

export const newState = () => ({ accounts: [] });

export interface Account {
  id: number;
  /** Where the account comes from: "name", or the channel that vouches for it. */
  source: string;
  /** Its name there. */
  name: string;
  /** Empty for accounts of channels. */
  password: string;
  /** What the game server wants to see; each login makes a new one. */
  token: string;
  lastServer: number;
  /** The number of the request that has made it. */
  registration?: number;
}

export const login: LoginHandlers = {
  1004: (call) => {
    const UserName = call.fields.text('UserName');
    const Pwd = call.fields.text('Pwd');
    const account = findAccount(call.state, 'name', UserName);
    if (!account || !isPassword(Pwd, account.password)) throw new Refusal('账号或密码错误');
    return { ...logIn(call, account), UserName: account.name, Pwd };
  },

  1005: ({ MsgId, fields, state }) => {
    const UserName = fields.text('UserName');
    const Pwd = fields.text('Pwd');
    const known = findAccount(state, 'name', UserName);
    // Who has got no reply asks again, and is not to hear that somebody else has this name.
    const isAskedAgain = known?.registration === MsgId && isPassword(Pwd, known.password);
    if (!isAskedAgain) register(state, UserName, Pwd).registration = MsgId;
    return null;
  },

  1008: (call) => logInFrom(call, 'wechat', call.fields.text('ExId')),
  1009: (call) =>
    logInFrom(call, 'aggregator', call.fields.text('accountid'), call.fields.text('sessionid', 1000)),
  1012: (call) => logInFrom(call, 'huawei', call.fields.text('PlayerId'), call.fields.text('GameSign', 1000)),
  1015: (call) => logInFrom(call, 'quick', call.fields.text('QUid'), call.fields.text('Token', 1000)),
};

export function register(state: State, name: string, password: string): Account {
  const pattern = /^[a-z\d]{4,32}$/i;
  if (!pattern.test(name)) throw new Refusal('账号只能含有字母或者数字');
  if (!pattern.test(password)) throw new Refusal('密码只能含有字母或者数字');
  if (findAccount(state, 'name', name)) throw new Refusal('账号已存在');
  return addAccount(state, 'name', name, hashPassword(password));
}

/**
 * A login vouched for by a channel, which a real server would ask. Here there is nobody to ask: whoever
 * brings a proof is let in, and an account is made at the first login.
 */
function logInFrom(call: Call, source: string, name: string, proof = name): LoginReply {
  if (!name || !proof) throw new Refusal('渠道验证失败');
  return logIn(call, findAccount(call.state, source, name) ?? addAccount(call.state, source, name, ''));
}

function logIn({ state, sessions, origin, language }: Call, account: Account): LoginReply {
  account.token = randomBytes(16).toString('hex');
  const tribes = state.players.filter((player) => player.accountId === account.id && hasRole(player));
  return {
    ...sessions.login.start(account.id),
    ServerItem: serverItems(origin, language),
    MyServer: tribes.map((player) => player.serverId),
    Token: account.token,
    LastLoginServer: account.lastServer,
  };
}

export function findAccount(state: State, source: string, name: string): Account | undefined {
  return state.accounts.find((account) => account.source === source && account.name === name);
}

function addAccount(state: State, source: string, name: string, password: string): Account {
  const account = { id: ++state.lastId, source, name, password, token: '', lastServer: recommendedServer };
  state.accounts.push(account);
  return account;
}

/** Salt and hash, both in hexadecimal. Little work for the processor: tests log in all the time. */
function hashPassword(password: string, salt = randomBytes(16).toString('hex')): string {
  return `${salt}:${scryptSync(password, salt, 32, { N: 1024 }).toString('hex')}`;
}

function isPassword(password: string, hash: string): boolean {
  const [salt] = hash.split(':');
  return timingSafeEqual(Buffer.from(hashPassword(password, salt)), Buffer.from(hash));
}
