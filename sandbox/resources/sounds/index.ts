import type { ResourceSource } from '../source';
import { effects } from './effects';
import { music } from './music';
import { perform, type Tune, wav } from './synth';

let all: Record<string, Tune> | undefined;

function everyTune(): Record<string, Tune> {
  all ??= { ...music, ...effects() };
  return all;
}

/** The loudest moment of a sound that says nothing else. Music stays behind the effects. */
function peakOf(path: string): number {
  return Object.hasOwn(music, path) ? 0.2 : 0.45;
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
      body = wav(perform(tune), tune.peak ?? peakOf(path));
      made.set(path, body);
    }
    return { type: 'audio/wav', body };
  },
};
