import { Align, at, Label, Sprite } from '#engine';
import { Box, colors, Picture, Text } from '../../../ui/look';
import { dialog as TalkLogic } from './dialog';

/** Where the words stand, beside the head. */
const words = { align: 'left', x: 74, width: 620 } as const;

/** The whole screen takes the taps. */
export default (
  <node name="dialog" active={false} width={960} height={640}>
    <TalkLogic sp={at('box/head', Sprite)} dName={at('box/name', Label)} dContent={at('box/line', Label)} />
    <Align left={0} right={0} top={0} bottom={0} />
    <Box name="box" kind="board" width={820} height={168}>
      <Align bottom={18} />
      <Picture name="head" x={-326} width={112} height={112} />
      <Picture image="ui/frame_head" x={-326} width={130} height={130} />
      <Text name="name" look="picture" size={24} color={colors.gold} {...words} y={52} height={34} />
      <Text name="line" look="light" size={23} verticalAlign="top" {...words} y={-20} height={92} />
      <Picture image="ui/arrow_down" x={372} y={-56} width={30} height={30} />
    </Box>
  </node>
);
