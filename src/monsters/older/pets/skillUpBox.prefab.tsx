/*
 * Lays out the popup that lists raised skills, with an empty column and a single row beside the
 * box that serves as the pattern. skillUpBox copies that row into the column once for each skill
 * and switches the copy on, which is why the pattern itself starts inactive.
 */
import { Arrange, at, Clips, Label, Sprite } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Box, colors, Picture, Popup, Text } from '../../../ui/look';
import { skillItem as SkillItem } from './skillItem';
import { skillUpBox as SkillUpBox } from './skillUpBox';

/**
 * The height 130 fits one row: skillUpBox sets 50 + 80 * rows, so three rows give 290. The row's
 * own height of 80 has to agree with that sum, and its line at y -40 lies on the lower edge.
 */
export default (
  <Popup name="skillUpBox">
    <SkillUpBox
      bg={at('bg', Clips)}
      boxNode={at('bg')}
      skillItem={at('skillItem')}
      skillLayout={at('bg/skillLayout')}
    />
    <Box name="bg" width={500} height={130}>
      <Clips clips={popupClips} />
      <node name="skillLayout" width={460}>
        <Arrange as="column" fits />
      </node>
    </Box>
    <node name="skillItem" active={false} width={460} height={80}>
      <SkillItem
        skillIcon={at('icon', Sprite)}
        skillName={at('name', Label)}
        agoLevel={at('ago', Label)}
        newLevel={at('new', Label)}
        lineSp={at('line')}
      />
      <Picture name="icon" x={-190} width={60} height={60} />
      <Text name="name" align="left" x={-60} width={180} height={34} />
      <Text name="ago" bold x={74} width={70} height={30} />
      <Picture image="ui/arrow_right" x={126} width={26} height={26} />
      <Text name="new" bold color={colors.good} x={178} width={70} height={30} />
      <Picture name="line" image="ui/veil" y={-40} width={440} height={2} />
    </node>
  </Popup>
);
