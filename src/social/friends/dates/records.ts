import type { DateFriend } from '../../../core/records';
import type { TextId } from '../../../core/tables/rows';
import type { ScrollEntry } from '../../../ui/lists/scrollViewCom';

declare module '../../../core/tables/rows' {
  interface Tables {
    /** What two friends can do on a date. */
    YuehuiData: DateRow;
  }
}

export interface DateRow {
  Id: number;
  Pic: string;
  /** Its name. */
  DesId: TextId;
  /** Friendship points. */
  CostFV: number;
  /** The intimacy that it takes. */
  close: number;
  /** Minutes. */
  tim: number;
  /** What happens there; "{0}" is the friend. `DateDes` stands in where there is no such text. */
  DateDesId: TextId;
  DateDes: string;
  /** JSON: a list of {`id`, `count`}. */
  Reward: string;
  /** JSON: the sun, the friendship points and the intimacy that it brings. */
  cfg: string;
}

/** A kind of date in the list, or what there is to say of the one that was chosen. */
export interface DateEntry extends ScrollEntry {
  kind: DateRow;
  friend: DateFriend;
  isSel: boolean;
  hasAppeared?: boolean;
}
