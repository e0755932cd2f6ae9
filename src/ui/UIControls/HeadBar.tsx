import { Align, Arrange, type Children } from '#engine';

/**
 * The room of a bar along the upper edge of the screen, wherever screens put it among their nodes. Its currencies
 * stand at the right, in "layoutNode".
 */
export function HeadBar({ name, children }: { name: string; children: Children }) {
  return (
    <node name={name} width={960} height={64}>
      <Align left={0} right={0} top={0} to="screen" />
      {children}
      <node name="layoutNode" anchorX={1} height={52}>
        <Arrange as="row" gapX={8} fits />
        <Align right={14} />
      </node>
    </node>
  );
}
