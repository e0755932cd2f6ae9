/*
 * Lays out the small mark of a fallen monster: a frame, the head in it and an animation. The
 * component greys the head, picks its frame by the monster's row and starts the animation.
 */
import { at, DragonBones, Sprite } from '#engine';
import { frames } from '../../../ui/cells/cell-look';
import { Picture } from '../../../ui/look';
import { monsterDeadItem as DeadItem } from './monsterDeadItem';

export default (
  <node name="monsterDeadItem" width={44} height={44}>
    <DeadItem
      sp={at('head', Sprite)}
      board={at('frame', Sprite)}
      dragon={at('mark', DragonBones)}
      frames={frames}
    />
    <Picture name="frame" image="ui/frame_0" width={44} height={44} />
    <Picture name="head" width={36} height={36} />
    <node name="mark">
      <DragonBones path="allBones/fallen/fallen" />
    </node>
  </node>
);
