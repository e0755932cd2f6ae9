import { at, DragonBones, Label, type NodeAttributes } from '#engine';
import { Text } from '../../../ui/look';
import { buffItem as BuffItem } from './buffItem';

/** A badge for one of `bonuses`. */
export function BonusBadge({ kind, ...place }: NodeAttributes & { kind: number }) {
  return (
    <node name="buffItem" width={84} height={84} {...place}>
      <BuffItem iconType={kind} ani={at('figure', DragonBones)} label={at('text', Label)} />
      <node name="figure">
        <DragonBones path="Copy/badges/badges" />
      </node>
      <Text name="text" look="picture" y={58} />
    </node>
  );
}
