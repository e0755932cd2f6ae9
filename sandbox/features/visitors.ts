import type { BuildingInfo, RosesRecord } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import type { Player } from '../state';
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
}

export const newPlayer = (): { visitors: Visitors } => ({
  visitors: { roses: [], cardEnd: 0, staminaDay: 0 },
});

const cardStamina = 60;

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

function staminaWaits({ person, visitors }: Player, time: number): boolean {
  return visitors.cardEnd > time && visitors.staminaDay !== person.day;
}
