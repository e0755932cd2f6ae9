import { Align } from '#engine';
import { Popup } from '../../../ui/look';

/** What the buttons of the blade page open. */
export function BladePanels() {
  return (
    <node name="panels" width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Popup name="rankNode" />
      <Popup name="exchange" />
      <Popup name="defensiveRecord" />
      <Popup name="bladeInstruct" />
    </node>
  );
}
