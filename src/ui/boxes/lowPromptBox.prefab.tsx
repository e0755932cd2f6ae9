/*
 * Lays out the toast, whose root stays inactive until `set_label_content` turns it on and a timer
 * hides it again.
 */
import { at, RichText, Sprite } from '#engine';
import { Text } from '../look';
import { lowPromptBox as LowPromptBox } from './lowPromptBox';

export default (
  <node name="lowPromptBox" active={false} y={120} width={900} height={64}>
    <LowPromptBox label={at('label', RichText)} />
    <Sprite image="ui/toast" />
    <Text name="label" look="light" rich size={26} width={640} height={52} />
  </node>
);
