import { at, Spine } from '#engine';
import { colors, Text } from '../look';
import { aniFightCap as FightCap } from './aniFightCap';

export default (
  <node name="aniFightCap" active={false}>
    <FightCap content={at('content')} Label={at('content/number')} appearFx={at('effect', Spine)} />
    <node name="effect">
      <Spine path="Spine/power_up/power_up" />
    </node>
    <node name="content">
      <Text look="title" textKey="prefab.zdli" y={-64} />
      <Text name="number" look="title" size={52} color={colors.gold} y={-112} />
    </node>
  </node>
);
