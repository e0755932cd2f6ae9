import { at, DragonBones } from '#engine';
import { BuffTextItem as Caption } from './BuffTextItem';

export default (
  <node name="BuffTextItem">
    <DragonBones />
    <Caption bones={at('.', DragonBones)} />
  </node>
);
