import { at, Button, call, Label, Spine, Sprite } from '#engine';
import { colors, Popup, Text } from '../look';
import { vipLevelUpItem as VipLevelUpItem } from './vipLevelUpItem';

export default (
  <Popup name="vipLevelUpItem">
    <Button click={[call(VipLevelUpItem, 'onClickClose')]} zoom={1} />
    <VipLevelUpItem
      lv2={at('bg/level/after', Label)}
      headFx={at('bg/head', Spine)}
      levelBgNode={at('bg/level')}
      contentNode={at('bg')}
    />
    <node name="bg" width={480} height={300}>
      <node name="head" y={74} scale={1.4}>
        <Spine path="Spine/head_vip/head_vip" />
      </node>
      <node name="level" y={-20} width={480} height={96}>
        <Sprite image="ui/ribbon_win" />
        <Text name="caption" look="title" size={32} x={-62} y={10} width={100} height={50} text="VIP" />
        <Text name="after" look="title" size={38} color={colors.gold} x={56} y={10} width={140} height={54} />
      </node>
      <Text name="hint" look="picture" y={-180} width={400} height={28} textKey="AutoTrans.3002034" />
    </node>
  </Popup>
);
