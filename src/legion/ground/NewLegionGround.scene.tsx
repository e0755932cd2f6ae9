import { Align, at, call } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { LegionMsgLayer } from '../../social/mail/LegionMsgLayer';
import { Messages } from '../../social/mail/LegionMsgLayer.layout';
import { PictureButton, Popup } from '../../ui/look';
import { bossInfoLayer } from './boss/bossInfoLayer';
import { BossBox } from './boss/bossInfoLayer.layout';
import { BuffFlight } from './buffs/buffAniLayer.layout';
import { buffInfoLayer } from './buffs/buffInfoLayer';
import { BuffList } from './buffs/buffInfoLayer.layout';
import { chooseBuffLayer } from './buffs/chooseBuffLayer';
import { BuffChoice } from './buffs/chooseBuffLayer.layout';
import { popItemLayer } from './buffs/popItemLayer';
import { PopItem } from './buffs/popItemLayer.layout';
import { btUIScene } from './hud/btUIScene';
import { GroundButtons } from './hud/btUIScene.layout';
import { LegionGround as Ground } from './LegionGround';
import { LegionMap } from './map/LegionMap';
import { GroundMap, WayBack } from './map/LegionMap.layout';
import { campInfoLayer } from './popups/campInfoLayer';
import { CampBox } from './popups/campInfoLayer.layout';
import { fightLayer } from './popups/fightLayer';
import { MonstersBox } from './popups/fightLayer.layout';
import { MineBubble } from './popups/infoLayer.layout';
import { mineInfoLayer } from './popups/mineInfoLayer';
import { MineBox } from './popups/mineInfoLayer.layout';
import { personalInfoLayer } from './popups/personalInfoLayer';
import { PlayerBox } from './popups/personalInfoLayer.layout';
import { portalLayer } from './portal/portalLayer';
import { PortalBox } from './portal/portalLayer.layout';
import { caiTeamLayer } from './teams/caiTeamLayer';
import { TeamsWindow } from './teams/caiTeamLayer.layout';

/** Stands on the shelf: the upper corner belongs to the player's head. */
function WayOut() {
  return (
    <PictureButton
      name="back"
      image="ui/back"
      click={call(at('/Canvas/LegionGround', Ground), 'onClickBack')}
    >
      <Align left={14} bottom={2} />
    </PictureButton>
  );
}

/** What lies over the main menu. */
const above = [
  <WayBack />,
  <GroundButtons>
    <WayOut />
  </GroundButtons>,
  <MineBubble />,
  <MineBox />,
  <CampBox />,
  <PlayerBox />,
  <MonstersBox />,
  <PopItem />,
  <BuffChoice />,
  <BuffList />,
  <BuffFlight />,
  <PortalBox />,
  <BossBox />,
  <TeamsWindow />,
  <Popup name="messages">
    <Messages />
  </Popup>,
];

declare module '#engine' {
  interface Scenes {
    NewLegionGround: true;
  }
}

export default (
  <node>
    <Canvas panels={['mainUI_Scene', 'playerInfomationForMain', 'groupInvite']} above={above}>
      <GroundMap />
      <node name="LegionGround">
        <Ground
          legionMap={at('/Canvas/map', LegionMap)}
          btUIScene={at('/Canvas/btUI_scene', btUIScene)}
          fightLayer={at('/Canvas/fightLayer', fightLayer)}
          chooseBuffLayer={at('/Canvas/chooseBuffLayer', chooseBuffLayer)}
          mineInfoLayer={at('/Canvas/mineInfoLayer', mineInfoLayer)}
          campInfoLayer={at('/Canvas/campInfoLayer', campInfoLayer)}
          personalInfoLayer={at('/Canvas/personalInfoLayer', personalInfoLayer)}
          caiTeamLayer={at('/Canvas/caiTeamLayer', caiTeamLayer)}
          portalLayer={at('/Canvas/portalLayer', portalLayer)}
          bossInfoLayer={at('/Canvas/bossInfoLayer', bossInfoLayer)}
          LegionMsgLayer={at('/Canvas/messages/LegionMsgLayer', LegionMsgLayer)}
          buffInfoLayer={at('/Canvas/buffInfoLayer', buffInfoLayer)}
          popItemLayer={at('/Canvas/popItemLayer', popItemLayer)}
        />
      </node>
    </Canvas>
    <Game />
  </node>
);
