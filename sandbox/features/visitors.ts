import type { BuildingInfo, RedItems, RosesRecord } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { legions } from '../neighbours';
import { Refusal, wordsIn } from '../protocol';
import type { Player, State } from '../state';
import { nextDay, playerRecord } from './person';

declare module '../state' {
  interface Player {
    visitors: Visitors;
  }
}

interface Visitors {
  /** Roses that the player has not thanked for. */
  roses: RosesRecord[];
  /** The monthly card: when it ends, and the day of the last stamina from it. */
  cardEnd: number;
  staminaDay: number;
  /** The day on which the player has turned the legion's invitation down. */
  refusalDay: number;
}

export const newPlayer = (): { visitors: Visitors } => ({
  visitors: { roses: [], cardEnd: 0, staminaDay: 0, refusalDay: 0 },
});

/** The legion has asked the developer before. */
export function equip(_state: State, { person }: Player): void {
  person.GroupId = legion.id;
}

const cardStamina = 60;

/** The legion of the neighbourhood asks whoever has made a start. */
const legion = legions[0]!;
const invitedFrom = 7;

export const game: GameHandlers = {
  /** Thanks for the roses `Id`. */
  2091: ({ fields, player }) => {
    const thanked = fields.number('Id');
    player.visitors.roses = player.visitors.roses.filter(({ Id }) => Id !== thanked);
    return { FlowerPlayItems: player.visitors.roses };
  },

  /** Takes the day's stamina of the monthly card. */
  2094: ({ player, time }) => {
    if (!staminaWaits(player, time)) throw new Refusal('今天已经领取过了');
    player.visitors.staminaDay = player.person.day;
    player.person.Sp += cardStamina;
    return { Player: playerRecord(player, time), GetSp: cardStamina };
  },

  /** Joins the legion that has invited. */
  2105: ({ fields, player, time }) => {
    if (!isInvited(player) || fields.number('GroupId') !== legion.id) throw new Refusal('邀请已经失效');
    player.person.GroupId = legion.id;
    return { GroupItem: [], ApplyNum: 0, ApplyMax: 0, Player: playerRecord(player, time) };
  },
};

/** Who waits at the town's gate. */
export function visitors(
  player: Player,
  time: number,
): Pick<BuildingInfo, 'IsMC' | 'IsMCGet' | 'MCEndTimeStamp' | 'FlowerPlayItems'> {
  return {
    IsMC: player.visitors.cardEnd > time,
    IsMCGet: staminaWaits(player, time),
    MCEndTimeStamp: nextDay(time),
    FlowerPlayItems: player.visitors.roses,
  };
}

export function redDots({ player, language }: PlayerCall): Pick<RedItems, 'GroupInvite'> {
  if (!isInvited(player)) return {};
  const { id, short, name } = legion;
  const GroupInvite = {
    Id: id,
    AbbName: wordsIn(language, short),
    GroupName: wordsIn(language, name),
    ImgId: 1,
  };
  return { GroupInvite };
}

function isInvited({ person, visitors }: Player): boolean {
  return person.Level >= invitedFrom && !person.GroupId && visitors.refusalDay !== person.day;
}

export function refuseInvitation({ person, visitors }: Player): void {
  visitors.refusalDay = person.day;
}

function staminaWaits({ person, visitors }: Player, time: number): boolean {
  return visitors.cardEnd > time && visitors.staminaDay !== person.day;
}
