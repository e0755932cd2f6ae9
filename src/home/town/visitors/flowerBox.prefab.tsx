import { at, Clips, call, Label, RichText, Spine, Sprite } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Box, Panel, Picture, Popup, Text, TextButton, Title } from '../../../ui/look';
import { flowerBox as FlowerBox } from './flowerBox';

export default (
  <Popup name="flowerBox">
    <FlowerBox
      bg={at('bg', Clips)}
      fHeader={at('bg/sender/head', Sprite)}
      mHeader={at('bg/player/head', Sprite)}
      richText={at('bg/board/text', RichText)}
      floweBones={at('petals', Spine)}
      titleLable={at('bg/title/text', Label)}
      flowerNum={at('bg/count', Label)}
    />
    <Panel name="bg" width={580} height={400}>
      <Clips clips={popupClips} />
      <Title y={186} />
      <Head name="sender" x={-150} />
      <Picture image="ui/glow" y={76} />
      <Picture image="ui_SeneBtn/date" y={76} scale={1.4} />
      <Text name="count" look="picture" size={30} x={62} y={40} width={80} height={40} />
      <Head name="player" x={150} />
      <Box name="board" kind="board" y={-46} width={490} height={72}>
        <Text name="text" rich look="light" size={24} width={460} height={56} />
      </Box>
      <TextButton name="ok" y={-122} textKey="prefab.qding" click={call(FlowerBox, 'click_ok_btn')} />
    </Panel>
    <node name="petals">
      <Spine path="home/roses/roses" />
    </node>
  </Popup>
);

function Head({ name, x }: { name: string; x: number }) {
  return (
    <node name={name} x={x} y={76}>
      <Picture name="head" width={92} height={92} />
      <Picture image="ui/frame_head" width={112} height={112} />
    </node>
  );
}
