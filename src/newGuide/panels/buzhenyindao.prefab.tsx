/*
 * Builds the inactive hint, whose hand is a separate child so that `open` can move it alone.
 */
import { at, DragonBones } from '#engine';
import { buzhenyindao as FormationHint } from './buzhenyindao';

export default (
  <node name="buzhenyindao" active={false}>
    <FormationHint aniNode={at('hand', DragonBones)} />
    <node name="hand">
      <DragonBones path="allBones/buzhenyindao/buzhenyindao" />
    </node>
  </node>
);
