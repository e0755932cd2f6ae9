import { at, DragonBones, Label, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { frames, TapArea } from './cell-look';
import { getgood as GetGood } from './getgood';

export default (
  <node name="getgood" width={80} height={80}>
    <GetGood
      sp={at('kuang', Sprite)}
      header={at('header', Sprite)}
      count={at('count', Label)}
      suipian={at('suipian')}
      xingmu={at('xingmu', DragonBones)}
      btn={at('btn')}
      bgSpriteFrame={frames}
      others={['ui/plus']}
    />
    <Picture name="kuang" image="ui/frame_0" width={80} height={80} />
    <Picture name="header" width={60} height={60} />
    <Picture name="suipian" image="ui/fragment" active={false} x={-24} y={24} width={28} height={28} />
    <node name="xingmu" active={false} scale={0.8}>
      <DragonBones />
    </node>
    <Text name="count" active={false} look="picture" size={18} align="right" y={-26} width={68} height={24} />
    <TapArea active size={80} />
  </node>
);
