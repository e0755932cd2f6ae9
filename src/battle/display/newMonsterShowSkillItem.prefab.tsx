import { at, call, Label, Spine } from '#engine';
import { Picture, Text } from '../../ui/look';
import { newMonsterShowSkillItem as ShowSkillItem } from './newMonsterShowSkillItem';

/** Hangs from the upper edge of the screen, below the header. */
export default (
  <node name="newMonsterShowSkillItem" width={500} height={170}>
    <ShowSkillItem
      boneBg={at('banner', Spine)}
      boneBoom={at('burst', Spine)}
      boneSp={at('caster', Spine)}
      darkbg={at('words')}
      skillLabel={at('words/name', Label)}
    />
    <node name="banner" y={-190}>
      <Spine path="Spine/cutin_banner/cutin_banner" event={[call(ShowSkillItem, 'onCutIn')]} />
    </node>
    <node name="burst" x={-140} y={-190}>
      <Spine path="Spine/cutin_burst/cutin_burst" />
    </node>
    <node name="caster" active={false} x={-140} y={-250}>
      <Spine end={[call(ShowSkillItem, 'playNext')]} />
    </node>
    <node name="words" active={false} x={70} y={-190}>
      <Picture image="ui/toast" width={330} height={54} />
      <Text name="name" look="title" width={230} height={44} />
    </node>
  </node>
);
