import { at } from '#engine';
import { Text } from '../look';
import { aniResCollection as ResCollection } from './aniResCollection';

export default (
  <node name="aniResCollection">
    <ResCollection LabelNode={at('text')} />
    <Text name="text" look="picture" size={26} rich y={-40} active={false} />
  </node>
);
