import type { PlayingSound } from '../host';
import { log } from '../log';
import { host } from '../platform/current-host';
import { resources } from '../resources/resources';

let music: PlayingSound | null = null;
const effects = new Map<number, PlayingSound>();
let lastId = 0;

function start(path: string, loop: boolean, onEnd?: () => void): PlayingSound | null {
  if (!resources.has(path)) {
    log.error(`there is no sound "${path}"`);
    return null;
  }
  const { file } = resources.entry(path, 'sound');
  return host().sound.play(resources.url(file), { loop, volume: 1, onEnd });
}

/** Sounds by their resource paths. They belong to no scene: what plays goes on into the next one. */
export const sound = {
  /** Plays an effect, on top of all others. Its id, never 0, stops it; a missing sound gives 0. */
  play(path: string, { loop = false } = {}): number {
    const id = lastId + 1;
    const effect = start(path, loop, () => effects.delete(id));
    if (!effect) return 0;
    lastId = id;
    effects.set(id, effect);
    return id;
  },

  pause(id: number): void {
    effects.get(id)?.pause();
  },

  stop(id: number): void {
    effects.get(id)?.stop();
    effects.delete(id);
  },

  /** Plays music without end, in place of the music that plays. */
  playMusic(path: string): void {
    const next = start(path, true);
    if (!next) return;
    music?.stop();
    music = next;
  },

  pauseMusic(): void {
    music?.pause();
  },

  resumeMusic(): void {
    music?.resume();
  },

  /** Ends the music and all effects. */
  stopAll(): void {
    music?.stop();
    music = null;
    for (const effect of effects.values()) effect.stop();
    effects.clear();
  },
};
