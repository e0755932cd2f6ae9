import { join } from '../sandbox/features/memberships';
import { arriveHome } from './arrive-home';
import type { Device, Player } from './play';

/** Starts the game and brings a member of the first legion onto the legions' war map. */
export async function arriveOnGround(device: Device = {}): Promise<Player> {
  const player = await arriveHome(device);
  const { state } = player.world;
  const [tribe, legion] = [state.players[0]!, state.legions[0]!];
  tribe.person.Level = 30;
  if (!tribe.person.GroupId) join(state, legion, tribe.id);
  await player.opens('NewLegionGround');
  await player.until('the figure', () => player.isShown('Canvas/map/putlayer/figure'));
  return player;
}
