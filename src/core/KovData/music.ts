import { log, type SoundClip, sound } from '#engine';
import { dymaicLoader } from '../common/dymaicLoader';

/** Hands over a piece of music, or plays it when nobody wants it. */
export function _set_lader_music(path: string, done?: (clip: SoundClip) => void): void {
  const play = done ?? ((clip: SoundClip) => sound.playMusic(clip.path));
  dymaicLoader.instance.asyncLoadMusic(path).then(play, (error) => log.error(error));
}
