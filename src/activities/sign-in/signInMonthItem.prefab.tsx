import { at, Button, call, DragonBones, Label, Sprite } from '#engine';
import { frames, Stars } from '../../ui/cells/cell-look';
import { Box, Picture, Text } from '../../ui/look';
import { signInMonthItem as MonthItem } from './signInMonthItem';

const ICON = 84;

export default (
  <Box name="signInMonthItem" kind="box" width={120} height={150}>
    <MonthItem
      dayLabel={at('day', Label)}
      countLabel={at('count', Label)}
      bgSprite={at('ground', Sprite)}
      signSprite={at('sign', Sprite)}
      frameSprite={at('frame', Sprite)}
      frames={frames}
      grounds={frames}
      suipian={at('suipian')}
      hadGet={at('hadGet')}
      texiao={at('texiao', DragonBones)}
      xingmu={at('xingmu', DragonBones)}
      VIPLabel={at('VIPLabel', Label)}
      ItemBlackLayout={at('ItemBlackLayout')}
      ItemLightLayout={at('ItemLightLayout')}
      moonSpriteBG={at('moonSpriteBG')}
      labelBG={at('labelBG')}
      levelLabel={at('labelBG/level', Label)}
    />
    <Button click={[call(MonthItem, 'click_ok_button')]} />
    <Text name="day" size={18} y={58} width={112} height={24} />
    <Picture name="frame" y={2} width={ICON} height={ICON} />
    <Picture name="ground" y={2} width={ICON} height={ICON} />
    <Picture name="sign" y={2} width={62} height={62} />
    <Picture name="suipian" image="ui/fragment" x={-26} y={28} width={28} height={28} />
    <node name="xingmu" y={2} scale={0.8}>
      <DragonBones />
    </node>
    <Picture name="moonSpriteBG" image="ui/veil" y={-30} width={ICON - 6} height={16} />
    <Stars name="ItemBlackLayout" empty size={13} y={-30} />
    <Stars name="ItemLightLayout" size={13} y={-30} />
    <node name="labelBG" x={-26} y={32} width={26} height={22}>
      <Sprite image="ui/veil" />
      <Text name="level" look="picture" size={16} width={26} height={22} />
    </node>
    <Text name="count" look="picture" size={18} align="right" y={-16} width={ICON - 10} height={24} />
    <Text name="VIPLabel" size={16} y={-56} width={112} height={24} />
    <Picture name="hadGet" image="ui/check_mark" y={2} width={54} height={54} />
    <node name="texiao" y={2}>
      <DragonBones />
    </node>
  </Box>
);
