import { at, Label, Spine } from '#engine';
import { Popup, Text } from '../look';
import { evolutionLayer as EvolutionLayer } from './evolutionLayer';

/** Its box has no size, so that a touch anywhere is beside it. */
export default (
  <Popup name="evolutionLayer">
    <EvolutionLayer
      boxNode={at('box')}
      pet={at('box/pet', Spine)}
      evolution1={at('box/evolution1', Spine)}
      evolution2={at('box/evolution2', Spine)}
      tipsLabel={at('tips', Label)}
    />
    <node name="box">
      <node name="evolution2" active={false} scale={1.5}>
        <Spine path="Spine/evolution2/evolution2" />
      </node>
      <node name="pet" y={-120} scale={1.6}>
        <Spine />
      </node>
      <node name="evolution1" active={false} scale={1.5}>
        <Spine path="Spine/evolution1/evolution1" />
      </node>
    </node>
    <Text name="tips" look="picture" y={-250} width={600} />
  </Popup>
);
