import { call } from '#engine';
import { TestData } from './TestData';
import { TestScene } from './test-scene';

declare module '#engine' {
  interface Scenes {
    TestData: true;
  }
}

export default (
  <TestScene
    tests={{
      'Log in': call(TestData, 'doSomething'),
      'Report an error': call(TestData, 'onClick'),
      'Run the error hook': call(TestData, 'onCreatorError'),
      'Show a won battle': call(TestData, 'onBtnClick'),
      'Fight the older battle': call(TestData, 'onBattle'),
    }}
  >
    <TestData />
  </TestScene>
);
