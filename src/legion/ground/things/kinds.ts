import { DragonBones, Node, Spine, Sprite } from '#engine';
import { KovData } from '../../../core/KovData';
import { tables } from '../../../core/tables/tables';
import { Thing, type WarMapItem } from '../records';
import type { ThingSigns } from './ThingSigns';

export const BUILDINGS = 'tileMap/buldin/buldin';
export const BOXES = 'tileMap/box/box';
const SPORES = 'Spine/baozi/baozi';

/** What a tap does: it asks the server about the tile, shows a mine's bubble, or leads to the portal. */
export type Deed = 2186 | 2188 | 2189 | 2191 | 'bubble' | 'portal';

interface Kind {
  /** Draws a thing on its node, in the middle of its tile. */
  draw?(thing: Node, item: WarMapItem, signs: ThingSigns): void;
  /** For who stands next to it. Without it the tap goes on to the ground; null takes the tap and does nothing. */
  near?(item: WarMapItem): Deed | null;
  /** For who is further away. */
  far?: Deed;
  /** Stands before flat things. */
  isTall?: true;
}

/** By `TypeId`. Spores have a skeleton of their own. */
const mines: Record<number, string> = { 1: 'famu', 2: 'shitou', 3: 'xiangrikui' };

/** By `TypeId`: a crystal with powers to choose from, and a chest. */
const boxes: Record<number, { animation: string; opens: Deed }> = {
  1: { animation: 'crystal', opens: 2189 },
  2: { animation: 'close', opens: 2188 },
};

/** What can stand on the war map. Whatever else the server names there is not seen. */
export const kinds: Record<number, Kind> = {
  [Thing.mine]: {
    draw(thing, item, signs) {
      const animation = mines[item.TypeId];
      if (animation) thing.attach(DragonBones, { path: BUILDINGS }).play(animation, { loop: true });
      else KovData._set_loader_spineBone(figure(thing, 0.35, 0), SPORES, 'animation', true);
      signs.addBuilding(thing, item);
      signs.addBuildingType(thing, item);
    },
    near: () => 'bubble',
    far: 'bubble',
  },
  [Thing.monster]: {
    draw(thing, item, signs) {
      const picture = tables.StationMonsterData[item.TypeId]?.pic || 'zhudiyeguai_10001';
      thing.attach(Sprite, { image: `tileMap/monster/${picture}` });
      signs.addBuilding(thing, item);
    },
    near: () => 2186,
  },
  [Thing.box]: {
    draw(thing, { TypeId }) {
      const box = boxes[TypeId];
      if (box) thing.attach(DragonBones, { path: BOXES }).play(box.animation, { loop: true });
    },
    near: ({ TypeId }) => boxes[TypeId]?.opens ?? null,
  },
  [Thing.camp]: {
    draw(thing, item, signs) {
      thing.attach(Sprite, { image: 'tileMap/camp' });
      signs.addPlayerName(thing, item, 45);
    },
    near: () => 2191,
    far: 2191,
    isTall: true,
  },
  [Thing.boss]: {
    draw(thing, item, signs) {
      KovData._set_loader_monsterSpine(figure(thing, 1, -100), item.TypeId, 'wait', true);
      signs.addPlayerhpProgress2(thing, item);
    },
  },
  [Thing.portal]: { near: () => 'portal' },
  [Thing.player]: {
    draw(thing, item, signs) {
      KovData._set_player_model(item, figure(thing, 0.15, -25), 1);
      signs.addPlayerName(thing, item, 55);
      signs.addPlayerhpProgress(thing, item);
    },
    near: () => 2191,
    far: 2191,
    isTall: true,
  },
};

function figure(thing: Node, scale: number, y: number): Spine {
  const node = Object.assign(new Node('figure'), { scale, y });
  thing.add(node);
  return node.attach(Spine);
}
