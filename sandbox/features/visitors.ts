import type { BuildingInfo, RedItems, RosesRecord } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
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
  person.GroupId = legion.Id;
}

const cardStamina = 60;

/** The legion of the neighbourhood. It asks whoever has made a start. */
const legion = { Id: 1, AbbName: '山谷', GroupName: '山谷兄弟会', ImgId: 1 };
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
    if (fields.number('GroupId') !== invitation(player)?.Id) throw new Refusal('邀请已经失效');
    player.person.GroupId = legion.Id;
    return { Player: playerRecord(player, time) };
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

export const redDots = (player: Player) => ({ GroupInvite: invitation(player) });

function invitation({ person, visitors }: Player): RedItems['GroupInvite'] {
  const isAsked = person.Level >= invitedFrom && !person.GroupId && visitors.refusalDay !== person.day;
  return isAsked ? legion : undefined;
}

export function refuseInvitation({ person, visitors }: Player): void {
  visitors.refusalDay = person.day;
}

function staminaWaits({ person, visitors }: Player, time: number): boolean {
  return visitors.cardEnd > time && visitors.staminaDay !== person.day;
}
