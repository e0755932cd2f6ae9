import { at, Label, Spine } from '#engine';
import { Picture, Text } from '../../../ui/look';
import { PlayerAni } from './PlayerAni';

/** The model is made for larger pictures. On the slanting board it has to be a little taller than it is to look. */
const SIZE = 0.33;
const UPRIGHT = 1.2;

export function Adventurer() {
  return (
    <node name="player">
      <PlayerAni stepLabel={at('bubble/steps', Label)} bone={at('bone', Spine)} />
      <node name="bone" scaleX={SIZE} scaleY={SIZE * UPRIGHT}>
        <Spine />
      </node>
      <node name="bubble" y={232} scaleY={UPRIGHT} active={false}>
        <Picture image="home/bubble" />
        <Text name="steps" look="heading" size={38} y={6} width={60} height={46} />
      </node>
    </node>
  );
}
