import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { actPickItem as PickItem } from './actPickItem';

const size = { width: 196, height: 76 };

export default (
  <node name="actPickItem" {...size}>
    <Sprite image="ui/tab_off" />
    <Button click={[call(PickItem, 'onClickItem')]} />
    <PickItem
      iconSprite={at('icon', Sprite)}
      nameLabel={at('name', Label)}
      tagSprite={at('tag', Sprite)}
      tagLabel={at('tag/text', Label)}
      tagFrames={[0, 1, 2, 3].map((tag) => `activity/tag${tag}`)}
      selectedNode={at('selected')}
      redNode={at('red')}
    />
    <Picture name="selected" image="ui/tab_on" {...size} />
    <Picture name="icon" image="activity/icon1" x={-64} y={3} width={54} height={54} />
    <Text name="name" look="button" size={20} x={28} y={-7} width={118} height={44} />
    <node name="tag" x={48} y={28} width={88} height={24}>
      <Sprite />
      <Text name="text" look="picture" size={15} width={80} height={20} />
    </node>
    <RedDot name="red" x={-88} y={28} />
  </node>
);
