import { Align, Arrange, at, RichText, Sprite } from '#engine';
import { Text } from '../look';
import { tipsDialog as TipsDialog } from './tipsDialog';

/** Its text stands above the finger, a little smaller than its room so that it keeps away from the edges. */
export default (
  <node name="tipsDialog" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <TipsDialog
      bgLout={at('content/bg', Arrange)}
      desText={at('content/bg/text', RichText)}
      contentNode={at('content')}
    />
    <node name="content">
      <node name="bg" anchorY={0} y={40} width={200} height={40}>
        <Sprite image="ui/board" />
        <Arrange as="column" padding={10} fits />
        <Text name="text" look="light" size={19} scale={0.95} rich />
      </node>
    </node>
  </node>
);
