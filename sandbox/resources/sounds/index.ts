import type { ResourceSource } from '../source';
import { perform, type Tune, wav } from './synth';

/** The files of this folder. Those that export `tunes` add theirs, by their resource paths. */
const files = import.meta.glob<{ tunes?(): Record<string, Tune> }>(['./*.ts', '!./*.test.ts'], {
  eager: true,
});

let all: Record<string, Tune> | undefined;

function everyTune(): Record<string, Tune> {
  all ??= Object.assign({}, ...Object.values(files).map((file) => file.tunes?.())) as Record<string, Tune>;
  return all;
}

const made = new Map<string, Uint8Array>();

/** Music and effects of the local world, played when asked for: the file of a path is the path plus ".wav". */
export const sounds: ResourceSource = {
  index() {
    return Object.fromEntries(
      Object.keys(everyTune()).map((path) => [path, { kind: 'sound', file: `${path}.wav` }]),
    );
  },
  file(name) {
    const path = name.replace(/\.wav$/, '');
    if (path === name || !Object.hasOwn(everyTune(), path)) return null;
    let body = made.get(path);
    if (!body) {
      const tune = everyTune()[path];
      body = wav(perform(tune), tune.peak ?? 0.45);
      made.set(path, body);
    }
    return { type: 'audio/wav', body };
  },
};
