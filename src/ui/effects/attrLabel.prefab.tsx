/*
 * Sets a name at the left and its value, in bold, at the right.
 */
import { Text } from '../look';
import { attrLabel as AttrLabel } from './attrLabel';

export default (
  <Text name="attrLabel" width={240} height={30} align="left">
    <AttrLabel />
    <Text name="numberLabel" x={180} width={100} height={30} align="right" bold />
  </Text>
);
