import { at, Label, Sprite } from '#engine';
import { Box, Picture, Text } from '../../ui/look';
import { VIPInfpItem } from './VIPInfpItem';

export default (
  <node name="VIPInfpItem" width={372} height={52}>
    <VIPInfpItem
      sp={at('new', Sprite)}
      label1={at('name', Label)}
      label2={at('amount', Label)}
      frame="ui/new_mark"
    />
    <Box kind="row" width={372} height={52} />
    <Text name="name" x={-18} width={232} height={36} align="left" />
    <Text name="amount" x={122} width={104} height={36} align="right" bold />
    <Picture name="new" image="" x={-160} width={40} height={24} />
  </node>
);
