/*
 * Builds one row of the flower log, with rich text for the content at the left and a small label
 * for the time at the right, both wired by node name.
 */
import { at, Label, RichText } from '#engine';
import { Box, Text } from '../../../ui/look';
import { friendRecordItem as FriendRecordItem } from './friendRecordItem';

export default (
  <Box name="friendRecordItem" kind="board" width={560} height={60}>
    <FriendRecordItem richtext={at('text', RichText)} labelTime={at('time', Label)} />
    <Text name="text" rich look="light" size={19} x={-84} width={370} height={50} align="left" />
    <Text name="time" look="light" size={16} x={194} width={150} height={30} align="right" />
  </Box>
);
