import { at, call } from '#engine';
import { tavitest as Tavitest } from './tavitest';
import { TestScene } from './test-scene';

declare module '#engine' {
  interface Scenes {
    tavitest: true;
  }
}

export default (
  <TestScene tests={{ 'Show the player': call(Tavitest, 'onclick') }}>
    <Tavitest itmetest={at('itmetest')} />
    <node name="itmetest" active={false} />
  </TestScene>
);
