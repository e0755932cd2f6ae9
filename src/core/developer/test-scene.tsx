import type { Call, Children } from '#engine';
import { Backdrop, TextButton } from '../../ui/look';
import { Canvas, Game } from '../scene';

/** A scene with one button for each thing to be tried out; the console opens it by its name. */
export function TestScene({ tests, children }: { tests: Record<string, Call>; children: Children }) {
  return (
    <node>
      <Canvas>
        <Backdrop image="ui/start" />
        {children}
        {Object.entries(tests).map(([text, click], index) => (
          <TextButton text={text} click={click} width={300} x={-300} y={200 - 80 * index} />
        ))}
      </Canvas>
      <Game />
    </node>
  );
}
