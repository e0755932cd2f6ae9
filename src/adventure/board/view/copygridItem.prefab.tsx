import { at, Clips, clip, DragonBones, type NodeAttributes, Sprite } from '#engine';
import { optDrawCallItem as DrawnTogether } from '../../../ui/lists/optDrawCallItem';
import { Picture } from '../../../ui/look';
import { copygridItem as Tile } from './copygridItem';

const stepAnim = clip(
  'stepAnim',
  { 0: { opacity: 130 }, 0.6: { opacity: 255, ease: 'sineInOut' }, 1.2: { opacity: 130, ease: 'sineInOut' } },
  { loop: true },
);

/** Its parts are drawn with those of the other tiles: first all pictures, then all footprints. */
export default (
  <node name="copygridItem" width={106} height={106}>
    <DrawnTogether optNodeList={[at('sp')]} optContainerName="pictures" optContainerZIndex={1} />
    <DrawnTogether optNodeList={[at('bones')]} optContainerName="figures" optContainerZIndex={2} />
    <DrawnTogether
      optNodeList={[at('step0'), at('step1'), at('step2'), at('step3')]}
      optContainerName="steps"
      optContainerZIndex={3}
    />
    <Tile
      steplist={[at('step0', Clips), at('step1', Clips), at('step2', Clips), at('step3', Clips)]}
      sp={at('sp', Sprite)}
      bones={at('bones', DragonBones)}
    />
    <Picture name="sp" y={9} />
    <node name="bones">
      <DragonBones />
    </node>
    <Footprints name="step0" x={55} angle={-90} />
    <Footprints name="step1" y={-55} angle={180} />
    <Footprints name="step2" y={55} />
    <Footprints name="step3" x={-55} angle={90} />
  </node>
);

function Footprints(place: NodeAttributes) {
  return (
    <node active={false} {...place}>
      <Sprite image="copyGrid/steps" />
      <Clips clips={[stepAnim]} />
    </node>
  );
}
