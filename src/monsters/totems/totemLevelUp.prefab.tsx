import { at, Button, call, Label, ProgressBar, ScrollView } from '#engine';
import { Bar, Box, CloseButton, Panel, Picture, Popup, Text, TextButton } from '../../ui/look';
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
import { totemLevelUp as TotemLevelUp } from './totemLevelUp';

const INFO = 380;

/** The names of its nodes are known to the tutorial. */
export default (
  <Popup name="totemLevelUp">
    <TotemLevelUp
      {...totemList}
      totemAfterLevel={at('content/info/after')}
      totemAfterLevelLabel={at('content/info/after/level', Label)}
      totemExpProgress={at('content/info/bar', ProgressBar)}
      totemExpProgressLabel={at('content/info/bar/label', Label)}
      rightSv={at('content/info/attributes', ScrollView)}
      allSelLabel={at('content/btnLayout/all/text', Label)}
      okBtn={at('content/btnLayout/okBtn', Button)}
      selAllBtn={at('content/btnLayout/all')}
      sunLabel={at('content/btnLayout/price/value', Label)}
    />
    <Panel name="content" width={900} height={590} y={-10} title="AutoTrans.D3004019">
      <CloseButton name="closeBtn" x={432} y={277} click={call(TotemLevelUp, 'onClickClose')} />
      <TotemInfo x={-212} y={30} width={INFO} height={410}>
        <node name="after" x={60} y={129}>
          <Picture image="ui/arrow_right" x={-24} width={24} height={24} />
          <Text name="level" look="light" color="#00ff00" bold align="left" x={30} width={70} height={28} />
        </node>
        <Bar name="bar" y={66} width={INFO - 40}>
          <Text name="label" look="picture" size={18} y={1} width={INFO - 80} height={24} />
        </Bar>
        <AttributeLines y={-76} width={INFO - 30} height={230} />
      </TotemInfo>
      <ListGround x={201} y={2} height={354} />
      <TotemList x={201} y={2} height={340} />
      <LevelSort x={72} y={212} />
      <node name="btnLayout" y={-222}>
        <TextButton
          name="all"
          tone="orange"
          x={-320}
          width={176}
          size={22}
          click={call(TotemLevelUp, 'onClickSelAll')}
        />
        <TextButton
          name="oneLevel"
          tone="blue"
          x={-136}
          width={176}
          size={22}
          textKey={['提升一级', '提升一級', 'One level']}
          click={call(TotemLevelUp, 'onClickTestUpOneLevel')}
        />
        <Box name="price" kind="box_dark" x={70} width={190} height={48}>
          <Picture image="goods/ui_10004" x={-68} width={42} height={42} />
          <Text name="value" look="picture" size={24} x={20} width={126} height={32} />
        </Box>
        <TextButton
          name="okBtn"
          x={290}
          width={220}
          textKey="AutoTrans.3001026"
          click={call(TotemLevelUp, 'onClickOk')}
        />
      </node>
      <QualityMenu x={305} y={212} />
    </Panel>
    <TotemRow />
    <AttributeLine width={INFO - 40} />
  </Popup>
);
