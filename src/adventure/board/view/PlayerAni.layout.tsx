import { at, Label, Spine } from '#engine';
import { Picture, Text } from '../../../ui/look';
import { PlayerAni } from './PlayerAni';

export function Adventurer() {
  return (
    <node name="player">
      <PlayerAni stepLabel={at('bubble/steps', Label)} bone={at('bone', Spine)} />
      <node name="bone">
        <Spine />
      </node>
      <node name="bubble" y={190} active={false}>
        <Picture image="home/bubble" />
        <Text name="steps" look="picture" size={34} y={6} width={60} height={44} />
      </node>
    </node>
  );
}
