import { Arrange, at, call, Label, ProgressBar, prefab } from '#engine';
import { Bar, Box, Picture, Text, TextButton } from '../ui/look';
import { missionItem as MissionItem } from './missionItem';

export default (
  <Box name="missionItem" kind="row" width={780} height={112}>
    <MissionItem
      titleLabel={at('title', Label)}
      textContent={at('content', Label)}
      layout={at('layout')}
      buttonType={at('buttonType')}
      progressB={at('buttonType/type2/progress', ProgressBar)}
      pbLabel={at('buttonType/type2/amount', Label)}
      gift={prefab('prefabs/CharacterFactoryItem')}
    />
    <Text name="title" look="heading" size={22} x={-235} y={26} width={270} height={34} align="left" />
    <Text name="content" look="note" x={-235} y={-18} width={270} height={48} align="left" />
    <node name="layout" x={70} width={320} height={84}>
      <Arrange gapX={4} scaled />
    </node>
    <node name="buttonType" x={305} width={140} height={100}>
      <node name="type1" active={false}>
        <Picture image="ui/check_mark" y={14} width={44} height={44} />
        <Text look="note" y={-24} width={136} height={30} textKey="AutoTrans.3002022" />
      </node>
      <node name="type2" active={false}>
        <Bar name="progress" y={36} width={136} height={18} />
        <TextButton
          name="gotoBtn"
          tone="blue"
          y={-14}
          width={136}
          height={56}
          size={22}
          textKey="AutoTrans.3001028"
          click={call(MissionItem, 'click_ok_button2')}
        />
        <Text name="amount" look="picture" size={15} y={36} width={130} height={20} />
      </node>
      <node name="type3" active={false}>
        <TextButton
          name="button"
          width={136}
          height={60}
          size={22}
          textKey="AutoTrans.3001018"
          click={call(MissionItem, 'click_ok_button')}
        />
      </node>
    </node>
  </Box>
);
