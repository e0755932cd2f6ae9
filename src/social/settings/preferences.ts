import { store } from '#engine';
import { AudioMng, EFFECTS_OFF, isOff, MUSIC_OFF } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { ofPlayer } from '../../core/player-state';

declare module '../../core/records' {
  interface GameReplies {
    1015: NoticeFlags;
  }
}

/** The notices that a player wants, by their names in the store: 1 is off. */
export interface NoticeFlags {
  /** Stamina can be claimed. */
  Meal: number;
  /** Something has happened to a captive. */
  Slave: number;
}

class Notices {
  /** As the server holds them, or as it was asked to; null until it has told. */
  flags: NoticeFlags | null = null;
}

export const notices = ofPlayer(Notices);

export const isMusicOn = (): boolean => !isOff(MUSIC_OFF);
export const areEffectsOn = (): boolean => !isOff(EFFECTS_OFF);

export function setMusic(on: boolean): void {
  CommonData._openMusic = on ? 0 : 1;
  store.set(MUSIC_OFF, on ? '0' : '1');
  if (on) AudioMng.running.playMusic();
  else AudioMng.running.stopAllMusic();
}

export function setEffects(on: boolean): void {
  CommonData._openMusicEffect = on ? 0 : 1;
  store.set(EFFECTS_OFF, on ? '0' : '1');
}

/** What the server holds; null after a refusal. */
export async function askNotices(flags: Partial<NoticeFlags> = {}): Promise<NoticeFlags | null> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 1015, ...flags });
  if (ErrorCode !== 0) return null;
  keep(Data);
  return Data;
}

/**
 * Turns one of them on or off, at once; a refusal turns it back. What the device has stored does not count here: it may
 * be another account's.
 */
export async function switchNotice(name: keyof NoticeFlags): Promise<NoticeFlags | null> {
  const flags = notices.flags ?? (await askNotices());
  if (!flags) return null;
  const changed = { ...flags, [name]: flags[name] === 1 ? 0 : 1 };
  keep(changed);
  const answer = await askNotices(changed);
  if (!answer) keep(flags);
  return answer;
}

function keep({ Meal, Slave }: NoticeFlags): void {
  notices.flags = { Meal, Slave };
  store.set('Meal', String(Meal));
  store.set('Slave', String(Slave));
}
