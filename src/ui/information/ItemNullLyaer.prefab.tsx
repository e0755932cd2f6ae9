/*
 * An empty place, which gets its cell with the first entry.
 */
import { prefab } from '#engine';
import { ItemNullLyaer } from './ItemNullLyaer';

export default (
  <node name="ItemNullLyaer" width={100} height={100}>
    <ItemNullLyaer item={prefab('prefabs/CharacterFactoryItem')} />
  </node>
);
