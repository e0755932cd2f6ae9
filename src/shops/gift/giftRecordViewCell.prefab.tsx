import { at, prefab, RichText } from '#engine';
import { Box, Text } from '../../ui/look';
import { giftItem as GiftItem } from './giftItem';
import { giftRecordViewCell as GiftRow } from './giftRecordViewCell';

const WIDTH = 420;
const FRAME = 90;

export default (
  <node name="giftRecordViewCell" width={WIDTH} height={116}>
    <GiftRow prefabItem={at('templates/giftItem')} />
    <node name="templates" active={false}>
      <Box name="giftItem" kind="row" y={14} width={WIDTH} height={104}>
        <GiftItem
          frame={at('frame')}
          Item={prefab('prefabs/CharacterFactoryItem')}
          text={at('text', RichText)}
        />
        <node name="frame" x={-150} y={8} width={FRAME} height={FRAME} />
        <Text name="text" rich align="left" x={54} width={290} height={40} />
      </Box>
    </node>
  </node>
);
