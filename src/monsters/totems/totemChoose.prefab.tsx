import { at, call, Label } from '#engine';
import { Box, Panel, Popup, Text, TextButton } from '../../ui/look';
import { BonusDialog } from './detailDialog.layout';
import { skillInfoItem } from './skillInfoItem';
import { SetBonus } from './skillInfoItem.layout';
import {
  AttributeLine,
  AttributeLines,
  LevelSort,
  ListGround,
  QualityMenu,
  TotemInfo,
  TotemList,
  TotemRow,
  totemList,
} from './TotemListBox.layout';
import { totemChoose as TotemChoose } from './totemChoose';

const INFO = 380;
const INFO_X = 212;
const bonuses = [0, 1, 2];

/** The tutorial knows the buttons by their places among the children of the panel: 5 and 10. */
export default (
  <Popup name="totemChoose">
    <TotemChoose
      {...totemList}
      toTemInfoSv={at('content/info')}
      btnNameLabel={at('content/wear/text', Label)}
      skillList={bonuses.map((index) => at(`content/bonuses/${index}`, skillInfoItem))}
      detailDialogNode={at('content/tips/detailDialog')}
    />
    <Panel
      name="content"
      width={900}
      height={590}
      y={-10}
      title="AutoTrans.D3004017"
      close={call(TotemChoose, 'onClickClose')}
    >
      <ListGround x={-201} y={-42} height={430} />
      <TotemList x={-201} y={-42} height={416} />
      <TotemInfo x={INFO_X} y={93} width={INFO} height={300}>
        <AttributeLines y={-52} width={INFO - 30} height={180} />
      </TotemInfo>
      <TextButton name="wear" x={INFO_X + 98} y={-222} click={call(TotemChoose, 'onClickEquip')} />
      <LevelSort x={-330} y={212} />
      <Text name="set" look="note" x={INFO_X} y={-74} width={INFO} height={26} textKey="AutoTrans.D3004018" />
      <Box name="shelf" kind="box" x={INFO_X} y={-130} width={INFO} height={94} />
      <node name="bonuses" x={INFO_X} y={-130}>
        {bonuses.map((index) => (
          <SetBonus name={String(index)} x={(index - 1) * 114} size={76} />
        ))}
      </node>
      <TextButton
        name="strengthen"
        tone="orange"
        x={INFO_X - 98}
        y={-222}
        textKey="AutoTrans.3001026"
        click={call(TotemChoose, 'onClickLevelUp')}
      />
      <QualityMenu x={-97} y={212} />
      <node name="tips" x={INFO_X - 126} y={-40}>
        <BonusDialog />
      </node>
    </Panel>
    <TotemRow />
    <AttributeLine width={INFO - 40} />
  </Popup>
);
