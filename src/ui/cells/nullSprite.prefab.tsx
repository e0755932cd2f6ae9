import { Sprite } from '#engine';

/** The place of an item that is not there. */
export default (
  <node name="nullSprite" width={90} height={90}>
    <Sprite image="ui/box_dark" />
  </node>
);
