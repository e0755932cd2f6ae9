import { Align, at, type NodeAttributes, ScrollView } from '#engine';
import { Cover } from '../../ui/boxes/Cover';
import { Picture } from '../../ui/look';
import { Landscape } from './Landscape';

/**
 * The window on a town, with the two backgrounds that move less than the ground. The town itself comes into "view",
 * whose origin is the lower left corner.
 */
export function TownView(place: NodeAttributes & { name: string }) {
  return (
    <node width={960} height={640} {...place}>
      {/* As large as the smallest background of a town. */}
      <Cover width={1600} height={640} />
      <Align left={0} right={0} top={0} bottom={0} />
      <ScrollView horizontal vertical={false} />
      <Landscape backgrounds={[at('view/bg3'), at('view/bg2')]} />
      <node name="view" x={-480} y={-320} width={960} height={640} anchorX={0} anchorY={0}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Picture name="bg3" image="homeScene/amphibious3" anchorX={0} anchorY={0} />
        <Picture name="bg2" image="homeScene/amphibious2" anchorX={0} anchorY={0} />
      </node>
    </node>
  );
}
