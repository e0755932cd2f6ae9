import { Canvas, Game } from '../src/core/scene';

/** A scene on which nothing stands yet, for tests that open panels: `openStage({ 'Plain.scene.tsx': emptyScene })`. */
export async function emptyScene() {
  return {
    default: (
      <node>
        <Canvas />
        <Game />
      </node>
    ),
  };
}
