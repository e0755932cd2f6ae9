import { at, call, type NodeAttributes } from '#engine';
import { Box, CloseButton, Popup, TextButton } from '../../ui/look';
import { SkillSheet, SkillSheetLine, skillSheetFields } from '../../ui/monsters/monsterSkillInfo.layout';
import { monsterAttribute } from '../detail/monsterAttribute';
import { PreviewAttributes } from '../detail/monsterAttribute.layout';
import { monstetImg } from '../detail/monstetImg';
import { PreviewPortrait } from '../detail/monstetImg.layout';
import { newPreviewLayer as NewPreviewLayer } from './newPreviewLayer';
import { PreviewSkillNode as PreviewSkillPanel } from './PreviewSkillNode';

const SHEET = 468;

/** A part of the roster's scene; other scenes open it as a panel. */
export function MonsterPreview(place: NodeAttributes) {
  return (
    <Popup name="newPreviewLayer" {...place}>
      <NewPreviewLayer
        monstetImg={at('newNode/monstetImg', monstetImg)}
        monsterAttribute={at('newNode/monsterAttribute', monsterAttribute)}
        PreviewSkillNode={at('newNode/PreviewSkillNode', PreviewSkillPanel)}
        btnNode={at('newNode/btnNode')}
      />
      <node name="newNode" x={10}>
        <PreviewPortrait x={-230} y={-32} />
        <Box name="sheet" x={200} y={-32} width={460} height={560} />
        <PreviewAttributes x={200} y={-12} />
        <TextButton
          name="btnNode"
          tone="orange"
          x={200}
          y={-258}
          width={230}
          click={call(NewPreviewLayer, 'onClickGetChip')}
          textKey="PetScene.hqsp"
        />
        <CloseButton x={430} y={236} click={call(NewPreviewLayer, 'onClose')} />
        {/* Its close button covers the other one. */}
        <node name="PreviewSkillNode" active={false} x={94} y={254}>
          <PreviewSkillPanel {...skillSheetFields} />
          <SkillSheet width={SHEET} x={600} anchorY={1} close={call(PreviewSkillPanel, 'onClickClose')} />
          <SkillSheetLine width={SHEET} />
        </node>
      </node>
    </Popup>
  );
}
