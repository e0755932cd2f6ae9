import { Align, at, Clips, clip, Sprite } from '#engine';
import { ShanAni } from './ShanAni';

const flash = clip('flash', { 0: { opacity: 0 }, 0.05: { opacity: 170 }, 0.3: { opacity: 0 } });

/** Covers the screen while it flashes. */
export function Flash() {
  return (
    <node name="shan" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Sprite image="ui/white" />
      <Clips clips={[flash]} />
      <ShanAni ani={at('.', Clips)} />
    </node>
  );
}
