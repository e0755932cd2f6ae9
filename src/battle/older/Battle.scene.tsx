/*
 * Builds the battle screen as one tree of nodes and ties it to BattleLogic, which stands on the
 * node Game beside the Canvas. The wiring runs both ways: BattleLogic gets its nodes and
 * components through at() with absolute paths, and the retreat and speed buttons call back into it
 * by the names of its methods. Those paths and method names are strings, so renaming a node or a
 * handler means changing them here as well. The paths below LeftUI and RightUI rely on what the
 * two SideHead elements build, since no node written out here has those names.
 */
import { Align, Arrange, at, call, DragonBones, Label, ProgressBar, prefab, Sprite } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { Backdrop, Bar, Picture, Text } from '../../ui/look';
import { AutoBtn } from '../display/AutoBtn';
import { Control, Lock } from '../display/controls.layout';
import { BattleLogic } from './BattleLogic';
import { ControlNode } from './display/ControlNode';
import { SideHead as Head } from './display/SideHead';
import { SideHead } from './display/SideHead.layout';
import { starItem as StarItem } from './display/starItem';

/**
 * Declaration merging adds the key Battle to the engine's own Scenes interface. It is a matter of
 * types and leaves nothing at run time. The key has to match the name by which the scene is
 * opened, as in openScene('Battle').
 */
declare module '#engine' {
  interface Scenes {
    Battle: true;
  }
}

/** The ground that units stand on, below the middle of the screen. */
const GROUND = -110;

/**
 * beginPos and endPos are the two ends of the lane, and BattleLogic measures from them: from -480
 * to 480 with cells of 10 there are 96 cells. The order in timescaleframe matters, because index 0
 * is shown at normal speed and index 1 at double speed. The retreat button is handed over apart
 * from the other buttons, since it alone disappears when the attackers walk off to the next wave
 * or the battle is decided, while BtnArea and AutoBtn stay.
 */
export default (
  <node>
    <Canvas panels={['newWinBox', 'newLoseBox', 'rankWinBox', 'rankLoseBox']}>
      <node name="bg">
        <Backdrop name="land" image="Copy/zhanchang1" order={-1} />
        <node name="beginPos" x={-480} y={GROUND} />
        <node name="endPos" x={480} y={GROUND} />
      </node>
      <SideHead side="Left" />
      <SideHead side="Right" />
      <node name="clock" width={180} height={90}>
        <Align top={4} />
        <Picture image="battle/clock" y={12} width={92} height={56} />
        <Text name="time" look="title" y={14} width={80} height={40} />
        <Text name="title" look="picture" size={17} y={-30} width={180} height={24} />
      </node>
      <node name="ControlNode" width={560} height={90}>
        <Align bottom={8} />
        <ControlNode
          preItem={prefab('prefabs/monsterTouchItem')}
          label={at('left/energy/text', Label)}
          bar={at('left/energy', ProgressBar)}
          layout={at('middle')}
          left={at('left')}
          right={at('right')}
        />
        <node name="left" x={130}>
          <Bar name="energy" tone="blue" x={-64} width={110} height={24}>
            <Picture image="battle/energy" x={-52} width={38} height={38} />
            <Text name="text" look="picture" size={17} x={6} />
          </Bar>
        </node>
        <node name="middle" anchorX={1} height={80}>
          <Arrange gapX={8} fits />
        </node>
        <node name="right" x={280} />
      </node>
      <Control
        name="retreat"
        edges={{ left: 12, bottom: 8 }}
        text={['撤退', '撤退', 'Retreat']}
        click={call(at('/Game', BattleLogic), 'onSurrender')}
      >
        <Sprite image="battle/retreat" />
      </Control>
      <node name="BtnArea" width={76} height={76}>
        <Align right={96} bottom={8} />
        <Control
          name="speed"
          y={0}
          text={['加速', '加速', 'Speed']}
          click={call(at('/Game', BattleLogic), 'onScaleBtn')}
        >
          <Sprite image="battle/speed_1" />
        </Control>
      </node>
      <Control
        name="AutoBtn"
        edges={{ right: 12, bottom: 8 }}
        text={['自动', '自動', 'Auto']}
        click={call(AutoBtn, 'onClick')}
      >
        <Sprite image="battle/auto_off" />
        <AutoBtn sprite={at('.', Sprite)} frames={['battle/auto_off', 'battle/auto_on']} lock={at('lock')} />
        <Lock />
      </Control>
      <node name="beginAni" y={40}>
        <DragonBones path="allBones/battleBegins/battleBegins" />
      </node>
    </Canvas>
    <Game>
      <BattleLogic
        beginPos={at('/Canvas/bg/beginPos')}
        endPos={at('/Canvas/bg/endPos')}
        bg={at('/Canvas/bg')}
        land={at('/Canvas/bg/land', Sprite)}
        beginAni={at('/Canvas/beginAni', DragonBones)}
        titleLabel={at('/Canvas/clock/title', Label)}
        timelb={at('/Canvas/clock/time', Label)}
        attacker={at('/Canvas/LeftUI/LeftHeadUI', Head)}
        defender={at('/Canvas/RightUI/RightHeadUI', Head)}
        attackStars={at('/Canvas/LeftUI/LeftHeadUI/starItem', StarItem)}
        defendStars={at('/Canvas/RightUI/RightHeadUI/starItem', StarItem)}
        controls={at('/Canvas/ControlNode', ControlNode)}
        timescaleSp={at('/Canvas/BtnArea/speed', Sprite)}
        timescaleframe={['battle/speed_1', 'battle/speed_2']}
        chetuiNode={at('/Canvas/retreat')}
        buttons={[at('/Canvas/BtnArea'), at('/Canvas/AutoBtn')]}
        monsterPerfab={prefab('prefabs/monsterItem')}
        monsterBossPerfab={prefab('prefabs/monsterItemBoss')}
        subhpPre={prefab('prefabs/SubHpLabel')}
        buffTextPre={prefab('prefabs/BuffTextItem')}
        skillShowItem={prefab('prefabs/monsterShowSkillItem')}
        jidaPre={prefab('prefabs/jidaItem')}
      />
    </Game>
  </node>
);
