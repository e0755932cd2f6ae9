import { Align, at, Clips, call, clip, DragonBones, Sprite } from '#engine';
import { popupClips } from '../boxes/popup-clips';
import { Panel, Text, TextButton } from '../look';
import { loadingpre as Loadingpre } from './loadingpre';

const darken = clip('darken', { 0: { opacity: 0 }, 0.5: { opacity: 255 } });

export default (
  <node active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <Loadingpre dark={at('dark')} tip={at('tip')} runner={at('ani')} />
    <node name="dark" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Sprite image="ui/veil" />
      <Clips clips={[darken]} playOnShow />
    </node>
    <Panel name="tip" active={false} y={-102} width={520} height={260}>
      <Clips clips={popupClips} playOnShow />
      <Text size={24} y={48} width={430} height={70} textKey="AutoTrans.D4016019" />
      <TextButton
        x={-105}
        y={-38}
        tone="clay"
        textKey="AutoTrans.D4016008"
        click={call(Loadingpre, 'onClose')}
      />
      <TextButton x={105} y={-38} textKey="AutoTrans.3001014" click={call(Loadingpre, 'onRestConnect')} />
    </Panel>
    {/* It walks along the upper edge of the tip. */}
    <node name="ani" y={24}>
      <DragonBones path="Copy/zhuangchang/zhuangchang" animation="walk" loop />
    </node>
  </node>
);
