import type { ResourceIndex } from '../../src/engine/resources/resource-index';

export interface ResourceFile {
  /** The media type. */
  type: string;
  body: string | Uint8Array;
}

/** One kind of resources of the local world. Files are made when they are asked for. */
export interface ResourceSource {
  index(): ResourceIndex;
  file(name: string): ResourceFile | null;
}
