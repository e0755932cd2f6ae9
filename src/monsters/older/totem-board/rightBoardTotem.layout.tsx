import { Align, type NodeAttributes } from '#engine';
import { Box } from '../../../ui/look';
import { TAB } from '../../detail/tab-size';
import { rightBoardTotem as RightBoardTotem } from './rightBoardTotem';

/** It lies over the attributes, and hides them. */
export function TotemBoard(place: NodeAttributes) {
  return (
    <Box name="rightBoardTotem" active={false} {...TAB} {...place}>
      <RightBoardTotem />
    </Box>
  );
}

/** The popups of the board, which cover the whole screen: "/totemPopups/totemChooseLayer" and so on. */
export function TotemBoardPopups() {
  return (
    <node name="totemPopups" width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
    </node>
  );
}
