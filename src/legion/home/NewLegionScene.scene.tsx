import { at, call } from '#engine';
import { Canvas, Game, Layer } from '../../core/scene';
import { BackButton, Backdrop, Picture } from '../../ui/look';
import { playerInfomationForGround } from '../../ui/UIControls/playerInfomationForGround';
import { GroundBar } from '../../ui/UIControls/playerInfomationForGround.layout';
import { LegionHelp } from './help/LegionHelp';
import { HelpWindow } from './help/LegionHelp.layout';
import { joinLegion } from './joining/joinLegion';
import { JoinPanel } from './joining/joinLegion.layout';
import { btMsgLayer } from './lists/btMsgLayer';
import { memberLayer } from './lists/memberLayer';
import { MemberList } from './lists/memberLayer.layout';
import { NewsList } from './lists/popups.layout';
import { mainLegion } from './main/mainLegion';
import { MainPanel } from './main/mainLegion.layout';
import { NewLegionScene as Home } from './NewLegionScene';
import { taskScene } from './tasks/taskScene';
import { TaskPanel } from './tasks/taskScene.layout';
import { techScene } from './techs/techScene';
import { TechPanel } from './techs/techScene.layout';

declare module '#engine' {
  interface Scenes {
    NewLegionScene: true;
  }
}

export default (
  <node>
    <Canvas coversBars panels={['rewardedBox']}>
      <Home
        joinLegion={at('joinLegion', joinLegion)}
        mainLegion={at('mainLegion', mainLegion)}
        btMsgLayer={at('btMsgLayer', btMsgLayer)}
        techScene={at('techScene', techScene)}
        taskScene={at('taskScene', taskScene)}
        memberLayer={at('memberLayer', memberLayer)}
        LegionHelp={at('LegionHelp', LegionHelp)}
        blackBg={at('blackBg')}
        headBar={at('playerInfomationForGround', playerInfomationForGround)}
      />
      <Backdrop image="legion/hall" />
      <JoinPanel />
      <MainPanel />
      <MemberList />
      <NewsList />
      <Layer name="blackBg" active={false}>
        <Picture image="ui/veil" />
      </Layer>
      <TechPanel />
      <TaskPanel />
      <HelpWindow />
      <GroundBar />
      <BackButton besideBar click={call(Home, 'onClickBack')} />
    </Canvas>
    <Game />
  </node>
);
