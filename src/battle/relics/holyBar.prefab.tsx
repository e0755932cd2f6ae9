import { Sprite } from '#engine';
import { Picture } from '../../ui/look';

/** Marks run along it from the edge of the screen to the star. */
export default (
  <node name="holyBar" width={190} height={16}>
    <Sprite image="ui/progress_track" />
    <Picture image="ui/star" x={95} width={30} height={30} />
  </node>
);
