/*
 * Lays out the box that compares a monster before and after a gain: its icon, its levels or stars,
 * the heights it moves at and reaches, and four rows of stats. The component gets its nodes by
 * path, partly through traitFields, which expects the grades under `bg/stats` and the height marks
 * under `bg/heights`. The ok button calls close_button_click, which also tells the waiting caller
 * that the box is closed.
 */
import { at, Clips, call, Label, Sprite } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Stars } from '../../../ui/cells/cell-look';
import { MEitem } from '../../../ui/cells/MEitem';
import { IconLayout } from '../../../ui/cells/MEitem.prefab';
import { colors, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { Heights, statIcons, traitFields } from './traits.layout';
import { upBoxNode as UpBox } from './upBoxNode';

/**
 * levelUpNode and moonStarNode share one place because initData shows just one of them. The stat
 * rows and both arrays of labels are built from statIcons, so their order is the same everywhere:
 * attack, health, physical and magic defence, at y 70, 22, -26 and -74. The first icon is empty
 * here, as showTraits picks it by the kind of attack. The title is replaced as well when a star
 * was gained.
 */
export default (
  <Popup name="upBoxNode">
    <UpBox
      {...traitFields('bg/stats', 'bg/heights')}
      bg={at('bg', Clips)}
      titleLabel={at('bg/title/text', Label)}
      petIcon={at('bg/MEitem', MEitem)}
      levelUpNode={at('bg/levelUpNode')}
      agoLabel={at('bg/levelUpNode/ago', Label)}
      resultLabel={at('bg/levelUpNode/result', Label)}
      moonStarNode={at('bg/moonStarNode')}
      itemLightLayout={at('bg/moonStarNode/ago')}
      itemLightLayout2={at('bg/moonStarNode/result')}
      valuesBefore={statIcons.map((_, stat) => at(`bg/stats/${stat}/before`, Label))}
      valuesAfter={statIcons.map((_, stat) => at(`bg/stats/${stat}/after`, Label))}
    />
    <Panel name="bg" width={600} height={500} title="PetScene.djts">
      <Clips clips={popupClips} />
      <IconLayout size={110} x={-180} y={130} />
      <node name="levelUpNode" x={70} y={140}>
        <Text name="ago" look="heading" x={-90} width={110} height={36} />
        <Picture image="ui/arrow_right" width={34} height={34} />
        <Text name="result" look="heading" color={colors.good} x={90} width={110} height={36} />
      </node>
      <node name="moonStarNode" x={70} y={140}>
        <Stars name="ago" size={22} x={-100} />
        <Picture image="ui/arrow_right" width={34} height={34} />
        <Stars name="result" size={22} x={100} />
      </node>
      <Heights x={-180} y={10} />
      <node name="stats" x={70}>
        {statIcons.map((icon, stat) => (
          <node name={String(stat)} y={70 - 48 * stat} width={340} height={44}>
            <Sprite image="ui/row" />
            <Picture name="sprite_1" image={icon} x={-144} width={34} height={34} />
            <Text name="before" bold x={-72} width={90} height={30} />
            <Picture image="ui/arrow_right" x={-6} width={24} height={24} />
            <Text name="after" bold color={colors.good} x={60} width={90} height={30} />
            <Picture name="grade" x={138} scale={0.8} />
          </node>
        ))}
      </node>
      <TextButton name="ok" y={-168} textKey="PetScene.qd" click={call(UpBox, 'close_button_click')} />
    </Panel>
  </Popup>
);
