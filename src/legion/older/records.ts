import type { PlayerRecord, RewardEntry } from '../../core/records';

/*
 * The older association asks with the numbers of the newer legion, and with some of the roster, the relics and the
 * boards; those stand in `src/double-requests.ts`.
 */
declare module '../../core/records' {
  interface GameReplies {
    /** What the leader can change. */
    2113: OlderSettings;
    // Bounty missions
    2158: BountyMissions;
    2160: { getGoods: RewardEntry[]; player: PlayerRecord };
    2161: BountyMissions;
  }
}

export interface OlderLegionReply {
  /** One legion. */
  GroupBasicItem: OlderLegion[];
  Player: PlayerRecord;
}

export interface OlderLegion {
  GroupName: string;
  GroupId: number;
  GroupLv: number;
  GroupExp: number;
  CurNum: number;
  MaxNum: number;
  GroupNotice: string;
  /** 0 member, 1 deputy leader, 2 leader, 3 elite. */
  Role: number;
}

export interface OlderSettings {
  /** Those of one legion. */
  GSItem: { GroupName: string; JoinType: number; JoinLv: number; GroupNotice: string }[];
  Player: PlayerRecord;
}

export interface BountyMissions {
  Items: BountyMission[];
  /** What it costs to get others. */
  Cost: number;
}

export interface BountyMission {
  Id: number;
  /** It can be dropped. */
  IsDelete: boolean;
  /** 4 when its reward waits. */
  State: number;
  /** Two of them. */
  GroupTaskItems: BountyTask[];
}

export interface BountyTask {
  TaskId: number;
  Process: number;
  /** Who has taken it, 0 for nobody. */
  UserId: number;
  Level: number;
  Name: string;
  HeadId: number;
  HeadPic: string;
}

export interface Mercenary {
  MonsterId: number;
  Star: number;
  Level: number;
}

/** A monster that the player has hired out. */
export interface Placement extends Mercenary {
  Id: number;
  Price: number;
  /** What it has earned, and the player has not collected. */
  Total: number;
}

/** A monster of the player that can be hired out. */
export interface Candidate extends Mercenary {
  Id: number;
  /** One of `Rarity`. */
  pro: number;
}

export interface MercenaryCamp {
  /** The player's own. */
  UserPutItem: Placement[];
  /** Those of everybody. */
  Item: Mercenary[];
}

export interface MercenaryChoice {
  Item: Candidate[];
}

export interface MercenaryEarnings extends Pick<MercenaryCamp, 'UserPutItem'> {
  Player: PlayerRecord;
  getGoods: RewardEntry[];
}
