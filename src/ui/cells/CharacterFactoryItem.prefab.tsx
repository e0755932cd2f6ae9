/*
 * Lists the cell prefabs that `createCharacter` searches by name; a kind that is not in the list
 * makes it throw.
 */
import { prefab } from '#engine';
import { CharacterFactoryItem } from './CharacterFactoryItem';

const heads = [prefab('prefabs/UserItem'), prefab('prefabs/UserSItem'), prefab('prefabs/UserToSItem')];

export default (
  <node name="CharacterFactoryItem">
    <CharacterFactoryItem
      Items={[
        prefab('prefabs/newBigItem'),
        prefab('prefabs/NewMItem'),
        prefab('prefabs/totemItem'),
        ...heads,
      ]}
    />
  </node>
);
