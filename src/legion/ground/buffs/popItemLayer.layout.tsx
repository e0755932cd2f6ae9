/*
 * Lays out the inactive template of an item that rises from a chest: an empty node to hold the
 * item's cell, and a text below it.
 */
import { at, prefab, RichText } from '#engine';
import { Text } from '../../../ui/look';
import { popItemLayer as PopItemLayer } from './popItemLayer';

export function PopItem() {
  return (
    <node name="popItemLayer" active={false}>
      <PopItemLayer
        getgood={prefab('prefabs/CharacterFactoryItem')}
        sprite={at('item')}
        richtext={at('text', RichText)}
      />
      <node name="item" y={-16} scale={0.8} />
      <Text name="text" rich look="picture" width={320} height={34} y={-68} />
    </node>
  );
}
