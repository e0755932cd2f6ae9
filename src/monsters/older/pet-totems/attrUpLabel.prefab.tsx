import { at, Label } from '#engine';
import { colors, Picture, Text } from '../../../ui/look';
import { attrUpLabel as AttrUpLabel } from './attrUpLabel';

export default (
  <node name="attrUpLabel" width={400} height={32}>
    <AttrUpLabel label1={at('name', Label)} label2={at('before', Label)} label3={at('after')} />
    <Text name="name" align="left" x={-115} width={170} height={28} />
    <Text name="before" align="right" x={20} width={90} height={28} />
    <node name="after">
      <Picture image="ui/arrow_right" x={86} width={22} height={22} />
      <Text name="value" bold color={colors.good} align="left" x={152} width={96} height={28} />
    </node>
  </node>
);
