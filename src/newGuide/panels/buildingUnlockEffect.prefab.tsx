/*
 * Builds the inactive panel around one 90 by 90 picture, which `open` fills, places and moves.
 */
import { at, Sprite } from '#engine';
import { Picture } from '../../ui/look';
import { buildingUnlockEffect as BuildingUnlockEffect } from './buildingUnlockEffect';

export default (
  <node name="buildingUnlockEffect" active={false}>
    <BuildingUnlockEffect iconSp={at('icon', Sprite)} />
    <Picture name="icon" width={90} height={90} />
  </node>
);
