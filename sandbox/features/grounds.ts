import type { WarMapState } from '../../src/legion/ground/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { wordsIn } from '../protocol';
import { tilesWith } from '../resources/maps/legion-ground';
import type { Player } from '../state';
import { legionOf } from './memberships';
import { playerRecord } from './person';

declare module '../state' {
  interface Player {
    /** Where he is on the war map. */
    journey: {
      /** The legion on whose ground he is, 0 for his own. */
      ground: number;
      x: number;
      y: number;
      /** Percent. */
      health: number;
    };
  }
}

const [start = { x: 0, y: 0 }] = tilesWith('S');

export const newPlayer = (): Pick<Player, 'journey'> => ({ journey: { ground: 0, ...start, health: 100 } });

export const game: GameHandlers = {
  /** What the player sees of the map. */
  2179: (call) => mapState(call),
};

export function mapState(call: PlayerCall): WarMapState {
  const { player, language, time } = call;
  const { x, y, health } = player.journey;
  return {
    X: x,
    Y: y,
    Items: [],
    UserHp: health,
    AbbName: wordsIn(language, legionOf(call).short),
    NickName: player.person.NickName,
    Player: playerRecord(player, time),
  };
}
