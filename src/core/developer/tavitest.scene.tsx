import { at, call } from '#engine';
import { tavitest as Tavitest } from './tavitest';
import { TestScene } from './test-scene';

export default (
  <TestScene tests={{ 'Show the player': call(Tavitest, 'onclick') }}>
    <Tavitest itmetest={at('itmetest')} />
    <node name="itmetest" active={false} />
  </TestScene>
);
