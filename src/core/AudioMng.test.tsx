/*
 * Checks which music and effects are heard as scenes change, files load late or fail, and the
 * player's switches turn. One stage with five scenes serves all tests; a test enters a scene,
 * calls its AudioMng and compares the list that the fake host keeps of sounds and their states.
 * Music has to load first, so the tests wait a moment before they look for it, while effects are
 * in the list at once.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine';
import { openStage, type Player } from '../../test/play';
import { AudioMng } from './AudioMng';
import { CommonData } from './CommonData';
import { Game } from './scene';
import { loadTables } from './tables/tables';

/**
 * All names share this scene: a node with Game on it. What differs is the running scene's name, by
 * which AudioMng finds its music.
 */
const scene = async () => ({
  default: (
    <node>
      <Game />
    </node>
  ),
});

let player: Player;

beforeAll(async () => {
  const names = ['LogRegister', 'Home_tribal_scene', 'BagScene', 'NewBattle', 'Nowhere'];
  player = await openStage(Object.fromEntries(names.map((name) => [`${name}.scene.tsx`, scene])));
  // newplayMusic looks up its row in sceneMusicData, so the tables have to be there before the
  // first test.
  await player.during(loadTables());
});

beforeEach(() => {
  player.host.stored.clear();
  player.host.heard.length = 0;
  // prePlayMusic skips a clip whose path is already the current one, so a clip left by one test
  // could keep the next from starting its music.
  CommonData._currenPlayerAudio = null;
});

async function enter(name: string): Promise<AudioMng> {
  await player.opens(name);
  return player.node('Game').need(AudioMng);
}

/** What has begun to play, and what is still heard of it. */
const heard = () => player.host.heard.map(({ url, state }) => `${url.replace(/.*\/|\..*/g, '')} ${state}`);

test('scenes with the same music do not begin it again', async () => {
  for (const name of ['Home_tribal_scene', 'BagScene', 'Nowhere', 'NewBattle']) {
    (await enter(name)).playMusic();
    await player.wait(0.1);
  }
  // Home_tribal_scene and BagScene share bg_home, which gives one entry for both. Nowhere adds
  // none and stops nothing; NewBattle then replaces the music.
  expect(heard()).toEqual(['bg_home stopped', 'bg_battle playing']);
  // Index 1 is the second path in the music list of NewBattle; playMusic takes index 0.
  (await enter('NewBattle')).newplayMusic(1);
  await player.wait(0.1);
  expect(heard()[2]).toBe('bg_boss playing');
});

test('the old music plays until the new one is there, whatever becomes of its file', async () => {
  const load = vi.spyOn(player.host.sound, 'load');
  (await enter('Home_tribal_scene')).playMusic();
  await player.wait(0.1);
  // Fails the next load alone, so the second playMusic below can succeed with the same file.
  load.mockRejectedValueOnce(new Error('no connection'));
  const sounds = await enter('NewBattle');
  sounds.playMusic();
  await player.wait(0.1);
  expect(heard()).toEqual(['bg_home playing']);
  player.expectsError('BgMusic/bg_battle');
  sounds.playMusic();
  await player.wait(0.1);
  expect(heard()).toEqual(['bg_home stopped', 'bg_battle playing']);

  // What comes in late is not what the player hears next.
  load.mockReturnValueOnce(clock.wait(1));
  // This load takes a second, but the playMusic that follows changes wantedMusic to bg_home. When
  // bg_boss arrives, its path no longer matches and it is dropped.
  sounds.newplayMusic(1);
  (await enter('Home_tribal_scene')).playMusic();
  await player.wait(2);
  expect(heard().slice(1)).toEqual(['bg_battle stopped', 'bg_home playing']);
});

test("the player's switches hold from the next sound on", async () => {
  const sounds = await enter('Home_tribal_scene');
  player.host.stored.set('choose1', '1').set('choose2', '1');
  sounds.playMusic();
  sounds.playButton();
  sounds.radarButton();
  expect(heard()).toEqual([]);
  // Of the calls here, this one does not ask the music switch, so it is heard although choose1 is
  // 1.
  sounds.playzhaozeMusic();
  await player.wait(0.1);
  expect(heard()).toEqual(['bg_swamp playing']);

  player.host.stored.set('choose1', '0').set('choose2', '0');
  sounds.stopAllMusic();
  sounds.playMusic();
  sounds.playButton();
  await player.wait(0.1);
  // The button comes before bg_home although it was asked for later, because the music waits for
  // its file.
  expect(heard()).toEqual(['bg_swamp stopped', 'buttonAudio playing', 'bg_home playing']);
});

test('a sound that goes on ends when it is stopped, and with its scene', async () => {
  const sounds = await enter('Home_tribal_scene');
  sounds.radarButton();
  sounds.radarButton();
  sounds.playChilun();
  // The second radarButton ends the first loop before it begins its own, so a clip never loops
  // twice within one AudioMng.
  expect(heard()).toEqual(['radarAudioc stopped', 'radarAudioc playing', 'chilun playing']);
  sounds.stopRadar();
  // Leaving the scene destroys its AudioMng, whose onDestroy ends the loops still running, here
  // chilun.
  await enter('BagScene');
  expect(heard()).toEqual(['radarAudioc stopped', 'radarAudioc stopped', 'chilun stopped']);
});

test('there is a sound for every call', async () => {
  const sounds = await enter('Home_tribal_scene');
  // Object.entries sees the arrow functions, which are fields of the instance, but not methods
  // such as playMusic, which stand on the prototype. The stop calls are left out since they begin
  // no sound.
  const calls = Object.entries(sounds).filter(
    ([name, call]) => typeof call === 'function' && !/^stop/.test(name),
  );
  for (const [, call] of calls) call();
  expect(player.host.heard).toHaveLength(calls.length);
  // These are 32 effects that play once and 4 that loop. A new sound changes this number.
  expect(calls.length).toBe(36);
});
