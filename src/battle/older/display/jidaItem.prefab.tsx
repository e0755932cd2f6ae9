import { DragonBones } from '#engine';

/** Shows where a blow lands. */
export default (
  <node name="jidaItem">
    <DragonBones path="monster/jida/jida" />
  </node>
);
