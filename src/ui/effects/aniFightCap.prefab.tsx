import { Align, at, Spine, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { aniFightCap as FightCap } from './aniFightCap';

/** Small and at the upper edge: below it are the stars and the rewards that came with the gain. */
export default (
  <node name="aniFightCap" active={false} height={56}>
    <Align />
    <FightCap content={at('content')} Label={at('content/number')} appearFx={at('effect', Spine)} />
    <node name="content" width={420} height={44}>
      <Sprite image="ui/toast" />
      <Text look="picture" textKey="prefab.zdli" x={-30} width={100} height={28} />
      <Picture image="ui/arrow_up" x={34} width={22} height={22} />
      <Text name="number" look="picture" size={24} x={90} width={84} height={30} align="left" />
    </node>
    <node name="effect" x={-118} scale={0.26}>
      <Spine path="Spine/power_up/power_up" />
    </node>
  </node>
);
