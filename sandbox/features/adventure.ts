import type { GameHandlers } from '../handlers';
import { playerRecord } from './person';

const firstCopy = 1;

/** The adventure as a player finds it who has not set out yet. */
export const game: GameHandlers = {
  2010: ({ player, time }) => ({
    player: playerRecord(player, time),
    CurId: firstCopy,
    CurPos: 0,
    GiveUp: 0,
    UserCopyCost: 0,
    Items: [{ Id: firstCopy, State: 2, CurMapTask: [], LeftCount: 3, BuyCount: 0 }],
    ClearList: [],
  }),
};
