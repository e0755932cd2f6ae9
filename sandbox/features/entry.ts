import { ErrorCode } from '../../src/core/records';
import type { GameEntryHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { hasRole, letTimePass, playerRecord } from './person';
import { findServer } from './servers';

export const gameEntry: GameEntryHandlers = {
  1016: ({ fields, state, sessions, time, addPlayer }) => {
    const token = fields.text('Token');
    const account = state.accounts.find((candidate) => token && candidate.token === token);
    if (!account) throw new Refusal('登录已失效，请重新登录', ErrorCode.sessionLost);
    const server = findServer(fields.number('ServerId'));
    if (!server) throw new Refusal('服务器不存在');

    const known = state.players.find(
      (candidate) => candidate.accountId === account.id && candidate.serverId === server.id,
    );
    if (!known && server.full) throw new Refusal('服务器爆满，请选择其他服务器');
    const player = known ?? addPlayer(account.id, server.id);
    letTimePass(player, time);
    account.lastServer = server.id;
    const { done, big, small } = player.tutorial;
    // What is said to him is told once, and no longer to a device that he has left.
    if (sessions.chat.has(player.id)) sessions.chat.start(player.id);
    // Unless the tutorial that shows it is still to come.
    if (player.person.GuideId === 0) player.tutorial.shows = 0;
    return {
      ...sessions.game.start(player.id),
      ...(hasRole(player) && { Player: playerRecord(player, time) }),
      IsNeedGuid: done ? 0 : 1,
      Big: big,
      Small: small,
    };
  },
};
