import { type Call, type Children, call } from '#engine';
import { Canvas, Game } from '../core/scene';
import { Backdrop, TextButton } from '../ui/look';
import { WayBack } from './WayBack';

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
        <WayBack />
        <TextButton name="back" text="Back" click={call(WayBack, 'onClick')} width={140} x={380} y={-260} />
      </Canvas>
      <Game />
    </node>
  );
}
