import type { GameHandlers } from '../handlers';
import { fightBandit, meetBandit } from './board-fights';
import { fightCaptor, isCaptorOfFriend, meetCaptor } from './captives';
import { isConqueror, meetConqueror, takeRevenge } from './conqueror';
import { challenge, fightRival, meetRival } from './radar';

/*
 * Screens of several features begin their fights with the same two requests; the numbers of the kinds differ. Without
 * one it depends on whom they name: the player's conqueror, somebody who holds a friend captive, or anybody else.
 */

export const game: GameHandlers = {
  /** Whom the player is about to fight, and the monsters that he can choose from. */
  2021: (call) => {
    const type = call.fields.number('Type', 1);
    if (type === 2) return meetBandit(call);
    // The older home of a friend asks for his captor as for the player's own.
    if (type === 0 || isCaptorOfFriend(call)) return meetCaptor(call);
    return call.fields.has('Type') || isConqueror(call) ? meetConqueror(call) : meetRival(call);
  },

  2025: (call) => {
    const type = call.fields.number('Type', 0);
    if (type === 5) return fightBandit(call, call.fields.numbers('MIds'));
    if (type === 3) return fightCaptor(call);
    if (type === 4) return takeRevenge(call);
    const begin = isConqueror(call) ? takeRevenge : isCaptorOfFriend(call) ? fightCaptor : fightRival;
    const battle = begin(call);
    // The radar may have found him before he took the player or a friend: the end tells what the fight was for.
    challenge(call.player, call.fields.number('Id'));
    return battle;
  },
};
