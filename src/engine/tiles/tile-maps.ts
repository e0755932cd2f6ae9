import type { Picture } from '../resources/picture';
import { resources } from '../resources/resources';
import { Shelf } from '../resources/Shelf';
import type { Point } from '../tree/geometry';
import type { HexShape } from './hexes';

/** A map of hexagons as the Tiled editor exports it in JSON, its tilesets embedded. */
interface MapFile extends HexShape {
  orientation: string;
  /** It grows with what is drawn. */
  infinite?: boolean;
  layers: (LayerFile | GroupFile)[];
  tilesets: TilesetFile[];
}

interface AnyLayerFile {
  name: string;
  /** How far all of it is moved, with y growing downward. */
  offsetx?: number;
  offsety?: number;
}

interface LayerFile extends AnyLayerFile {
  type: 'tilelayer';
  visible: boolean;
  /** A number for each cell, row by row, or the same packed. */
  data: number[] | string;
  encoding?: 'csv' | 'base64';
  compression?: string;
}

interface GroupFile extends AnyLayerFile {
  type: 'objectgroup';
  /** Measured from the upper left corner of the map, with y growing downward. */
  objects: { name: string; x: number; y: number }[];
}

interface TilesetFile {
  /** The number of its first tile; 0 stands for no tile. */
  firstgid: number;
  name?: string;
  /** The file that it stands in, unless that is the map's own. */
  source?: string;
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
  /** Where old editors have noted the same. */
  tileproperties?: object;
}

export interface Tileset
  extends Required<Omit<TilesetFile, 'name' | 'source' | 'image' | 'tiles' | 'tileproperties'>> {
  picture: Picture;
}

export interface TileLayerData {
  isVisible: boolean;
  /** How far its tiles lie beside their cells, with y growing downward. */
  offset: Point;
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

/** How layers can be packed, and what the browser calls it. */
const FORMATS: Record<string, CompressionFormat> = { zlib: 'deflate', gzip: 'gzip' };

export const tileMaps = new Shelf('tile map', async (path: string): Promise<TileMapData> => {
  const file = (await resources.loadJson(path)) as MapFile;
  const fault = faultOf(file);
  if (fault) throw new Error(`the tile map "${path}" cannot be shown: ${fault}`);
  const { layers, tilesets, ...shape } = file;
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
          return [
            layer.name,
            { isVisible: layer.visible, offset: offsetOf(layer), tiles: await unpack(layer) },
          ];
        }),
      ),
    ),
    groups: new Map(groups.map((group) => [group.name, placed(group)])),
    tilesets: await Promise.all(
      tilesets.map(async ({ image, tileoffset = { x: 0, y: 0 }, ...set }) => {
        return { ...set, tileoffset, picture: await resources.loadPicture(pathFrom(path, image)) };
      }),
    ),
    properties,
  };
});

/** What the editor can do, but not the game. */
function faultOf({ orientation, infinite, layers, tilesets }: MapFile): string | null {
  if (orientation !== 'hexagonal') return 'its land is not of hexagons';
  if (infinite) return 'its land is endless';
  for (const { name, source, image, tiles = [], tileproperties } of tilesets) {
    if (tileproperties || !Array.isArray(tiles)) return `the tileset "${name}" was written by an old editor`;
    if (source) return `the tileset "${source}" is not embedded`;
    if (!image) return `the tileset "${name}" has no picture of its own`;
  }
  const known = new Set<string>();
  for (const layer of layers) {
    const { type, name } = layer;
    if (type !== 'tilelayer' && type !== 'objectgroup') return `the layer "${name}" is of the kind "${type}"`;
    if (known.has(`${type} ${name}`)) return `two layers are called "${name}"`;
    known.add(`${type} ${name}`);
    if (type === 'tilelayer' && !canUnpack(layer)) return `the layer "${name}" is packed in an unknown way`;
  }
  return null;
}

function canUnpack({ data, encoding, compression }: LayerFile): boolean {
  return typeof data !== 'string' || (encoding === 'base64' && (!compression || compression in FORMATS));
}

function offsetOf({ offsetx: x = 0, offsety: y = 0 }: AnyLayerFile): Point {
  return { x, y };
}

function placed(group: GroupFile): GroupFile['objects'] {
  const offset = offsetOf(group);
  return group.objects.map(({ name, x, y }) => ({ name, x: x + offset.x, y: y + offset.y }));
}

async function unpack({ data, compression }: LayerFile): Promise<Uint16Array> {
  if (typeof data !== 'string') return Uint16Array.from(data, (tile) => tile & TURNED);
  const packed = Uint8Array.from(atob(data), (letter) => letter.charCodeAt(0));
  const bytes = compression ? await inflate(packed, FORMATS[compression]!) : packed.buffer;
  return Uint16Array.from(new Uint32Array(bytes), (tile) => tile & TURNED);
}

function inflate(packed: Uint8Array<ArrayBuffer>, format: CompressionFormat): Promise<ArrayBuffer> {
  return new Response(new Blob([packed]).stream().pipeThrough(new DecompressionStream(format))).arrayBuffer();
}

/** The resource path of a picture that a map names from its own folder on. */
function pathFrom(map: string, image: string): string {
  const names = map.split('/').slice(0, -1);
  for (const name of image.replace(/\.\w+$/, '').split('/')) {
    if (name === '..') names.pop();
    else if (name !== '.') names.push(name);
  }
  return names.join('/');
}
