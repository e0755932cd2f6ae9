/*
 * Builds the button of a star skill: icon, frame, cost in the lower right corner, and the signs of
 * its state, which begin hidden until code turns them on. A tap goes from `Button` to `onClick` of
 * the touch component, which holds the other nodes by path.
 */
import { at, Button, call, DragonBones, Label, Sprite } from '#engine';
import { Picture, Text } from '../../../ui/look';
import { monsterTouchItem as TouchItem } from './monsterTouchItem';
import { monsterTouchItemKuang as Glow } from './monsterTouchItemKuang';

/**
 * The node `glow` carries the very component that switches it on and off, so the button must call
 * that component while its node is still inactive.
 */
export default (
  <node name="monsterTouchItem" width={80} height={80}>
    <TouchItem
      starLabel={at('cost/text', Label)}
      headSp={at('icon', Sprite)}
      boundSp={at('frame', Sprite)}
      label={at('wait', Label)}
      deadNode={at('dead')}
      darkNode={at('paid')}
      kuangNode={at('glow', Glow)}
    />
    <Button click={[call(TouchItem, 'onClick')]} />
    <Picture name="frame" image="ui/frame_4" width={80} height={80} />
    <Picture name="icon" width={68} height={68} />
    <node name="glow" active={false}>
      <DragonBones path="allBones/buttonGlow/buttonGlow" />
      <Glow bone={at('.', DragonBones)} />
    </node>
    <Picture name="paid" active={false} image="ui/select_frame" width={90} height={90} />
    <Text name="wait" look="picture" active={false} size={34} />
    <Picture name="dead" active={false} image="battle/fallen" width={60} height={60} />
    <node name="cost" x={27} y={-27} width={34} height={34}>
      <Sprite image="battle/cost" />
      <Text name="text" look="picture" size={18} />
    </node>
  </node>
);
