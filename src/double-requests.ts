import type { FeatureList } from './activities/records';
import type { TileReply } from './adventure/board/records';
import type { AltarMonsterRecord, AltarReply, OfferingRecord } from './capture/altar/records';
import type { Captive, CaptureReply, LaborReply, RadarReply } from './capture/prison/records';
import type { EggReply } from './draws/eggs/records';
import type { RadarDrawReply } from './draws/radar/records';
import type {
  BountyMissions,
  MercenaryCamp,
  MercenaryChoice,
  MercenaryEarnings,
  OlderLegionReply,
  OlderSettings,
} from './legion/older/records';
import type { GPItem, GroupBasicData, LegionList, LegionReply } from './legion/records';
import type { EvolvedReply, RisenReply } from './monsters/records';
import type { RelicState } from './monsters/relics/records';
import type { WishFragment } from './social/older/wishes/records';
import type { ChatRecordLine } from './social/records/chatRecordBox';
import type {
  CardEntry,
  ContestReply,
  FundReply,
  OnlineReply,
  TabList,
  WelfareClaim,
} from './welfare/records';

/*
 * These requests mean two things. The server tells them apart by their fields, or by where the player is; one type
 * holds both replies.
 */
declare module './core/records' {
  interface GameReplies {
    /** The treasure box; with `MIds` the battle against the world boss. */
    2131: TreasureReply | BattleData;
    /** An item of the treasure box is used; without fields the lobby of the world boss. */
    2132: TreasureReply | BossLobbyInfo;
    /** Whom an item of the treasure box is for; without fields the ranking during the fight. */
    2133: TreasureTargets | BossReportInfo;
    /** A sweep: `Type` 1 with an `Id` is that of an adventure, all others are of the tower. */
    2150: BattleResultReply;
    /** Back to the recorded tile; with `Result` the end of the fight against the world boss. */
    2135: null | BattleResultReply;
    /** The evolution of the monster `Id`; without fields the player's share in the end of the world boss. */
    2137: EvolData | BossEndInfo;
    // Two arenas: with `Type` 1 it is the blade arena.
    /** The rival `Id`, whom the player is about to fight. */
    2118: FormationData & { BattleId?: number };
    /** The monsters `MIds` fight him. */
    2119: BattleData & { PVPId: number };
    /** The player's team that others fight, to be changed. */
    2203: FormationData;
    /** Saves the team `MIds`. */
    2204: null;

    /** Dates; with `Id` the town of that friend. */
    2045: DatesReply | FriendHomeReply;
    /** Who asks to be a friend; with `Id` that friend gets help in his camp. */
    2046: CandidatesReply | FriendHelpReply;
    /** Collects what a date has brought; with `Id` the construction of that friend goes faster. */
    2047: null | FriendHelpReply;

    /** Eggs hatch; without a `Currency` the radar looks for monsters. */
    2020: EggReply | RadarDrawReply;

    /** Players to catch, and what the captives work at: the radar reads the one, the prison the other. */
    2024: RadarReply & LaborReply;
    /** The captives that can be put to work; with `Result` the end of a capture. */
    2026: Captive[] | CaptureReply;

    /** The bandit of a board's tile; without a `Pass` a rival of the blade arena is beaten without a battle. */
    2123: { Items: RivalRecord[]; Cost: number } | BattleResultReply;
    /** One more try was bought: of the adventure `CopyId`, or with `Type` 1 of the blade arena. */
    2235: { LeftCount: number };

    /** The fund `Id`; without it what the player can wish for. */
    2086: FundReply | { UserWishItems: WishFragment[] };

    // The altar speaks a set of its own.
    /** What opens the locked button `Id` of a battle; without fields the player's altar. */
    2071: string | AltarReply;
    /** The features that open one after the other; at the altar the player's offerings. */
    2077: FeatureList | { SQItems: OfferingRecord[] };
    /** What reaching the feature `Id` has brought; with `Type` an offering is put in place or taken away. */
    2078: RewardEntry[] | null;
    /** The player has seen the feature `Id`; with `SeatId` a monster begins to pray. */
    2079: null | AltarReply;
    /** The contest of a new server; at the altar the monsters that can pray. */
    2080: ContestReply | { Items: AltarMonsterRecord[] };
    /** The welfare tabs on offer, 1 to 3; with `UserId` a friend's altar. */
    2081: TabList | AltarReply;
    /** Claims goods of the welfare; with `SeatId` a monster is fed. */
    2082: WelfareClaim | Omit<AltarReply, 'Player'>;
    /** Gifts for the time online; with `Id` a monster is sent away from the player's altar. */
    2083: OnlineReply | AltarReply;
    /** Cards on offer; at the altar what has happened there. */
    2084: CardEntry[] | { Items: ChatRecordLine[] };
    /** The fund tabs on offer, 4 and 5; with `SeatId` a toppled seat is restored. */
    2085: TabList | AltarReply;
    /** Whom an altar of the adventure can revive; with `UserId` whose monsters pray where. */
    2097: { Items: CopyMonsterEntry[] | AltarMonsterRecord[] };
    /** What waits for the player; with `UserId` a prayer ends. */
    2121: RedItems | AltarReply;

    // Legions, and the older association, which numbers the roles of members in its own way.
    /** The player has founded a legion. */
    2102: LegionReply;
    /** The legion `GroupId`; without it the player's own, for the older association. */
    2106: LegionReply & OlderLegionReply;
    2107: LegionMembers;
    /** Takes an application back; with `Id` that member leads from now on. */
    2109: LegionList | LegionMembers;
    /** Something was done with the member `Id`; without a `Type` he was thrown out. */
    2110: LegionMembers & { GroupBasicData?: GroupBasicData };
    /** Another notice; with `GroupRadio` words for everybody. */
    2114: LegionReply;
    /** Other conditions for those who join, and another name. */
    2115: LegionReply & OlderSettings;
    2116: LegionReply & OlderSettings;

    // What the older association also asks for.
    /** A node on the path of the monster `PetId` rises; without one the mercenary camp. */
    2138: RisenReply | MercenaryCamp;
    /** The monster `Id` evolves; at the association it is for hire from now on. */
    2139: EvolvedReply | null;
    /** The player's relics; at the association the monsters that he can hire out. */
    2140: RelicState | MercenaryChoice;
    /** The unit `Id` of a relic is active now; at the association what a mercenary has earned. */
    2141: RelicState | MercenaryEarnings;
    /** A question on a tile; without a `Pass` the bounty missions. */
    2157: TileReply | BountyMissions;
    /** A board changes; with `TaskId` the player takes on that task of the mission `Id`. */
    2159: TileReply | BountyMissions;
  }
}

interface LegionMembers {
  GPItem: GPItem[];
  /** Server time of this reply. */
  TimeStamp: number;
}
