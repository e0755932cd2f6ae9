/*
 * Lays out a popup about one skill: icon, name, level number, three star marks and five lines of
 * text. Both the text nodes and the component's `levels` array are built from the same constant,
 * so entry n of the array is the node named n. The names here must match the paths given to `at`.
 */
import { at, Clips, Label, Sprite } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Panel, Picture, Popup, Text } from '../../../ui/look';
import { skillDetailBox as SkillDetailBox } from './skillDetailBox';

const levels = [0, 1, 2, 3, 4];

export default (
  <Popup name="skillDetailBox">
    <SkillDetailBox
      bg={at('bg', Clips)}
      iconBG={at('bg/icon', Sprite)}
      skillName={at('bg/name', Label)}
      jnLevelLabel={at('bg/level', Label)}
      levels={levels.map((level) => at(`bg/${level}`, Label))}
      skillWay={at('bg/skillWay')}
    />
    <Panel name="bg" width={640} height={500}>
      <Clips clips={popupClips} />
      <Picture name="icon" x={-210} y={150} width={96} height={96} />
      <Text name="level" look="title" x={-176} y={116} width={40} height={36} />
      <Text name="name" look="heading" align="left" x={20} y={166} width={330} height={36} />
      <node name="skillWay" x={-130} y={126}>
        {[0, 1, 2].map((slot) => (
          <Picture image="ui/star" x={slot * 34} width={30} height={30} />
        ))}
      </node>
      {levels.map((level) => (
        <Text
          name={String(level)}
          look={level === 0 ? 'body' : 'picture'}
          size={18}
          align="left"
          y={70 - 60 * level}
          width={530}
          height={54}
        />
      ))}
    </Panel>
  </Popup>
);
