import { Arrange, at, call, Label, ProgressBar, prefab, Toggle, ToggleGroup } from '#engine';
import { ChestMarker } from '../../../tasks/daily/hybxItem.layout';
import { ClaimedLook, Look } from '../../../tasks/Look';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Bar, Box, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import type { CurActItem } from '../../records';
import { SpentStamina } from '../SpentStamina.layout';
import { actChiJiItem as RewardRow } from './actChiJiItem';
import { actChiJiLayer as StaminaEvent } from './actChiJiLayer';

const WIDTH = 800;
const BAR = 580;

export default (
  <Popup name="actChiJiLayer">
    <StaminaEvent
      scrollView={at('panel/scrollView', InfScrollView<CurActItem>)}
      Progres={at('panel/server/bar', ProgressBar)}
      BoxNode={at('panel/server/chests')}
      BoxItem={at('chest')}
      chickActSp={at('panel/own/number', Label)}
      total={at('panel/server/total', Label)}
    />
    <Panel
      name="panel"
      y={-22}
      width={880}
      height={580}
      title={['全服体力大作战', '全服體力大作戰', 'All together']}
      close={call(StaminaEvent, 'close_button')}
    >
      <Box name="server" kind="box_dark" y={174} width={WIDTH} height={130}>
        <Text
          look="note"
          x={-316}
          y={26}
          width={140}
          height={44}
          textKey={['全服消耗体力', '全服消耗體力', 'Spent by all']}
        />
        <Text name="total" look="heading" size={28} x={-316} y={-10} width={140} height={40} />
        <Bar name="bar" tone="orange" x={58} width={BAR} height={24} />
        <node name="chests" anchorX={0} x={58 - BAR / 2} y={8} width={BAR} height={10} />
      </Box>
      <SpentStamina name="own" y={86} />
      <Scroll
        width={WIDTH}
        height={306}
        y={-90}
        list={<InfScrollView itemTemplateNode={at('/row')} spacing={4} />}
      />
    </Panel>
    <ChestMarker name="chest" active={false} />
    <Row />
  </Popup>
);

/** What the rows are copies of. */
function Row() {
  return (
    <Box name="row" kind="row" active={false} width={780} height={98}>
      <RewardRow
        label={at('stamina', Label)}
        awardList={at('goods')}
        btnStateToggle={['claimed', 'claimable'].map((look) => at(`state/${look}`, Toggle))}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <Text
        look="note"
        x={-290}
        y={22}
        width={160}
        height={28}
        textKey={['个人消耗体力', '個人消耗體力', 'Spend']}
      />
      <Picture image="goods/ui_10002" x={-330} y={-14} width={38} height={38} />
      <Text name="stamina" look="heading" x={-262} y={-14} width={90} height={36} align="left" />
      <node name="goods" x={10} width={380} height={84}>
        <Arrange gapX={6} scaled />
      </node>
      <node name="state" x={305}>
        <ToggleGroup />
        <ClaimedLook />
        <Look name="claimable">
          <TextButton
            name="claim"
            width={136}
            height={60}
            size={22}
            textKey="AutoTrans.3001018"
            click={call(RewardRow, 'onClickBtn')}
          />
        </Look>
      </node>
    </Box>
  );
}
