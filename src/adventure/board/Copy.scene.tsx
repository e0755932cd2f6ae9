import { at, Label, prefab, Sprite, Tilt } from '#engine';
import { Canvas, Game, Layer } from '../../core/scene';
import { playerInfomation as Hud } from '../../home/player/playerInfomation';
import { PlayerHud } from '../../home/player/playerInfomation.layout';
import { OptimizeDrawCall } from '../../ui/lists/OptimizeDrawCall';
import { Backdrop, Picture } from '../../ui/look';
import { BoardCamera } from './BoardCamera';
import { BoardFights } from './BoardFights';
import { BoardStatus } from './BoardStatus';
import { copyBuffInfoBox as BuffInfo } from './buffs/copyBuffInfoBox';
import { BuffInfoBox } from './buffs/copyBuffInfoBox.layout';
import { CopyLogic2 } from './CopyLogic2';
import { ResetButton, rollButtons, sideButtons } from './controls.layout';
import { shaizi as Dice } from './dice/shaizi';
import { TumblingDice } from './dice/shaizi.layout';
import { universalDiceBox as DicePicker } from './dice/universalDiceBox';
import { UniversalDiceBox } from './dice/universalDiceBox.layout';
import { SideButtons } from './SideButtons';
import { TileEvents } from './TileEvents';
import { chgTaskDesBox as Tasks } from './tasks/chgTaskDesBox';
import { TaskPanel } from './tasks/chgTaskDesBox.layout';
import { copyLineUpBox as LineUp } from './team/copyLineUpBox';
import { LineUpStrip } from './team/copyLineUpBox.layout';
import { copyTresureBox as Treasure } from './treasure/copyTresureBox';
import { TreasureBox } from './treasure/copyTresureBox.layout';
import { BoardLand } from './view/BoardLand';
import { Land } from './view/BoardLand.layout';
import { CopyShowLayer as BannerLogic } from './view/CopyShowLayer';
import { Banner } from './view/CopyShowLayer.layout';
import { dirItem as Fork } from './view/dirItem';
import { ForkArrows } from './view/dirItem.layout';
import { EndAni } from './view/EndAni';
import { PlayerAni } from './view/PlayerAni';
import { Adventurer } from './view/PlayerAni.layout';

declare module '#engine' {
  interface Scenes {
    Copy: true;
  }
}

const BOARD = '/Canvas/TDLayer';
const BUTTONS = '/Canvas/btnLayer';
const BOXES = '/Canvas/boxLayer';

const ROWS = 12;
const ROW_HEIGHT = 111;

/** The tutorial knows the names below "btnLayer" and "boxLayer". */
export default (
  <node>
    <Canvas panels={['newWinBox']}>
      <Backdrop image="copyGrid/sky" />
      <PlayerHud top={-200} />
      <Layer name="touchMoveCamLayer">
        <BoardCamera tilt={at('/Canvas/TDLayer', Tilt)} />
      </Layer>
      <Layer name="TDLayer">
        <Tilt />
        <node name="gridposlist">
          {Array.from({ length: ROWS }, (_, row) => (
            <node name={`row${row}`} y={-ROW_HEIGHT * row} />
          ))}
        </node>
        <Land />
        <Picture name="qidian" image="copyGrid/start" />
        <node name="gridContent">
          <OptimizeDrawCall />
        </node>
        <node name="mist" />
        <Adventurer />
        <ForkArrows />
      </Layer>
      <LineUpStrip />
      <TaskPanel />
      <Layer name="btnLayer">
        {rollButtons}
        {sideButtons}
        <ResetButton />
      </Layer>
      <Layer name="boxLayer">
        <TumblingDice />
        <UniversalDiceBox />
        <TreasureBox />
        <BuffInfoBox />
        <node name="endAni">
          <EndAni />
        </node>
      </Layer>
      <Banner />
    </Canvas>
    <Game>
      <CopyLogic2
        gridContent={at(`${BOARD}/gridContent`)}
        gridposlist={at(`${BOARD}/gridposlist`)}
        gridpre={prefab('prefabs/copygridItem')}
        player={at(`${BOARD}/player`, PlayerAni)}
        shaizi={at(`${BOXES}/shaizi`, Dice)}
        diritem={at(`${BOARD}/diritem`, Fork)}
        qidian={at(`${BOARD}/qidian`)}
        shopBtnNode={at(`${BUTTONS}/more/shopBtn`)}
        universalDiceBox={at(`${BOXES}/universalDiceBox`, DicePicker)}
        touziSp={at(`${BUTTONS}/btn/btn/die`, Sprite)}
        touziSpFrames={['ui/dice', 'ui/dice', 'copyGrid/die5']}
        land={at(`${BOARD}/land`, BoardLand)}
        banner={at('/Canvas/CopyShowLayer', BannerLogic)}
        camera={at('/Canvas/touchMoveCamLayer', BoardCamera)}
        status={at('.', BoardStatus)}
        events={at('.', TileEvents)}
        fights={at('.', BoardFights)}
      />
      <BoardStatus
        board={at('.', CopyLogic2)}
        btn={at(`${BUTTONS}/btn`)}
        fightBtn={at(`${BUTTONS}/fightBtn`)}
        diceCount={at(`${BUTTONS}/btn/diceBtn/count`, Label)}
        chongZhiLabel={at(`${BUTTONS}/chongzhi/count`, Label)}
        copyLineupBox={at('/Canvas/copyLineUpBox', LineUp)}
        chgTaskDesBox={at('/Canvas/chgTaskDesBox', Tasks)}
        treBoxBtn={at(`${BUTTONS}/TreBoxBtn`)}
        backToRecordBtn={at(`${BUTTONS}/more/backToRecordBtn`)}
        hud={at('/Canvas/playerInfomation', Hud)}
      />
      <TileEvents board={at('.', CopyLogic2)} fights={at('.', BoardFights)} />
      <BoardFights board={at('.', CopyLogic2)} endAni={at(`${BOXES}/endAni`, EndAni)} />
      <SideButtons
        board={at('.', CopyLogic2)}
        events={at('.', TileEvents)}
        copyTresureBox={at(`${BOXES}/copyTresureBox`, Treasure)}
        copyBuffInfoBox={at(`${BOXES}/copyBuffInfoBox`, BuffInfo)}
      />
    </Game>
  </node>
);
