/**
 * What stands at a resource path. The index tells files and sizes before anything is loaded, so layouts
 * know the size of a picture at once, also where no picture can be decoded.
 */
export type ResourceEntry = PictureEntry | { kind: 'sound'; file: string } | JsonEntry | SkeletonEntry;

/** Many small ones can share a file, which then holds a record of its parts. */
export interface JsonEntry {
  kind: 'json';
  file: string;
  part?: string;
}

export interface PictureEntry {
  kind: 'picture';
  file: string;
  width: number;
  height: number;
  /** Left, top, right and bottom edges that keep their size when the picture is stretched. */
  border?: readonly [number, number, number, number];
}

/** A skeleton in the Spine or the DragonBones format; `picture` is the resource path of its atlas page. */
export interface SkeletonEntry {
  kind: 'spine' | 'dragonbones';
  file: string;
  atlas: string;
  picture: string;
}

/** Resource path (without an ending) to its entry. Files are named relative to the index. */
export type ResourceIndex = Record<string, ResourceEntry>;
