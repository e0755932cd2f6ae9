import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';
import { newMonsterTouchItem as TouchItem } from './newMonsterTouchItem';

export default (
  <node name="newMonsterTouchItem" width={80} height={80}>
    <TouchItem
      starLabel={at('cost/text', Label)}
      headSp={at('icon', Sprite)}
      label={at('wait', Label)}
      deadNode={at('dead')}
      darkNode={at('paid')}
    />
    <Button click={[call(TouchItem, 'onClick')]} />
    <Picture name="icon" width={80} height={80} />
    <Picture name="paid" active={false} image="ui/select_frame" width={90} height={90} />
    <Text name="wait" look="picture" active={false} size={34} />
    <Picture name="dead" active={false} image="battle/fallen" width={60} height={60} />
    <node name="cost" x={27} y={-27} width={34} height={34}>
      <Sprite image="battle/cost" />
      <Text name="text" look="picture" size={18} />
    </node>
  </node>
);
