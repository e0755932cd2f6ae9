import { Component, log, type SoundClip, scenes, sound, store } from '#engine';
import { CommonData } from './CommonData';
import { KovData } from './KovData';
import { allRows, readList } from './tables/tables';

declare module './tables/rows' {
  interface Tables {
    sceneMusicData: SceneMusicRow;
  }
}

interface SceneMusicRow {
  scene: string;
  /** JSON: resource paths of music. */
  music: string;
}

/** The player's switches, kept by the settings screens: anything but 0 turns music or effects off. */
export const MUSIC_OFF = 'choose1';
export const EFFECTS_OFF = 'choose2';

export function isOff(key: string): boolean {
  return Number(store.get(key)) !== 0;
}

/** The music asked for last. It may still be on its way; until it is there, the old one plays. */
let wantedMusic = '';

/**
 * The sounds of a scene, one call each: `AudioMng.running.playButton()`. Stands on the node "Game". The music that
 * plays outlives the scene.
 */
export class AudioMng extends Component {
  static get running(): AudioMng {
    return scenes.running.at('Game', AudioMng);
  }

  /** The ids of the effects that go on until they are stopped. */
  private readonly loops = new Map<string, number>();

  // Effects. Each returns its id, or 0 while effects are off.

  playButton = () => this.effect('buttonAudio');
  playCancel = () => this.effect('cancelAudio');
  playApgrade = () => this.effect('upgradeAudio');
  playAlert = () => this.effect('alertAudio');
  playWin = () => this.effect('winAudio');
  playLose = () => this.effect('loseAudio');
  playLogo = () => this.effect('logoAudio');
  playbattleboss = () => this.effect('battlebossAudio');
  playbattlestart = () => this.effect('battlestartAudio');
  playattack = () => this.effect('attackAudio');
  compose = () => this.effect('composeAudio');
  playGoodsAudio = () => this.effect('goodsAudio');
  playSSR = () => this.effect('ssrAudio');
  playSR = () => this.effect('srAudio');
  playSezi = () => this.effect('seziAudio');
  playWalk = () => this.effect('walkAudio');
  playZhiwen = () => this.effect('zhiWenAudio');
  playSong = () => this.effect('singsongAudio');
  playReward = () => this.effect('rewardAudio');
  playharvest = () => this.effect('harvestAudio');
  playopen = () => this.effect('openAudio');
  playdaota = () => this.effect('daotaAudio');
  playflower = () => this.effect('flowerAudio');
  playMc = () => this.effect('mcAudio');
  playFubenWin = () => this.effect('fubenWin');
  playFubenLose = () => this.effect('fubenLose');
  playBigOpen = () => this.effect('bigOpenAudio');
  playZhuangbei = () => this.effect('zhuangbeiAudio');
  playOpenDoor = () => this.effect('openDoorAudio');
  playbxdl = () => this.effect('bxdlAudio');
  playEvolutionJinHua = () => this.effect('jinHuaAudio');
  playEvolutionItem = () => this.effect('jinHuaItemAudio');

  radarButton = () => this.begin('radarAudioc');
  stopRadar = () => this.end('radarAudioc');
  playChilun = () => this.begin('chilun');
  stopChilun = () => this.end('chilun');
  playxrk = () => this.begin('xrkAudio');
  stopxrk = () => this.end('xrkAudio');
  playebz = () => this.begin('ebzAudio');
  stopebz = () => this.end('ebzAudio');

  stopOnceSFX(id?: number): void {
    if (id) sound.stop(id);
  }

  stopRadarButton(id: number): void {
    sound.pause(id);
  }

  override onDestroy(): void {
    for (const clip of this.loops.keys()) this.end(clip);
  }

  private effect(clip: string, loop = false): number {
    return isOff(EFFECTS_OFF) ? 0 : sound.play(`audio/${clip}`, { loop });
  }

  private begin(clip: string): void {
    this.end(clip);
    this.loops.set(clip, this.effect(clip, true));
  }

  private end(clip: string): void {
    this.stopOnceSFX(this.loops.get(clip));
    this.loops.delete(clip);
  }

  // Music

  playMusic(): void {
    this.newplayMusic();
  }

  /** The music with this number among those of the running scene. */
  newplayMusic(index = 0): void {
    if (isOff(MUSIC_OFF)) return;
    const row = this.getSeneMusicData();
    if (!row) {
      log.info(`需要补充配置${scenes.running.name}`);
      return;
    }
    const path = readList<string>(row.music)[index];
    if (path) this.load(path);
  }

  playloginMusic(): void {
    if (!isOff(MUSIC_OFF)) this.load('BgMusic/bg_login');
  }

  playStarMusic(): void {
    if (!isOff(MUSIC_OFF)) this.load('BgMusic/bg_star');
  }

  /** Plays whatever the player's switch says. */
  playzhaozeMusic(): void {
    this.load('BgMusic/bg_swamp');
  }

  getSeneMusicData(): SceneMusicRow | null {
    const rows = allRows('sceneMusicData');
    return rows.find((row) => row.scene === scenes.running.name) ?? null;
  }

  /** Music that plays already goes on. */
  prePlayMusic(clip: SoundClip): void {
    if (clip.path === CommonData._currenPlayerAudio?.path) return;
    CommonData._currenPlayerAudio = clip;
    sound.playMusic(clip.path);
  }

  private load(path: string): void {
    wantedMusic = path;
    KovData._set_lader_music(path, (clip) => {
      if (clip.path === wantedMusic) this.prePlayMusic(clip);
    });
  }

  stopAllMusic(): void {
    wantedMusic = '';
    sound.stopAll();
    CommonData._currenPlayerAudio = null;
  }

  pauseMusic(): void {
    sound.pauseMusic();
  }

  resumeMusic(): void {
    sound.resumeMusic();
  }

  /** Scenes choose their music by their names; these stay for the screens that still ask. */
  playCopyMusic(_music: number): void {}
  playbattleMusic(_music: number): void {}
}
