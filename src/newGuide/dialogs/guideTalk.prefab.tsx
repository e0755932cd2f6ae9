/*
 * Lays out one speech bubble on a node as large as the screen. `guideTalk` listens for touches on
 * that node, so a tap beside the bubble closes it too.
 */
import { Align, at, Label } from '#engine';
import { Box, Picture, Text } from '../../ui/look';
import { guideTalk as GuideTalk } from './guideTalk';

export default (
  <node name="guideTalk" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <GuideTalk talkLabel={at('bubble/text', Label)} />
    <Box name="bubble" y={120} width={560} height={130}>
      <Text name="text" size={24} width={500} height={96} />
      <Picture name="more" image="guide/more" x={250} y={-44} />
    </Box>
  </node>
);
