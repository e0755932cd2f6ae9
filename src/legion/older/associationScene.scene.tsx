import { Align, at, call, Label, Sprite } from '#engine';
import { Canvas, Game, Layer } from '../../core/scene';
import { PlayerHud } from '../../home/player/playerInfomation.layout';
import { Backdrop, PictureButton, Text } from '../../ui/look';
import { associationScene as Association } from './associationScene';
import { BountyMissions } from './bounties/BountyMissions.layout';
import { MercenaryCamp, MercenaryChoice } from './camp/MercenaryCamp.layout';
import { OwnPage } from './own/associationShow.layout';

declare module '#engine' {
  interface Scenes {
    associationScene: true;
  }
}

export default (
  <node>
    <Canvas coversBars>
      <Layer name="associationScene">
        <Association
          associationShow={at('associationShow')}
          jttaskScene={at('jttaskScene')}
          title={at('titleBackNode/Label', Label)}
        />
        <Backdrop image="homeScene/home_floor" />
        <OwnPage />
        <BountyMissions />
        <Heading />
        <PictureButton name="back" image="ui/back" click={call(Association, 'goback_btn')}>
          <Align left={20} top={108} />
        </PictureButton>
        <PlayerHud />
        <MercenaryCamp />
        <MercenaryChoice />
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
