import { at, call, EditBox, Sprite } from '#engine';
import { colors, TextButton } from '../ui/look';
import { GMCode } from './GMCode';

export default (
  <node name="GMCode" active={false} width={480} height={60}>
    <GMCode editbox={at('command', EditBox)} />
    <node name="command" x={-60} width={360} height={56}>
      <Sprite image="ui/input" />
      <EditBox size={22} color={colors.ink} placeholder="Scene:BagScene" enter={[call(GMCode, 'onGMBtn')]} />
    </node>
    <TextButton x={180} width={110} height={56} text="GM" click={call(GMCode, 'onGMBtn')} />
  </node>
);
