import { Arrange, at, ProgressBar, Sprite } from '#engine';
import { Bar, Picture } from '../../ui/look';
import { newBHeaderItem as HeaderItem } from './newBHeaderItem';

export default (
  <node name="newBHeaderItem" width={58} height={86}>
    <HeaderItem
      head={at('head', Sprite)}
      deadNode={at('dead')}
      bar={at('health', ProgressBar)}
      buffLayout={at('buffs')}
    />
    <Picture name="frame" image="ui/frame_head" y={16} width={56} height={56} />
    <Picture name="head" y={16} width={46} height={46} />
    <node name="dead" active={false} y={16} width={46} height={46}>
      <Sprite image="ui/veil" />
      <Picture image="battle/fallen" width={36} height={36} />
    </node>
    <Bar name="health" tone="green" y={-18} width={56} height={14} />
    <node name="buffs" y={-27} anchorY={1} width={56} height={18}>
      <Arrange as="grid" />
    </node>
  </node>
);
