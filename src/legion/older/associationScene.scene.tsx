import { Align, at, call, EditBox, Label, Sprite } from '#engine';
import { Canvas, Game, Layer } from '../../core/scene';
import { playerInfomation } from '../../home/player/playerInfomation';
import { PlayerHud } from '../../home/player/playerInfomation.layout';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Backdrop, PictureButton, Text } from '../../ui/look';
import type { GroupItem } from '../records';
import { associationScene as Association } from './associationScene';
import { BountyMissions } from './bounties/BountyMissions.layout';
import { MercenaryCamp, MercenaryChoice } from './camp/MercenaryCamp.layout';
import { FoundingBox, JoinPage } from './joining/joinAssociation.layout';
import { ApplicationsBox } from './members/associationApply.layout';
import { MembersBox } from './members/LegionMembers.layout';
import { SettingsBox } from './own/associationSet.layout';
import { associationShow } from './own/associationShow';
import { OwnPage } from './own/associationShow.layout';

declare module '#engine' {
  interface Scenes {
    associationScene: true;
  }
}

export default (
  <node>
    <Canvas coversBars panels={['jtcySelectBox']}>
      <Layer name="associationScene">
        <Association
          leftButton={at('joinAssociation/panel/leftButton')}
          joinAssociation={at('joinAssociation')}
          showAssociationArray={at('joinAssociation/panel/showAssociationArray')}
          findAssociation={at('joinAssociation/panel/findAssociation')}
          scrollView={at('joinAssociation/panel/showAssociationArray/scrollView', InfScrollView<GroupItem>)}
          scrollView2={at('joinAssociation/panel/findAssociation/scrollView', InfScrollView<GroupItem>)}
          NameOrId={at('joinAssociation/panel/findAssociation/NameOrId', EditBox)}
          nothingFound={at('joinAssociation/panel/findAssociation/nothing')}
          createAssociation={at('createAssociation')}
          associationShow={at('associationShow', associationShow)}
          bountyMissions={at('jttaskScene')}
          title={at('titleBackNode/Label', Label)}
          playerBar={at('playerInfomation', playerInfomation)}
        />
        <Backdrop image="homeScene/home_floor" />
        <JoinPage />
        <OwnPage />
        <BountyMissions />
        <Heading />
        <PictureButton name="back" image="ui/back" click={call(Association, 'goback_btn')}>
          <Align left={20} top={108} />
        </PictureButton>
        <PlayerHud />
        <MercenaryCamp />
        <MercenaryChoice />
        <FoundingBox />
        <SettingsBox />
        <ApplicationsBox />
        <MembersBox />
      </Layer>
    </Canvas>
    <Game />
  </node>
);

/** Names the page that shows. */
function Heading() {
  return (
    <node name="titleBackNode" y={170} width={340} height={66}>
      <Sprite image="ui/panel_title" />
      <Text name="Label" look="title" width={230} height={38} y={3} textKey="associationScene.bt" />
    </node>
  );
}
