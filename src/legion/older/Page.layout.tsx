import type { Children } from '#engine';
import { Layer } from '../../core/scene';
import { Panel } from '../../ui/look';

/** What fills the older association at a time, below its title: the legions, the player's own, its bounty missions. */
export function Page({
  name,
  logic,
  children,
}: {
  name: string;
  /** The component that answers for it. */
  logic?: Children;
  /** Stand on the "panel". */
  children?: Children;
}) {
  return (
    <Layer name={name} active={false}>
      {logic}
      <Panel name="panel" y={-56} width={820} height={480}>
        {children}
      </Panel>
    </Layer>
  );
}
