import { at, type Children, type NodeAttributes, Toggle } from '#engine';

/** One of several looks, which shows while its toggle is on. Code alone turns it on. */
export function Look({ children, ...place }: NodeAttributes & { children?: Children }) {
  return (
    <node {...place}>
      <Toggle mark={at('checkmark')} enabled={false} />
      <node name="checkmark">{children}</node>
    </node>
  );
}
