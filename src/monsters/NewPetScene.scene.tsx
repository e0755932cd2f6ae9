import { Align, at } from '#engine';
import { Canvas, Game } from '../core/scene';
import { slideBtn } from '../ui/controls/slideBtn';
import { SlideSwitch } from '../ui/controls/slideBtn.layout';
import { Backdrop } from '../ui/look';
import { FeedingPopup } from '../ui/monsters/levupLayer.layout';
import { StatSheetPopup } from './detail/monsterAttTip.layout';
import { newMonsterInfoLayer } from './detail/newMonsterInfoLayer';
import { MonsterDetail } from './detail/newMonsterInfoLayer.layout';
import { jinhuaLvUp } from './evolution/jinhuaLvUp';
import { NodeFeedingPopup } from './evolution/jinhuaLvUp.layout';
import { NewPetScene as NewPetSceneLogic } from './NewPetScene';
import { newPreviewLayer } from './preview/newPreviewLayer';
import { MonsterPreview } from './preview/newPreviewLayer.layout';
import { ChipScene } from './roster/ChipScene';
import { Fragments } from './roster/ChipScene.layout';
import { MainPetScene } from './roster/MainPetScene';
import { Roster } from './roster/MainPetScene.layout';

declare module '#engine' {
  interface Scenes {
    NewPetScene: true;
  }
}

const SCENE = '/Canvas/PetScene';

/** Names and order of its nodes are known to the tutorial. */
export default (
  <node>
    <Canvas coversBars>
      <Backdrop image="homeScene/ui_beijing_login" />
      <node name="PetScene" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <node name="div" x={-290} y={288}>
          <SlideSwitch width={216} places={[{ textKey: 'AutoTrans.D3004001' }, { textKey: 'PetScene.sp' }]} />
        </node>
        <Roster />
        <Fragments />
        <MonsterDetail />
        <MonsterPreview />
        <node name="loadNodeB" width={960} height={640} />
        <StatSheetPopup />
        <FeedingPopup />
        <NodeFeedingPopup />
      </node>
    </Canvas>
    <Game>
      <NewPetSceneLogic
        mainPetScene={at(`${SCENE}/MainPetScene`, MainPetScene)}
        chipScene={at(`${SCENE}/ChipScene`, ChipScene)}
        newMonsterInfoLayer={at(`${SCENE}/newMonsterInfoLayer`, newMonsterInfoLayer)}
        newPreviewLayer={at(`${SCENE}/newPreviewLayer`, newPreviewLayer)}
        jinhuaLvUp={at(`${SCENE}/jinhuaLvUp`, jinhuaLvUp)}
        loadNodeB={at(`${SCENE}/loadNodeB`)}
        slideBtn={at(`${SCENE}/div/slideBtn`, slideBtn)}
      />
    </Game>
  </node>
);
