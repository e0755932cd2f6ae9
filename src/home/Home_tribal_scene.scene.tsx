import { Align, at, Label, Spine, Sprite } from '#engine';
import { Canvas, Game } from '../core/scene';
import { Backdrop, Picture, Text } from '../ui/look';
import { Home_scene as HomeScene } from './Home_scene';

declare module '#engine' {
  interface Scenes {
    Home_tribal_scene: true;
  }
}

export default (
  <node>
    <Canvas>
      <HomeScene nameLabel={at('player/name', Label)} figure={at('figure', Spine)} />
      <Backdrop image="homeScene/amphibious3" />
      <Backdrop image="homeScene/amphibious2" />
      <Backdrop image="homeScene/amphibious1" />
      <node name="figure" y={-190} scale={0.3}>
        <Spine />
      </node>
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
