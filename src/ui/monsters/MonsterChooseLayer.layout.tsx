/*
 * Lays out a centred panel with the list, the count and the OK button, and hands its nodes to the
 * layer component by path. The inactive node "row" beside the panel is the template for rows of
 * the list, and fills itself with MCItem cards. The OK button calls `onClickOK` on the same
 * component.
 */
import { Arrange, at, call, Label, type NodeAttributes, prefab, ScrollView } from '#engine';
import { Box, Panel, Popup, Scroll, Text, TextButton, Title } from '../look';
import { MonsterChooseLayer as MonsterChooseLayerClass } from './MonsterChooseLayer';
import { mcTableViewCell as McTableViewCell } from './mcTableViewCell';

/** The popup in which the player picks monsters to give away. A touch beside it closes it without a choice. */
export function ChoicePopup({ name = 'monsterChooseLayer', ...place }: NodeAttributes) {
  // The paths in `at` follow the names below, so a renamed or moved node needs its path changed
  // too.
  return (
    <Popup name={name} {...place}>
      <MonsterChooseLayerClass
        boxNode={at('box')}
        scrollView={at('box/list/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        spacing={14}
        totalCountLabel={at('box/count', Label)}
        titleLabel={at('box/title/text', Label)}
      />
      <Panel name="box" width={500} height={560}>
        <Title y={266} />
        <Box name="list" kind="box_dark" y={26} width={390} height={380}>
          <Scroll width={370} height={364} />
        </Box>
        <Text name="count" look="heading" x={-120} y={-202} width={130} height={40} />
        <TextButton
          name="ok"
          x={70}
          y={-202}
          textKey="prefab.qding"
          click={call(MonsterChooseLayerClass, 'onClickOK')}
        />
      </Panel>
      <node name="row" active={false} width={370} height={75}>
        <McTableViewCell prefabItem={prefab('prefabs/MCItem')} />
        <Arrange gapX={18} padding={8} />
      </node>
    </Popup>
  );
}
