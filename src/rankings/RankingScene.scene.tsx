import { Clips } from '#engine';
import { Canvas, Game } from '../core/scene';
import { Backdrop } from '../ui/look';
import { appearing, Boards } from './rankingScene.layout';

declare module '#engine' {
  interface Scenes {
    RankingScene: true;
  }
}

export default (
  <node>
    <Canvas>
      <Backdrop image="homeScene/ui_beijing_login" />
      <Boards path="/Canvas/rankingScene" root="/Canvas/rankingScene">
        <Clips clips={appearing} />
      </Boards>
    </Canvas>
    <Game />
  </node>
);
