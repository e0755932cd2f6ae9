import { Container, Texture } from 'pixi.js';
import type { Tileset } from '../../tiles/tile-maps';
import { type TileLayer, TileMap } from '../../widgets/TileMap';
import type { Painter } from '../painter';
import type { Quad } from '../patch';
import { takePicture } from '../picture-texture';
import { PictureView } from '../picture-view';
import { leaveTexture } from '../textures';

/** One view for each picture of each layer, with all of its tiles that are in sight. */
export const tileMapPainter: Painter<TileMap, Container<PictureView>> = {
  type: TileMap,

  create: () => new Container(),

  update(view, map) {
    let used = 0;
    for (const layer of map.allLayers) {
      if (!layer.isVisible) continue;
      for (const set of map.data.tilesets) {
        const quads = quadsOf(map, layer, set);
        if (quads.length === 0) continue;
        const part = view.children[used] ?? view.addChild(new PictureView());
        used += 1;
        const last = part.texture;
        part.texture = takePicture(set.picture, map);
        leaveTexture(last);
        part.fillMany(quads);
      }
    }
    for (const part of view.children.slice(used)) end(part);
  },

  destroy(view) {
    for (const part of [...view.children]) end(part);
    view.destroy();
  },
};

function end(part: PictureView): void {
  leaveTexture(part.texture);
  part.texture = Texture.EMPTY;
  part.destroy();
}

/** Row by row: what stands further down the map covers what lies behind it. */
function quadsOf(map: TileMap, { offset, tiles }: TileLayer, set: Tileset): Quad[] {
  const { columns } = map;
  const { left, right, top, bottom } = map.drawn;
  const { firstgid, tilecount, tilewidth, tileheight, margin, spacing, tileoffset, picture } = set;
  const quads: Quad[] = [];
  for (let y = Math.max(0, top); y <= Math.min(bottom, map.rows - 1); y += 1) {
    for (let x = Math.max(0, left); x <= Math.min(right, columns - 1); x += 1) {
      const number = tiles[y * columns + x]! - firstgid;
      if (number < 0 || number >= tilecount) continue;
      const box = map.boxOf({ x, y });
      const u = margin + (number % set.columns) * (tilewidth + spacing);
      const v = margin + Math.floor(number / set.columns) * (tileheight + spacing);
      quads.push({
        x: box.x + tileoffset.x + offset.x,
        // In the picture y points down, and tiles that are higher than their cell stand on its lower edge.
        y: tileoffset.y + offset.y - box.y - tileheight,
        width: tilewidth,
        height: tileheight,
        u: u / picture.width,
        v: v / picture.height,
        uWidth: tilewidth / picture.width,
        vHeight: tileheight / picture.height,
      });
    }
  }
  return quads;
}
