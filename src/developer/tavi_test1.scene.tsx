import { at, call } from '#engine';
import { Box, Text } from '../ui/look';
import { tavi_test1 as Tavi_test1 } from './tavi_test1';
import { TestScene } from './test-scene';

declare module '#engine' {
  interface Scenes {
    tavi_test1: true;
  }
}

export default (
  <TestScene tests={{ 'Hide and show': call(Tavi_test1, 'onTestCallBack') }}>
    <Tavi_test1 newNode={at('newNode')} />
    <Box name="newNode" x={120} width={300} height={200}>
      <Text text="newNode" />
    </Box>
  </TestScene>
);
