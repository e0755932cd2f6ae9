import { Align, at, Label, prefab, Sprite } from '#engine';
import { Canvas, Game } from '../core/scene';
import { Picture, Text } from '../ui/look';
import { Home_scene as HomeScene } from './Home_scene';
import { TownView } from './town/town-view.layout';

declare module '#engine' {
  interface Scenes {
    Home_tribal_scene: true;
  }
}

export default (
  <node>
    <Canvas>
      <HomeScene contentFirst={prefab('prefabs/contentFirst')} nameLabel={at('player/name', Label)} />
      <TownView name="Home_amphibious_scene" />
      <node name="player" width={280} height={56}>
        <Sprite image="ui/pill" />
        <Align left={20} top={20} />
        <Picture name="icon" image="ui/person" x={-112} />
        <Text name="name" look="light" size={24} x={20} width={210} height={40} />
      </node>
    </Canvas>
    <Game />
  </node>
);
