import type { Sprite } from '#engine';
import type { Player } from './play';

/** The picture of the land on which a line-up stands, or on which the running battle is fought. */
export function landOf(player: Player): string {
  const [lineUp, battle] = ['Canvas/loadNode/newBuzheng/bg', 'Canvas/bg/land'];
  return player.component<Sprite>(player.isShown(lineUp) ? lineUp : battle, 'Sprite').image;
}
