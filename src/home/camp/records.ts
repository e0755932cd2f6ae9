import type { PlayerRecord } from '../../core/records';
import type { TextId } from '../../core/tables/rows';

declare module '../../core/records' {
  interface GameReplies {
    /** The training monsters have got what the camp has stored. */
    2006: CampReply;
    2007: CampReply;
    /** A monster has started, `Type` 1, or stopped to train. */
    2008: Pick<CampReply, 'WareHouse' | 'Produce'>;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    practiceRoomData: TalkRow;
  }
}

export interface CampReply {
  Items: CampMonster[];
  /** Kinds of monsters that cannot rise any further. */
  LvUpItems: number[];
  /** Experience in store, and what comes in an hour. */
  WareHouse: number;
  Produce: number;
  /** Comes with what another building has made. */
  Player?: PlayerRecord;
}

export interface CampMonster {
  /** This one monster; `MonsterId` tells its kind. */
  Id: number;
  MonsterId: number;
  Level: number;
  Star: number;
  CurExp: number;
  /** It trains in this camp. */
  IsWork: boolean;
  /** What the last collecting has brought it. */
  IsLvUp: boolean;
  IsAddExp: boolean;
  AddExp: number;
}

/** What monsters say while they train. */
export interface TalkRow {
  desId: TextId;
}
