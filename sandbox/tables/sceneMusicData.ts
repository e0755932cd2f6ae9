/*
 * Lists the tracks of each scene and turns them into rows numbered from 1 on, with the tracks as a
 * JSON array of paths under BgMusic.
 */
import type { Rows } from './write';

/**
 * Even a single track stands in an array, because NewBattle and Battle have two.
 */
const music: Record<string, string[]> = {
  Login: ['bg_login'],
  LogRegister: ['bg_login'],
  Home_tribal_scene: ['bg_home'],
  petWorkScene: ['bg_home'],
  TechCenter: ['bg_home'],
  NewPetScene: ['bg_home'],
  BagScene: ['bg_home'],
  PokedexScene: ['bg_home'],
  NewGoodFirends: ['bg_home'],
  RobParkingScene: ['bg_home'],
  NewShopScene: ['bg_shop'],
  activityCenterScene: ['bg_shop'],
  RadarScanning: ['bg_adventure'],
  RadarDraw: ['bg_adventure'],
  newStateCopy: ['bg_adventure'],
  newCopy: ['bg_adventure'],
  Copy: ['bg_adventure'],
  TestTowerScene: ['bg_adventure'],
  NewBattle: ['bg_battle', 'bg_boss'],
  Battle: ['bg_battle', 'bg_boss'],
  NewArena: ['bg_arena'],
  arena: ['bg_arena'],
  RankingScene: ['bg_arena'],
  BossBattle: ['bg_boss'],
  NewLegionScene: ['bg_legion'],
  NewLegionGround: ['bg_legion'],
};

export function sceneMusicData(): Rows<'sceneMusicData'> {
  // Row numbers follow the order of the entries, so a scene added in the middle renumbers those
  // after it.
  return Object.fromEntries(
    Object.entries(music).map(([scene, names], index) => [
      index + 1,
      { scene, music: JSON.stringify(names.map((name) => `BgMusic/${name}`)) },
    ]),
  );
}
