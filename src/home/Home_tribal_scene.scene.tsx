import { prefab } from '#engine';
import { Canvas, Game } from '../core/scene';
import { Home_scene as HomeScene } from './Home_scene';
import { TownView } from './town/town-view.layout';

declare module '#engine' {
  interface Scenes {
    Home_tribal_scene: true;
  }
}

export default (
  <node>
    <Canvas panels={['pokedexBox', 'SignInforTheMonth', 'theFirstPunch']}>
      <HomeScene
        contentFirst={prefab('prefabs/contentFirst')}
        monsterHomeAnimation={prefab('prefabs/monsterHomeAnimation')}
      />
      <TownView name="Home_amphibious_scene" />
    </Canvas>
    <Game />
  </node>
);
