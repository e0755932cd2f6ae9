import { Align, prefab } from '#engine';
import { Canvas, Game } from '../core/scene';
import { GuideMgr } from '../newGuide/GuideMgr';
import { loginPanel } from './firstBG.layout';
import { rolePanel } from './fourBG.layout';
import { noticeBoard } from './NoticeLayer.layout';
import { registrationPanel } from './scondBG.layout';
import { serverPanel } from './thirdBG.layout';

declare module '#engine' {
  interface Scenes {
    LogRegister: true;
  }
}

export default (
  <node>
    <Canvas panels={['languageBox']}>
      {loginPanel}
      {registrationPanel}
      {serverPanel}
      {rolePanel}
      {noticeBoard}
    </Canvas>
    <Game />
    <node name="GuideMgr" width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <GuideMgr enable guidePrefab={prefab('prefabs/GuideLayer')} />
    </node>
  </node>
);
