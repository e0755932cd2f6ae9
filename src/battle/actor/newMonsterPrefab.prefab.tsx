/*
 * Builds the node of a unit: Monster on the root, below it the ring, the skeleton, whose events go
 * back to Monster, and a health bar that starts hidden.
 */
import { at, call, ProgressBar, Spine, Sprite } from '#engine';
import { Picture } from '../../ui/look';
import { newMonsterPrefab as Monster } from './newMonsterPrefab';

/**
 * Width of a full bar. The frame is 76 wide and the bar starts at x -35, which leaves 3 at each
 * end.
 */
const LENGTH = 70;

export default (
  <node name="newMonsterPrefab">
    <Monster hpbar={at('hpbar', ProgressBar)} bone={at('bone', Spine)} ring={at('ring')} />
    <Picture name="ring" image="battle/ring" opacity={200} />
    <node name="bone">
      <Spine event={[call(Monster, 'spineEventListener')]} end={[call(Monster, 'spineCompleteListener')]} />
    </node>
    <node name="hpbar">
      <ProgressBar bar={at('frame/bar')} length={LENGTH} />
      <node name="frame" active={false} width={LENGTH + 6} height={14}>
        <Sprite image="ui/progress_track" />
        <Picture
          name="bar"
          image="ui/progress_bar_white"
          anchorX={0}
          x={-LENGTH / 2}
          width={LENGTH}
          height={8}
        />
      </node>
    </node>
  </node>
);
