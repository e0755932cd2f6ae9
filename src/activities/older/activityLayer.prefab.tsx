import { Align, Arrange, at, call, Sprite, Toggle, ToggleGroup } from '#engine';
import { Backdrop, Picture, RedDot, Text } from '../../ui/look';
import { LimitedPacksPage } from '../centre/packs.layout';
import { Activity } from '../records';
import { actCELayer } from './actCELayer';
import { activityLayer as ActivityLayer } from './activityLayer';
import { actLevelLayer } from './actLevelLayer';
import { DailyPage } from './daily.layout';
import { GoalPage, GoalRows } from './goals.layout';
import { PacksPage } from './packs.layout';
import { sevenDayLayer } from './sevenDayLayer';

const TAB = { width: 146, height: 56 };
const PAGE = { width: 900, height: 480 };

const icons = [1, 3, 4, 6, 7, 9].map((activity) => `activity/icon${activity}`);
/** One for each page. */
const backgrounds = ['ui/box', 'ui/box_dark', 'ui/box', 'ui/box_dark', 'ui/box', 'ui/box_dark'];

export default (
  <node name="activityLayer" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <ActivityLayer
      selectLayer1={at('selectLayer1', ToggleGroup)}
      logPicList={icons}
      layerList={at('layerList')}
      bgSpList={backgrounds}
    />
    <Backdrop image="homeScene/home_crawler_scene" />
    <node name="selectLayer1" y={214} height={TAB.height}>
      <ToggleGroup />
      <Arrange gapX={6} fits />
      {icons.map((icon, tab) => (
        <node name={String(tab)} active={false} {...TAB}>
          <Sprite image="ui/tab_off" />
          <Toggle mark={at('mark')} click={[call(ActivityLayer, 'onSelectPage')]} />
          <Picture name="mark" image="ui/tab_on" {...TAB} />
          <Picture name="icon" image={icon} x={-50} y={2} width={40} height={40} />
          <RedDot name="red" x={64} y={20} />
          <Text name="name" look="button" size={18} x={20} y={2} width={92} height={38} />
        </node>
      ))}
    </node>
    <node name="layerList" y={-64} {...PAGE}>
      <Sprite image="ui/box" />
      <GoalPage activity={Activity.sevenDays} as={sevenDayLayer} />
      <GoalPage activity={Activity.level} as={actLevelLayer} />
      <GoalPage activity={Activity.power} as={actCELayer} />
      <DailyPage />
      <PacksPage />
      <LimitedPacksPage />
    </node>
    <GoalRows />
  </node>
);
