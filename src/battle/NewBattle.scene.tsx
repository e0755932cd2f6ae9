/*
 * Lays out the battle scene and ties it together by paths. The canvas holds what is seen: the
 * field with its two ends, the controls, the report and the effects. BattleLogic sits apart in
 * Game and gets the nodes, components and prefabs it works with as properties. In the other
 * direction, the retreat and speed controls call its onSurrender and onScaleBtn.
 */
import { at, call, prefab, Spine, Sprite } from '#engine';
import { Canvas, Game } from '../core/scene';
import { Backdrop } from '../ui/look';
import { AutoBtn } from './display/AutoBtn';
import { BattleHeader as Header } from './display/BattleHeader';
import { BattleHeader } from './display/BattleHeader.layout';
import { battleTipDlg as TipDlg } from './display/battleTipDlg';
import { Controls } from './display/controls.layout';
import { newControlNode as ControlNode } from './display/newControlNode';
import { TimeScalBtn } from './display/TimeScalBtn';
import { ShanAni } from './effects/ShanAni';
import { Flash } from './effects/ShanAni.layout';
import { newBattleLogic as BattleLogic } from './newBattleLogic';
import { BattleReport } from './report/BattleReport.layout';

/**
 * Only adds the scene's name to the engine's type of scenes; at run time it does nothing.
 */
declare module '#engine' {
  interface Scenes {
    NewBattle: true;
  }
}

/** The ground that units stand on, below the middle of the screen. */
const GROUND = -118;

/**
 * The paths repeat the names of nodes, so a renamed node needs its path changed too. Some, like
 * /Canvas/bottem/AutoBtn and /Canvas/shan, lead to nodes that the layout components bring along.
 * BattleHeader is such a layout, while Header is the component looked up on its node. beginPos and
 * endPos lie 480 to either side of the middle.
 */
export default (
  <node>
    <Canvas panels={['newWinBox', 'newLoseBox', 'rankWinBox', 'rankLoseBox']}>
      <node name="bg">
        <Backdrop name="land" image="Copy/zhanchang1" order={-1} />
        <node name="beginPos" x={-480} y={GROUND} />
        <node name="endPos" x={480} y={GROUND} />
      </node>
      <node name="doStarSkillBg" />
      <BattleHeader name="header" />
      <Controls
        retreat={call(at('/Game', BattleLogic), 'onSurrender')}
        speed={call(at('/Game', BattleLogic), 'onScaleBtn')}
      />
      <BattleReport />
      <Flash />
      <node name="skillHeadBg" />
      <node name="beginAni" active={false}>
        <Spine />
      </node>
    </Canvas>
    <Game>
      <BattleLogic
        beginPos={at('/Canvas/bg/beginPos')}
        endPos={at('/Canvas/bg/endPos')}
        field={at('/Canvas/bg')}
        land={at('/Canvas/bg/land', Sprite)}
        doStarSkillBg={at('/Canvas/doStarSkillBg')}
        skillHeadBg={at('/Canvas/skillHeadBg')}
        header={at('/Canvas/header', Header)}
        newControlNode={at('/Canvas/bottem/newControlNode', ControlNode)}
        autoBtn={at('/Canvas/bottem/AutoBtn', AutoBtn)}
        timeScalBtn={at('/Canvas/bottem/TimeScalBtn', TimeScalBtn)}
        _tipDlg={at('/Canvas/bottem/tipDlg', TipDlg)}
        chetuiNode={at('/Canvas/bottem/retreat')}
        reportNode={at('/Canvas/BattleReportBtn')}
        shanAni={at('/Canvas/shan', ShanAni)}
        beginAni={at('/Canvas/beginAni', Spine)}
        newMonsterPrefab={prefab('prefabs/newMonsterPrefab')}
        subhpPre={prefab('prefabs/subHpLabel2')}
        buffTextPrefab={prefab('prefabs/BuffTextPrefab')}
        skillShowItem={prefab('prefabs/newMonsterShowSkillItem')}
        holyBar={prefab('prefabs/holyBar')}
        holyShowItem={prefab('prefabs/holyShowItem')}
      />
    </Game>
  </node>
);
