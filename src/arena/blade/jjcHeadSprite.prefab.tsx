import { at, Button, call, Label, prefab, RichText } from '#engine';
import { Box, colors, Picture, Text, TextButton } from '../../ui/look';
import { jjcHeadSprite as RivalCard } from './jjcHeadSprite';

export const CARD = { width: 148, height: 256 } as const;

export default (
  <Box name="jjcHeadSprite" {...CARD}>
    <RivalCard
      nameLabel={at('name', Label)}
      CENum={at('power/value', Label)}
      HeadNode={at('head')}
      Item={prefab('prefabs/CharacterFactoryItem')}
      rangNum={at('place', RichText)}
      btnName={at('beat/text', Label)}
      beat={at('beat', Button)}
    />
    <Text name="place" rich bold size={19} y={106} />
    <node name="head" y={48} />
    <Text name="name" bold size={18} y={-12} width={132} height={26} />
    <node name="power" y={-42} width={128} height={26}>
      <Picture image="arena/power" x={-46} width={24} height={24} />
      <Text name="value" bold size={18} color={colors.bad} x={12} width={92} height={26} />
    </node>
    <TextButton
      name="beat"
      tone="orange"
      y={-90}
      width={128}
      height={54}
      size={21}
      click={call(RivalCard, 'onClickBack')}
    />
  </Box>
);
