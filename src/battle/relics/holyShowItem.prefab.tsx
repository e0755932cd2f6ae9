import { at, Spine, Sprite } from '#engine';
import { Picture } from '../../ui/look';
import { holyShowItem as HolyShowItem } from './holyShowItem';

export default (
  <node name="holyShowItem">
    <HolyShowItem boneNode={at('burst')} icon={at('icon', Sprite)} />
    <node name="burst" active={false} scale={0.5}>
      <Spine path="Spine/shenwuicon/shenwuicon" animation="animation" loop />
    </node>
    <Picture name="icon" width={40} height={40} />
  </node>
);
