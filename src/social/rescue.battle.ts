import { scenes } from '#engine';
import type { BattleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';
import type { BattleResultReply } from '../core/records';
import { toast } from '../core/toast';
import { phrase } from '../texts/phrases';

declare module '../core/records' {
  interface GameReplies {
    2048: RescueReply;
  }
}

interface RescueReply extends BattleResultReply {
  /** What it has done for the friendship. */
  Close: number;
}

/** With the conqueror of a friend, who goes free if it is won. */
export const rescueBattle: BattleKind<RescueReply> = {
  type: 4,
  title: 'Copy.name5',
  report: ({ Result }) =>
    NewBattleNetWork.Instance.asyncSend({
      ActionId: 2048,
      Id: CommonData._defendUserId,
      Result,
    }),
  async leave(reply) {
    await CommonData.openScene('NewGoodFirends');
    if (reply && reply.Close > 0) {
      toast(scenes.running, phrase('Copy.saveOK').replace('%s', String(reply.Close)));
    }
  },
};
