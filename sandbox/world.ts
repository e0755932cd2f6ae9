import { collect, features, letTimePass } from './features';
import { findAccount, register } from './features/accounts';
import { notices } from './features/notices';
import { hasRole } from './features/person';
import { createRole } from './features/roles';
import { recommendedServer } from './features/servers';
import { finishTutorial } from './features/tutorial';
import { tellVipDays } from './features/vip';
import type { Call, PlayerCall } from './handlers';
import { findPlayer } from './players';
import {
  Refusal,
  readRequest,
  refusalText,
  type ServerRequest,
  Sessions,
  successText,
  wrongField,
} from './protocol';
import { resources } from './resources';
import type { ResourceSource } from './resources/source';
import { developerAccount } from './settings';
import { addPlayer, newState, type Player, type State } from './state';

export interface WorldRequest {
  method: string;
  path: string;
  body: string;
  /** Scheme and host it was sent to: the server list names the game servers there. */
  origin?: string;
  /** Which of `LANGUAGES` the player speaks. */
  language?: string;
}

export interface WorldReply {
  status: number;
  /** The media type. */
  type: string;
  body: string | Uint8Array;
}

export interface WorldOptions {
  /** The key that client and servers sign with. */
  signKey: string;
  /** Milliseconds since 1970. */
  now(): number;
  /** From 0 up to, not including, 1. */
  random(): number;
  wait(seconds: number): Promise<void>;
  /** Where the state is kept, if it is to outlive the world. */
  load?(): State | null;
  save?(text: string): void;
  /** The pictures, figures, sounds and tables, where they are not this world's own. */
  resources?: ResourceSource;
  /** Lets the developers' console in, and has an account for their test scenes. */
  developer?: boolean;
}

type ServerName = 'login' | 'game' | 'chat';

interface Server {
  /** Actions that open a session, and those that need one. */
  entry: Map<number, (call: Call) => unknown>;
  inside: Map<number, (call: PlayerCall) => unknown>;
}

/** Actions of players who have no role yet. */
const beforeRole = [1006, 1007];

const servers: Record<ServerName, Server> = {
  login: { entry: collect((feature) => feature.login), inside: new Map() },
  game: { entry: collect((feature) => feature.gameEntry), inside: collect((feature) => feature.game) },
  chat: { entry: collect((feature) => feature.chatEntry), inside: collect((feature) => feature.chat) },
};

/** A request as it reached a server, for tests to read. */
export interface SeenRequest {
  server: ServerName;
  ActionId: number;
  MsgId: number;
  /** The action's own fields, as they travelled. */
  fields: Record<string, string>;
}

const requestsKept = 1000;

const serverPaths = new Map<string, ServerName>([
  ['/login/Service.aspx', 'login'],
  ['/game/Service.aspx', 'game'],
  ['/chat/Service.aspx', 'chat'],
]);

const noticesPath = '/houtai/public/api/demo';
const resourcesPath = '/resources/';

/** Tells what the world answers from what others serve beside it. */
export function isWorldPath(path: string): boolean {
  return serverPaths.has(path) || path === noticesPath || path.startsWith(resourcesPath);
}

export class ConnectionLost extends Error {}

/** Stands in for all that the client finds on the net: three servers, the back office and the resources. */
export class World {
  readonly state: State;
  /** The latest requests, oldest first. */
  readonly requests: SeenRequest[] = [];

  /** Nothing comes through while this is set. */
  offline = false;
  /** Seconds until a reply of the three servers goes out. */
  delay = 0;

  private readonly sessions: Call['sessions'];
  private readonly faults = new Map<number, WorldReply[]>();
  private saved = '';

  constructor(private readonly options: WorldOptions) {
    this.state = options.load?.() ?? newState();
    if (options.developer) this.admitDeveloper(developerAccount);
    const { login, game, chat } = this.state.sessions;
    this.sessions = { login: new Sessions(login), game: new Sessions(game), chat: new Sessions(chat) };
  }

  /** Rejects with `ConnectionLost` while the world is offline. */
  async answer(request: WorldRequest): Promise<WorldReply> {
    this.demandConnection();
    const reply = this.reply(request);
    if (this.delay && serverPaths.has(request.path)) await this.options.wait(this.delay);
    this.demandConnection();
    return reply;
  }

  /** A tribe that has settled on the first server and knows its way, with an account to log in with. */
  settle(account: string, password: string, name: string): Player {
    const { id } = register(this.state, account, password);
    const player = addPlayer(this.state, id, recommendedServer);
    letTimePass(player, this.time, this.state);
    createRole(this.state, player, name, 1, this.time);
    finishTutorial(this.state, player);
    tellVipDays(player);
    return player;
  }

  /** The next request of this action gets an error. */
  refuse(action: number, text: string, code?: number): void {
    this.addFault(action, json(refusalText(action, new Refusal([text, text, text], code))));
  }

  /** The next request of this action gets this instead of a sound reply. */
  damage(action: number, body: string, status = 200): void {
    this.addFault(action, { ...json(body), status });
  }

  /** All players have to log in again. */
  endSessions(): void {
    for (const sessions of Object.values(this.sessions)) sessions.endAll();
  }

  private admitDeveloper({ UserName, Pwd }: typeof developerAccount): void {
    if (findAccount(this.state, 'name', UserName)) return;
    const player = this.settle(UserName, Pwd, '小石头');
    for (const feature of features) feature.equip?.(this.state, player);
  }

  private reply({ method, path, body, origin = 'http://localhost', language }: WorldRequest): WorldReply {
    const server = serverPaths.get(path);
    if (server) return method === 'POST' ? this.serve(server, body, origin, language) : notFound;
    if (method !== 'GET') return notFound;
    if (path === noticesPath) return json(JSON.stringify(notices(language)));
    const files = this.options.resources ?? resources;
    const file = path.startsWith(resourcesPath) && files.file(path.slice(resourcesPath.length));
    return file ? { status: 200, ...file } : notFound;
  }

  private serve(server: ServerName, body: string, origin: string, language?: string): WorldReply {
    let action = 0;
    try {
      const request = readRequest(body, this.options.signKey);
      action = request.ActionId;
      this.note(server, request);
      const fault = this.faults.get(action)?.shift();
      if (fault) return fault;
      const data = this.carryOut(server, request, origin, language);
      this.keep();
      return json(data);
    } catch (error) {
      if (error instanceof Refusal) return json(refusalText(action, error, language));
      throw error;
    }
  }

  private carryOut(server: ServerName, request: ServerRequest, origin: string, language?: string): string {
    const { ActionId, MsgId, Sid, Uid, fields } = request;
    const call: Call = {
      MsgId,
      fields,
      state: this.state,
      sessions: this.sessions,
      time: this.time,
      random: this.options.random,
      origin,
      language,
      developer: this.options.developer ?? false,
      addPlayer: (account, server) => addPlayer(this.state, account, server),
    };
    const enter = servers[server].entry.get(ActionId);
    if (enter) return successText(ActionId, enter(call));

    const sessions = this.sessions[server];
    sessions.check(Uid, Sid);
    const answered = sessions.answeredIn(Sid);
    const earlier = answered.find(MsgId);
    if (earlier) return earlier;

    const player = findPlayer(this.state, Uid);
    const act = servers[server].inside.get(ActionId);
    if (!player || !act) throw wrongField(`ActionId ${ActionId}`);
    if (!hasRole(player) && !beforeRole.includes(ActionId)) throw new Refusal('请先创建角色');
    letTimePass(player, call.time, this.state, language);
    const reply = successText(ActionId, act({ ...call, player }));
    if (server === 'game') for (const feature of features) feature.hear?.({ ...call, player }, ActionId);
    answered.keep(MsgId, reply);
    return reply;
  }

  /**
   * It never goes back: when the machine's clock is set back, the world's time goes on from the latest moment, until the
   * clock has caught up.
   */
  private get time(): number {
    const { clock } = this.state;
    const now = Math.floor(this.options.now() / 1000);
    clock.ahead = now < clock.latest ? Math.max(clock.ahead, clock.latest - now) : 0;
    clock.latest = now + clock.ahead;
    return clock.latest;
  }

  private keep(): void {
    if (!this.options.save) return;
    const text = JSON.stringify(this.state);
    if (text === this.saved) return;
    this.options.save(text);
    this.saved = text;
  }

  private note(server: ServerName, { ActionId, MsgId, fields }: ServerRequest): void {
    const shown = fields.entries().map(([name, value]) => [name, name === 'Pwd' ? '***' : value]);
    this.requests.push({ server, ActionId, MsgId, fields: Object.fromEntries(shown) });
    if (this.requests.length > requestsKept) this.requests.shift();
  }

  private addFault(action: number, reply: WorldReply): void {
    this.faults.set(action, [...(this.faults.get(action) ?? []), reply]);
  }

  private demandConnection(): void {
    if (this.offline) throw new ConnectionLost('The world is offline');
  }
}

const notFound: WorldReply = { status: 404, type: 'text/plain', body: 'Not found' };

function json(body: string): WorldReply {
  return { status: 200, type: 'application/json', body };
}
