import { at, Button, Clips, call, clip, Label, prefab, Sprite } from '#engine';
import { frames } from '../../ui/cells/cell-look';
import { Picture, Text } from '../../ui/look';
import { monthItem as MonthItem } from './monthItem';

const SIZE = 92;

const glow = clip(
  'glow',
  { 0: { scale: 1, opacity: 255 }, 0.5: { scale: 1.06, opacity: 140 }, 1: { scale: 1, opacity: 255 } },
  { loop: true },
);

export default (
  <node name="monthItem" width={SIZE} height={SIZE}>
    <MonthItem
      bgImg={at('bg', Sprite)}
      bgFrame={frames}
      itemPrefab={prefab('prefabs/CharacterFactoryItem')}
      itemNode={at('item')}
      numLabel={at('number', Label)}
      sp={at('signed')}
      vipSp={at('vip')}
      VIPLabel={at('vip/text', Label)}
      spine={at('glow')}
    />
    <Button click={[call(MonthItem, 'click_ok_button')]} />
    <Picture name="bg" width={SIZE} height={SIZE} />
    <node name="item" scale={0.8} />
    <Text name="number" look="picture" size={18} x={-28} y={28} width={28} height={24} />
    <node name="vip" x={17} y={23} width={48} height={34}>
      <Sprite image="ui/veil" />
      <Text name="text" look="picture" size={13} width={48} height={32} color="#ffd75e" />
    </node>
    <node name="glow" width={SIZE + 8} height={SIZE + 8}>
      <Sprite image="ui/select_frame" />
      <Clips clips={[glow]} playOnShow />
    </node>
    <Picture name="signed" image="ui/check_mark" width={54} height={54} />
  </node>
);
