import { store } from '#engine';
import { AudioMng, EFFECTS_OFF, isOff, MUSIC_OFF } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';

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

/** What the server holds; null after a refusal. The device keeps it too: another account has other flags. */
export async function askNotices(flags: Partial<NoticeFlags> = {}): Promise<NoticeFlags | null> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 1015, ...flags });
  if (ErrorCode !== 0) return null;
  store.set('Meal', String(Data.Meal));
  store.set('Slave', String(Data.Slave));
  return Data;
}

/** Turns one of them on or off. */
export function switchNotice(name: keyof NoticeFlags): Promise<NoticeFlags | null> {
  const flags = { Meal: Number(store.get('Meal')), Slave: Number(store.get('Slave')) };
  return askNotices({ ...flags, [name]: flags[name] === 1 ? 0 : 1 });
}
