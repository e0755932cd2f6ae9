import { Align, Arrange, at, call, Label, prefab } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { EvenLetters } from '../../ui/controls/EvenLetters';
import { BackButton, Backdrop, Panel, Scroll, Text } from '../../ui/look';
import { playerInfomationForGround } from '../../ui/UIControls/playerInfomationForGround';
import { GroundBar } from '../../ui/UIControls/playerInfomationForGround.layout';
import { Activity } from '../records';
import { activityCenterScene as ActivityCentre } from './activityCenterScene';
import { actType1 } from './actType1';
import { actTypeMeiRiChongZhi } from './actTypeMeiRiChongZhi';
import { actTypeXianDingLibao } from './actTypeXianDingLibao';
import { actTypeXiaoEChongZhi } from './actTypeXiaoEChongZhi';
import { Chests, ChestTemplate } from './chests.layout';
import { LimitedPacksPage, SmallPacksPage } from './packs.layout';
import { DailyRechargePage } from './recharge.layout';

declare module '#engine' {
  interface Scenes {
    activityCenterScene: true;
  }
}

const PATHS = [Activity.sevenDays, Activity.level, Activity.power];

export default (
  <node>
    <Canvas coversBars>
      <node name="activityCenterScene" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <ActivityCentre
          titleLabel={at('panel/title/text', Label)}
          listContent={at('scrollView/view/content')}
          pickItem={prefab('prefabs/actPickItem')}
          pages={[
            ...PATHS.map((activity) => at(`panel/rightNode/${activity}`, actType1)),
            at(`panel/rightNode/${Activity.dailyRecharge}`, actTypeMeiRiChongZhi),
            at(`panel/rightNode/${Activity.smallPacks}`, actTypeXiaoEChongZhi),
            at(`panel/rightNode/${Activity.limitedPacks}`, actTypeXianDingLibao),
          ]}
          emptyNode={at('panel/empty')}
          headBar={at('playerInfomationForGround', playerInfomationForGround)}
        />
        <Backdrop image="homeScene/home_crawler_scene" />
        <Scroll x={-362} y={-42} width={212} height={528}>
          <Arrange as="column" gapY={8} padding={8} fits />
          <EvenLetters />
        </Scroll>
        <Panel name="panel" x={110} y={-46} width={722} height={528} title="activityCenterScene.hdzx">
          <Text
            name="empty"
            active={false}
            look="heading"
            width={600}
            height={40}
            textKey={['现在没有活动', '現在沒有活動', 'There is nothing on offer now']}
          />
          <node name="rightNode" y={-8}>
            {PATHS.map((activity) => (
              <Chests activity={activity} />
            ))}
            <DailyRechargePage />
            <SmallPacksPage />
            <LimitedPacksPage />
          </node>
        </Panel>
        <BackButton besideBar click={call(ActivityCentre, 'click_backBtn')} />
        <GroundBar />
      </node>
    </Canvas>
    <Game />
    <ChestTemplate />
  </node>
);
