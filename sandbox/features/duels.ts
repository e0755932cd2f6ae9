import type { GameHandlers } from '../handlers';
import { fightBandit, meetBandit } from './board-fights';
import { fightCaptor, isCaptorOfFriend, meetCaptor } from './captives';
import { meetConqueror, takeRevenge } from './conqueror';

/* Screens of several features begin their fights with the same two requests; the numbers of the kinds differ. */

export const game: GameHandlers = {
  /** Whom the player is about to fight, and the monsters that he can choose from. */
  2021: (call) => {
    const type = call.fields.number('Type', 1);
    // The older home of a friend asks for his captor as for the player's own.
    if (type === 0 || (type === 1 && isCaptorOfFriend(call))) return meetCaptor(call);
    return type === 2 ? meetBandit(call) : meetConqueror(call);
  },

  2025: (call) => {
    const type = call.fields.number('Type', 4);
    if (type === 3 || (!call.fields.has('Type') && isCaptorOfFriend(call))) return fightCaptor(call);
    return type === 5 ? fightBandit(call, call.fields.numbers('MIds')) : takeRevenge(call);
  },
};
