import type { Picture } from '../resources/picture';
import { resources } from '../resources/resources';
import { Shelf } from '../resources/Shelf';
import type { HexShape } from './hexes';

/** A map of hexagons as the Tiled editor exports it in JSON, its tilesets embedded. */
interface MapFile extends HexShape {
  layers: (LayerFile | GroupFile)[];
  tilesets: TilesetFile[];
}

interface LayerFile {
  type: 'tilelayer';
  name: string;
  visible: boolean;
  /** A number for each cell, row by row, or the same packed. */
  data: number[] | string;
  encoding?: 'csv' | 'base64';
  compression?: string;
}

interface GroupFile {
  type: 'objectgroup';
  name: string;
  /** Measured from the upper left corner of the map, with y growing downward. */
  objects: { name: string; x: number; y: number }[];
}

interface TilesetFile {
  /** The number of its first tile; 0 stands for no tile. */
  firstgid: number;
  /** Its picture, from the folder of the map on. */
  image: string;
  tilewidth: number;
  tileheight: number;
  columns: number;
  tilecount: number;
  margin: number;
  spacing: number;
  tileoffset?: { x: number; y: number };
  tiles?: { id: number; properties?: { name: string; value: unknown }[] }[];
}

export interface Tileset extends Required<Omit<TilesetFile, 'image' | 'tiles'>> {
  picture: Picture;
}

export interface TileLayerData {
  isVisible: boolean;
  /** Row by row. */
  tiles: Uint16Array;
}

export type TileProperties = Readonly<Record<string, unknown>>;

export interface TileMapData {
  shape: HexShape;
  /** In the order in which they are drawn. */
  layers: ReadonlyMap<string, TileLayerData>;
  groups: ReadonlyMap<string, GroupFile['objects']>;
  tilesets: readonly Tileset[];
  properties: ReadonlyMap<number, TileProperties>;
}

/** The bits in which the editor notes that a tile is turned. Tiles here never are. */
const TURNED = 0x0fffffff;

export const tileMaps = new Shelf('tile map', async (path: string): Promise<TileMapData> => {
  const { layers, tilesets, ...shape } = (await resources.loadJson(path)) as MapFile;
  const folder = path.slice(0, path.lastIndexOf('/') + 1);
  const properties = new Map<number, TileProperties>();
  for (const { firstgid, tiles = [] } of tilesets) {
    for (const { id, properties: list = [] } of tiles) {
      properties.set(firstgid + id, Object.fromEntries(list.map(({ name, value }) => [name, value])));
    }
  }
  const drawn = layers.filter((layer) => layer.type === 'tilelayer');
  const groups = layers.filter((layer) => layer.type === 'objectgroup');
  return {
    shape,
    layers: new Map(
      await Promise.all(
        drawn.map(async (layer): Promise<[string, TileLayerData]> => {
          return [layer.name, { isVisible: layer.visible, tiles: await unpack(layer) }];
        }),
      ),
    ),
    groups: new Map(groups.map(({ name, objects }) => [name, objects])),
    tilesets: await Promise.all(
      tilesets.map(async ({ image, tileoffset = { x: 0, y: 0 }, ...set }) => {
        return { ...set, tileoffset, picture: await resources.loadPicture(folder + withoutEnding(image)) };
      }),
    ),
    properties,
  };
});

async function unpack({ name, data, encoding, compression }: LayerFile): Promise<Uint16Array> {
  if (typeof data !== 'string') return Uint16Array.from(data, (tile) => tile & TURNED);
  if (encoding !== 'base64' || (compression && compression !== 'zlib')) {
    throw new Error(
      `the layer "${name}" is packed in a way that is not known here: ${encoding} ${compression}`,
    );
  }
  const packed = Uint8Array.from(atob(data), (letter) => letter.charCodeAt(0));
  const bytes = compression ? await inflate(packed) : packed.buffer;
  return Uint16Array.from(new Uint32Array(bytes), (tile) => tile & TURNED);
}

function inflate(packed: Uint8Array<ArrayBuffer>): Promise<ArrayBuffer> {
  return new Response(
    new Blob([packed]).stream().pipeThrough(new DecompressionStream('deflate')),
  ).arrayBuffer();
}

function withoutEnding(file: string): string {
  return file.replace(/\.\w+$/, '');
}
