/*
 * Lays out the popup in which a totem eats others: on the left what it is now and what it would
 * become, on the right the list of food, and below them the price, the menu of qualities and the
 * buttons. The component on the popup finds its nodes by path and writes the numbers into them.
 * The list and its row pattern are the same pieces that the choice uses.
 */
import { at, call, Label, ProgressBar, ScrollView } from '#engine';
import { ChoiceMenu } from '../../../ui/lists/drop-downs';
import { newChooseTotem } from '../../../ui/lists/newChooseTotem';
import { Bar, Box, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { ListGround } from '../../totems/TotemListBox.layout';
import { MDItem } from './MDItem';
import { TotemIcon } from './MDItem.prefab';
import { TotemList, TotemRow } from './mdTableViewCell.layout';
import { totemLevelUpCmp as TotemLevelUpCmp } from './totemLevelUpCmp';
import { totemLevelUpLayer as TotemLevelUpLayer } from './totemLevelUpLayer';

/**
 * The bar and the attribute lines are 380 - 40 = 340 wide, which leaves 20 on each side of the
 * board.
 */
const INFO = 380;
const lines = ['0', '1', '2', '3', '4', '5'];

export function TotemFeedingPopup() {
  // `TotemIcon` and `ChoiceMenu` get no name here, but the paths expect them as `MDItem` and
  // `newChooseTotem`, so the names come from those pieces themselves. The buttons `all` and `none`
  // share one spot, and `none` starts hidden; with both active they would cover each other.
  return (
    <Popup name="totemLevelUpLayer">
      <TotemLevelUpLayer
        boxNode={at('content')}
        scrollView={at('content/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        spacing={8}
        curNode={at('content/info/MDItem', MDItem)}
        nameLabel={at('content/info/name', Label)}
        lvBefore={at('content/info/before', Label)}
        lvAfter={at('content/info/after', Label)}
        progressBar={at('content/info/bar', ProgressBar)}
        barLabel={at('content/info/bar/label', Label)}
        sunValue={at('content/price/value', Label)}
        skillCmpList={lines.map((line) => at(`content/info/${line}`, TotemLevelUpCmp))}
        selectNode={at('content/newChooseTotem', newChooseTotem<string>)}
        selectBtn1={at('content/all')}
        selectBtn2={at('content/none')}
      />
      <Panel
        name="content"
        width={900}
        height={590}
        y={-10}
        title="AutoTrans.D3004019"
        close={call(TotemLevelUpLayer, 'onClose')}
      >
        <Box name="info" kind="board" x={-212} y={32} width={INFO} height={410}>
          <TotemIcon x={-124} y={139} />
          <Text name="name" look="light" bold align="left" x={55} y={160} width={230} height={30} />
          <Text name="before" look="light" size={20} align="left" x={-20} y={126} width={80} height={28} />
          <Picture image="ui/arrow_right" x={36} y={126} width={24} height={24} />
          <Text
            name="after"
            look="light"
            size={20}
            color="#00ff00"
            align="left"
            x={100}
            y={126}
            width={80}
            height={28}
          />
          <Bar name="bar" y={66} width={INFO - 40}>
            <Text name="label" look="picture" size={18} y={1} width={INFO - 80} height={24} />
          </Bar>
          {lines.map((line, index) => (
            <AttributeLine name={line} y={24 - 36 * index} />
          ))}
        </Box>
        <ListGround x={201} y={32} height={410} />
        <TotemList x={201} y={32} height={396} />
        <Box name="price" kind="box_dark" x={-322} y={-222} width={160} height={48}>
          <Picture image="goods/ui_10004" x={-54} width={42} height={42} />
          <Text name="value" look="picture" size={24} x={20} width={100} height={32} />
        </Box>
        <TextButton
          name="all"
          tone="orange"
          x={62}
          y={-218}
          textKey="PetScene.yjtj"
          click={call(TotemLevelUpLayer, 'onClickAllSelect')}
        />
        <TextButton
          name="none"
          tone="clay"
          active={false}
          x={62}
          y={-218}
          textKey="AutoTrans.3001039"
          click={call(TotemLevelUpLayer, 'onClickAllNoSelect')}
        />
        <TextButton
          name="ok"
          x={290}
          y={-218}
          width={220}
          textKey="AutoTrans.3001026"
          click={call(TotemLevelUpLayer, 'onClickOK')}
        />
        <ChoiceMenu x={-132} y={-218} width={180} />
      </Panel>
      <TotemRow />
    </Popup>
  );
}

/**
 * Shows one attribute before and after, with an arrow between the two values. The paths in it are
 * relative to the line, so each line can use the same three names.
 */
function AttributeLine({ name, y }: { name: string; y: number }) {
  // `as const` keeps the literal types. Without it `look` and `align` would widen to `string`,
  // which is too broad for a property that takes only certain words.
  const text = { look: 'light', size: 20, align: 'left', height: 28 } as const;
  // The line starts hidden, and `initData` of its component shows it only when it is given an
  // attribute. A totem with fewer than six attributes so needs no change in the layout.
  return (
    <node name={name} active={false} y={y} width={INFO - 40} height={32}>
      <TotemLevelUpCmp
        nameLabel={at('name', Label)}
        valueBefore={at('before', Label)}
        valueAfter={at('after', Label)}
      />
      <Text name="name" {...text} x={-78} width={184} />
      <Text name="before" {...text} x={54} width={70} />
      <Picture image="ui/arrow_right" x={100} width={22} height={22} />
      <Text name="after" {...text} color="#00ff00" x={146} width={64} />
    </node>
  );
}
