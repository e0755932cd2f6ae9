/*
 * Lays out a unit's small head with its health bar below, and binds both to the component, which
 * takes the first bar image, the green one, for attackers and the red one for defenders.
 */
import { at, ProgressBar, Sprite } from '#engine';
import { Bar, Picture } from '../../../ui/look';
import { BattleHeadItem as HeadItem } from './BattleHeadItem';

export default (
  <node name="BattleHeadItem" width={58} height={74}>
    <HeadItem
      hpbar={at('health', ProgressBar)}
      barsp={at('health/bar', Sprite)}
      hpsprites={['ui/progress_bar_green', 'ui/progress_bar_red']}
      headsp={at('head', Sprite)}
    />
    <Picture image="ui/frame_head" y={9} width={56} height={56} />
    <Picture name="head" y={9} width={46} height={46} />
    <Bar name="health" tone="green" y={-28} width={56} height={14} />
  </node>
);
