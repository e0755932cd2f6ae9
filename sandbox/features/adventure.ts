import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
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

  2011: ({ fields, player, time }) => {
    const copy = fields.number('Id', firstCopy);
    if (!table('CopyDetailsData')[copy]) throw new Refusal('关卡不存在');
    return {
      CurPos: 0,
      Items: [],
      PassWays: [],
      MapId: copy,
      PosItems: [],
      IsBattleEnd: 0,
      QuickBattle: 0,
      BackGrid: false,
      Player: playerRecord(player, time),
      ResetCount: 0,
    };
  },
};
