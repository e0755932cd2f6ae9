import type { Node, ProgressBar, Sprite } from '#engine';
import type { MonsterEntry } from './newMonsItem';

/** How much of its health a monster has left, 0 to 1. Where none is kept from battle to battle, that is all of it. */
export function healthShare({ CurHp, Hp = 0 }: MonsterEntry): number {
  return Hp > 0 ? (CurHp ?? Hp) / Hp : 0;
}

/** Shows on an older icon how a monster is: a bar for one that is hurt, a mark and grey pictures for a dead one. */
export function showHealth(monster: MonsterEntry, bar: ProgressBar, die: Node, pictures: Sprite[]): void {
  if (!monster.isShow) return;
  const { CurHp, Hp } = monster;
  const lives = Boolean(CurHp);
  bar.progress = healthShare(monster);
  bar.node.active = lives && CurHp !== Hp;
  die.active = !lives;
  for (const picture of pictures) picture.grey = !lives;
}
