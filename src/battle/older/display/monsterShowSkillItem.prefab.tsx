import { at, call, DragonBones, Label, Sprite } from '#engine';
import { frames } from '../../../ui/cells/cell-look';
import { Picture, Text } from '../../../ui/look';
import { monsterShowSkillItem as ShowSkillItem } from './monsterShowSkillItem';

/** Lies below its origin, so that it rises to the sky over the field and not behind the header. */
export default (
  <node name="monsterShowSkillItem" width={330}>
    <ShowSkillItem
      emNode={at('all')}
      frames={frames}
      sp={at('all/head', Sprite)}
      boader={at('all/frame', Sprite)}
      icon={at('all/icon', Sprite)}
      label={at('all/name', Label)}
      dragon={at('all/ribbon', DragonBones)}
    />
    <node name="all" y={-150}>
      <node name="ribbon" x={-100}>
        <DragonBones path="allBones/skillBanner/skillBanner" event={[call(ShowSkillItem, 'onRelease')]} />
      </node>
      <Picture name="frame" image="ui/frame_1" x={-122} width={58} height={58} />
      <Picture name="head" x={-122} width={48} height={48} />
      <Picture name="icon" x={-66} width={40} height={40} />
      <Text name="name" look="picture" size={20} x={40} width={140} height={40} />
    </node>
  </node>
);
