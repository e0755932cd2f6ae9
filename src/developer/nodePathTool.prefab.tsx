import { Align, at, Button, EditBox, type Node, Sprite } from '#engine';
import { infScrollView as InfScrollView } from '../ui/lists/infScrollView';
import { colors, Picture, Scroll, Text } from '../ui/look';
import { nodePathTool as NodePathTool } from './nodePathTool';

export default (
  <node name="nodePathTool" width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <NodePathTool
      arrowNode={at('arrow')}
      pathLabel={at('path', EditBox)}
      framek={at('frame')}
      nodeList={at('scrollView', InfScrollView<Node>)}
    />
    <Picture name="frame" image="ui/select_frame" active={false} opacity={0} />
    <Scroll
      active={false}
      opacity={0}
      width={280}
      height={500}
      list={<InfScrollView itemTemplateNode={at('/row')} spacing={4} />}
    />
    <node name="row" active={false} width={270} height={44}>
      <Sprite image="ui/row" />
      <Button />
      <Text name="label" x={-20} width={210} height={32} align="left" />
      <node name="infoBtn" x={108} width={40} height={34}>
        <Sprite image="ui/button_blue" />
        <Button />
        <Text look="button" size={20} text="i" y={2} />
      </node>
    </node>
    <node name="path" width={900} height={52}>
      <Align top={-52} />
      <Sprite image="ui/input" />
      <EditBox size={20} color={colors.ink} />
    </node>
    <Picture
      name="arrow"
      image="ui/arrow_hand"
      active={false}
      opacity={0}
      anchorX={0.2}
      anchorY={0.9}
      scale={0.5}
    />
  </node>
);
