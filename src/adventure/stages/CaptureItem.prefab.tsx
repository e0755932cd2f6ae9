import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';
import { CaptureItem } from './CaptureItem';

export default (
  <node name="CaptureItem" width={250} height={370}>
    <CaptureItem
      bg={at('picture', Sprite)}
      borderSp={at('frame', Sprite)}
      borderFrams={['newStageCopy/frame', 'newStageCopy/frame_selected']}
      passNode={at('passed')}
      newItem={at('chest')}
      titleLabel={at('number', Label)}
      titleDes={at('name', Label)}
      starNode={at('star')}
      starLabel={at('stars', Label)}
      lockLabel={at('reason', Label)}
      darkBg={at('dark')}
    />
    <Button click={[call(CaptureItem, 'onClick')]} zoom={1.04} />
    <Picture name="picture" y={10} width={214} height={302} />
    <node name="dark">
      <Picture image="newStageCopy/card_shade" y={10} width={214} height={302} />
      <Picture image="newStageCopy/lock" y={34} />
    </node>
    <Picture name="frame" />
    <Text name="number" look="picture" size={22} y={146} width={150} height={30} />
    <Text name="name" look="title" size={24} y={-112} width={196} height={34} />
    <Picture name="star" image="ui/star" x={-34} y={-146} width={34} height={34} />
    <Text name="stars" look="picture" size={22} align="left" x={26} y={-146} width={76} height={30} />
    <Text name="reason" look="picture" size={18} y={-42} width={180} height={56} />
    <Picture name="passed" image="newStageCopy/passed" x={66} y={-62} />
    <Picture name="chest" image="newStageCopy/chest" x={84} y={132} scale={0.62} />
  </node>
);
