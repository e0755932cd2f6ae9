/*
 * Puts together the preview popup from the shared portrait and attribute sheet, and adds a button
 * to the one and three skill cells to the other. Clicks go to `PreviewScene`, except that the back
 * button closes through `LayerCommon`.
 */
import { at, call, Sprite } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { BackButton, Backdrop, Popup, TextButton } from '../../../ui/look';
import { skillItemForNewPet } from '../../../ui/monsters/skillItemForNewPet';
import { SkillItem } from '../../../ui/monsters/skillItemForNewPet.layout';
import { jnmsLayer } from './jnmsLayer';
import { Attributes, headerFields, Portrait } from './MonsterHeader.layout';
import { PreviewScene } from './PreviewScene';
import { SkillDescription } from './rightBoardSkill.layout';

/**
 * Slots count from 1 here. The number names the cell, travels as a string to `onClickSkill`, and
 * places the cell: 110 * (slot - 2) gives -110, 0 and 110.
 */
const slots = [1, 2, 3];

/**
 * `barFrames` has the frame for too few fragments first, because `setData` uses the comparison as
 * an index.
 */
export default (
  <Popup name="PreviewScene">
    <LayerCommon />
    <PreviewScene
      {...headerFields}
      barSp={at('portrait/bar/bar', Sprite)}
      barFrames={['ui/progress_bar_orange', 'ui/progress_bar_green']}
      skillRect={slots.map((slot) => at(`sheet/skills/${slot}`, skillItemForNewPet))}
      jnmsLayer={at('jnmsLayer', jnmsLayer)}
    />
    <Backdrop image="homeScene/ui_beijing_login" />
    <Portrait>
      <TextButton y={-190} textKey="PetScene.hqsp" click={call(PreviewScene, 'onClickGetChip')} />
    </Portrait>
    <Attributes>
      <node name="skills" y={-180}>
        {slots.map((slot) => (
          <SkillItem
            name={String(slot)}
            x={110 * (slot - 2)}
            click={call(PreviewScene, 'onClickSkill', String(slot))}
          />
        ))}
      </node>
    </Attributes>
    <BackButton click={call(LayerCommon, 'onClose')} />
    <SkillDescription />
  </Popup>
);
