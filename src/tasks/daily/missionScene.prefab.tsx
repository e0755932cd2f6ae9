import { Arrange, at, call, Label, ProgressBar, prefab, RichText, Toggle, ToggleGroup } from '#engine';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Bar, Box, Panel, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { ClaimedLook, Look } from '../Look';
import type { ShownTask } from '../records';
import { ChestMarker } from './hybxItem.layout';
import { missionScene as Missions } from './missionScene';
import { newMissionItem as MissionRow } from './newMissionItem';

const WIDTH = 800;
const BAR = 560;

export default (
  <Popup name="missionScene">
    <Missions
      scrollView={at('panel/scrollView', InfScrollView<ShownTask>)}
      hybxItem={at('chest')}
      hyItemContent={at('panel/activity/chests')}
      hydPreLabel={at('panel/activity/now', Label)}
      hydPostLabel={at('panel/activity/most', Label)}
      hydProgressBar={at('panel/activity/bar', ProgressBar)}
    />
    <Panel
      name="panel"
      y={-22}
      width={880}
      height={560}
      title={['每日任务', '每日任務', 'Daily missions']}
      close={call(Missions, 'close_button')}
    >
      <Activity />
      <Scroll
        width={WIDTH}
        height={346}
        y={-62}
        list={<InfScrollView itemTemplateNode={at('/row')} spacing={4} />}
      />
    </Panel>
    <ChestMarker name="chest" active={false} />
    <Row />
  </Popup>
);

/** The activity of the day, with the chests that it opens. */
function Activity() {
  return (
    <Box name="activity" kind="box_dark" y={176} width={WIDTH} height={118}>
      <Text
        look="note"
        x={-332}
        y={30}
        width={120}
        height={30}
        textKey={['今日活跃', '今日活躍', 'Activity']}
      />
      <Text name="now" look="heading" size={34} x={-350} y={-8} width={70} height={40} align="right" />
      <Text look="note" size={20} x={-310} y={-11} text="/" />
      <Text name="most" look="note" size={20} x={-278} y={-11} width={52} height={30} align="left" />
      <Bar name="bar" tone="orange" x={64} y={-6} width={BAR} height={24} />
      <node name="chests" anchorX={0} x={64 - BAR / 2} y={2} width={BAR} height={10} />
    </Box>
  );
}

/** What the rows are copies of. */
function Row() {
  const looks = ['claimed', 'running', 'claimable', 'withWay'];
  return (
    <Box name="row" kind="row" active={false} width={780} height={104}>
      <MissionRow
        taskNameLabel={at('title', Label)}
        taskDesLabel={at('about', RichText)}
        awardList={at('goods')}
        awardLabel={at('activity', Label)}
        btnStateToggle={looks.map((look) => at(`state/${look}`, Toggle))}
        progressLabel={[
          at('state/running/checkmark/progress', Label),
          at('state/withWay/checkmark/progress', Label),
        ]}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <Text name="title" look="heading" size={22} x={-235} y={22} width={270} height={34} align="left" />
      <Text name="about" rich look="note" x={-235} y={-18} width={270} height={46} align="left" />
      <node name="goods" x={35} width={250} height={84}>
        <Arrange gapX={4} scaled />
      </node>
      <Text name="activity" size={18} color="#c25e0c" bold x={178} width={100} height={30} />
      <node name="state" x={305}>
        <ToggleGroup />
        <ClaimedLook />
        <Look name="running">
          <Text name="progress" look="heading" size={22} width={136} height={30} />
        </Look>
        <Look name="claimable">
          <TextButton
            name="claim"
            width={136}
            height={60}
            size={22}
            textKey="AutoTrans.3001018"
            click={call(MissionRow, 'click_ok_button')}
          />
        </Look>
        <Look name="withWay">
          <Text name="progress" look="note" bold y={32} width={136} height={26} />
          <TextButton
            name="go"
            tone="blue"
            y={-10}
            width={136}
            height={56}
            size={22}
            textKey="AutoTrans.3001028"
            click={call(MissionRow, 'click_ok_button2')}
          />
        </Look>
      </node>
    </Box>
  );
}
