import { prefab } from '#engine';
import type { PanelName } from '../core/panels';
import { Canvas, Game } from '../core/scene';
import { Home_scene as HomeScene } from './Home_scene';
import { TownView } from './town/town-view.layout';

declare module '#engine' {
  interface Scenes {
    Home_tribal_scene: true;
  }
}

/** What lies over the town. */
const MENU: PanelName[] = ['mainUI_Scene', 'UI_scene', 'playerInfomationForMain', 'groupInvite'];

export default (
  <node>
    <Canvas panels={[...MENU, 'pokedexBox']}>
      <HomeScene
        contentFirst={prefab('prefabs/contentFirst')}
        monsterHomeAnimation={prefab('prefabs/monsterHomeAnimation')}
      />
      <TownView name="Home_amphibious_scene" />
    </Canvas>
    <Game />
  </node>
);
