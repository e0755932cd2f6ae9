/*
 * Lays out the popup in which a totem is chosen for a place: the list with its two orders on the
 * left, and on the right the attributes, the set bonuses and the buttons. The component on the
 * popup gets its nodes by path, so a renamed node needs a new path too. Ticks and clicks go
 * straight to methods of the component, which then writes the texts and refills the list.
 */
import { Arrange, at, call, Label, type NodeAttributes, ScrollView, type TextKey, Toggle } from '#engine';
import { Box, CheckBox, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { BonusDialog } from '../../totems/detailDialog.layout';
import { skillInfoItem } from '../../totems/skillInfoItem';
import { SetBonus } from '../../totems/skillInfoItem.layout';
import { ListGround } from '../../totems/TotemListBox.layout';
import { TotemList, TotemRow } from './mdTableViewCell.layout';
import { TotemCmpItem } from './TotemCmpItem';
import { totemChooseLayer as TotemChooseLayer } from './totemChooseLayer';

/**
 * The scroll view and its lines are derived from this width: 380 - 30 = 350 for the view, and 380
 * - 50 = 330 for a line.
 */
const INFO = 380;
/**
 * The whole right column is placed around this x. The two buttons, for example, stand at 212 - 98
 * = 114 and 212 + 98 = 310.
 */
const INFO_X = 212;
/** As many attributes as two totems can have. */
const lines = Array.from({ length: 10 }, (_, index) => String(index));
/**
 * The icons stand 92 apart around the middle, at 120, 212 and 304. `showDialog` shifts the text
 * inside `tips`, which is at 167, by -47, 48 or 136, so it lands at 120, 215 and 303. Move the
 * icons, and `BONUS_X` has to follow.
 */
const bonuses = ['0', '1', '2'];
/**
 * The component reads the ticks by position, levels first and qualities second, so the order here
 * must stay as it is.
 */
const orders: TextKey[] = [
  ['高等级优先', '高等級優先', 'High levels first'],
  ['高品质优先', '高品質優先', 'High quality first'],
];

export function TotemChoicePopup() {
  // `TotemRow` stands outside the content as an inactive pattern for the rows of the list. The
  // button `wear` has no text of its own, because `setInfo` writes it for each selected totem:
  // take off, replace or put on.
  return (
    <Popup name="totemChooseLayer">
      <TotemChooseLayer
        boxNode={at('content')}
        scrollView={at('content/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        spacing={8}
        nameLabel={at('content/info/name', Label)}
        toggleList={orders.map((_, index) => at(`content/orders/${index}/box`, Toggle))}
        curEquipNode={at('content/info/worn')}
        totemCmpList={lines.map((line) => at(`content/info/attributes/view/content/${line}`, TotemCmpItem))}
        skillList={bonuses.map((bonus) => at(`content/bonuses/${bonus}`, skillInfoItem))}
        detailDialog={at('content/tips/detailDialog')}
        equipLabel={at('content/wear/text', Label)}
      />
      <Panel
        name="content"
        width={900}
        height={590}
        y={-10}
        title="AutoTrans.D3004017"
        close={call(TotemChooseLayer, 'onClose')}
      >
        <ListGround x={-201} y={-42} height={430} />
        <TotemList x={-201} y={-42} height={416} />
        <node name="orders" x={-375} y={206}>
          {orders.map((textKey, index) => (
            <Order name={String(index)} textKey={textKey} x={204 * index} />
          ))}
        </node>
        <Box name="info" kind="board" x={INFO_X} y={93} width={INFO} height={300}>
          <Text name="name" look="light" bold align="left" x={-20} y={116} width={INFO - 80} height={30} />
          <Picture name="worn" image="ui/worn" x={INFO / 2 - 36} y={116} width={34} height={34} />
          <Scroll name="attributes" y={-24} width={INFO - 30} height={230}>
            <Arrange as="column" gapY={2} fits />
            {lines.map((line) => (
              <AttributeLine name={line} />
            ))}
          </Scroll>
        </Box>
        <Text
          name="set"
          look="note"
          x={INFO_X}
          y={-74}
          width={INFO}
          height={26}
          textKey="AutoTrans.D3004018"
        />
        <Box name="shelf" x={INFO_X} y={-130} width={INFO} height={94} />
        <node name="bonuses" x={INFO_X} y={-130}>
          {bonuses.map((name, index) => (
            <SetBonus name={name} x={(index - 1) * 92} size={76} />
          ))}
        </node>
        <TextButton
          name="strengthen"
          tone="orange"
          x={INFO_X - 98}
          y={-222}
          textKey="AutoTrans.3001026"
          click={call(TotemChooseLayer, 'onClickLevelUp')}
        />
        <TextButton name="wear" x={INFO_X + 98} y={-222} click={call(TotemChooseLayer, 'onClickEquip')} />
        <node name="tips" x={INFO_X - 45} y={-40}>
          <BonusDialog />
        </node>
      </Panel>
      <TotemRow />
    </Popup>
  );
}

function Order({ textKey, ...place }: NodeAttributes & { textKey: TextKey }) {
  // `place` brings the name and x, and the name is part of the path `orders/0/box`. Both boxes
  // start ticked, so high levels and qualities come first. One handler serves both, since it reads
  // the two ticks anew on each change.
  return (
    <node {...place}>
      <CheckBox name="box" on width={36} height={36} change={call(TotemChooseLayer, 'onClickTottle')} />
      <Text size={18} align="left" x={102} width={156} height={28} textKey={textKey} />
    </node>
  );
}

function AttributeLine({ name }: { name: string }) {
  const width = INFO - 50;
  // A line is hidden until it gets an attribute. The picture points up, and `TotemCmpItem` turns
  // it by 180 degrees for a loss and hides it for a difference of 0.
  return (
    <node name={name} active={false} width={width} height={32}>
      <TotemCmpItem nameLabel={at('name', Label)} addLabel={at('value', Label)} upIcon={at('arrow')} />
      <Text name="name" look="light" size={20} align="left" x={-70} width={190} height={28} />
      <Text name="value" look="light" size={20} align="left" x={80} width={100} height={28} />
      <Picture name="arrow" image="ui/arrow_up" x={width / 2 - 16} width={22} height={22} />
    </node>
  );
}
