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
    <node name="dead" active={false} width={80} height={80}>
      <Sprite image="ui/veil" />
      <Picture image="battle/fallen" width={52} height={52} />
    </node>
    <node name="cost" x={26} y={-30} width={34} height={30}>
      <Sprite image="battle/energy" />
      <Text name="text" look="picture" size={19} />
    </node>
  </node>
);
