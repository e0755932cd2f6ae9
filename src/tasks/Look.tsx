import { at, type Children, type NodeAttributes, Toggle } from '#engine';
import { Picture, Text } from '../ui/look';

/** One of several looks, which shows while its toggle is on. Code alone turns it on. */
export function Look({ children, ...place }: NodeAttributes & { children?: Children }) {
  return (
    <node {...place}>
      <Toggle mark={at('checkmark')} enabled={false} />
      <node name="checkmark">{children}</node>
    </node>
  );
}

/** Of a row whose reward was taken. */
export function ClaimedLook() {
  return (
    <Look name="claimed">
      <Picture image="ui/check_mark" y={12} width={44} height={44} />
      <Text look="note" y={-24} width={136} height={30} textKey="AutoTrans.3002022" />
    </Look>
  );
}
