import { at } from '#engine';
import { Backdrop, Popup } from '../../../ui/look';
import { rightBoardTotem } from '../totem-board/rightBoardTotem';
import { TotemBoard, TotemBoardPopups } from '../totem-board/rightBoardTotem.layout';
import { DetailScene } from './DetailScene';
import { DetailSceneMain } from './DetailSceneMain';

export default (
  <Popup name="DetailScene">
    <DetailSceneMain screen={at('screen', DetailScene)} />
    <Backdrop image="homeScene/ui_beijing_login" />
    <node name="screen" width={960} height={640}>
      <DetailScene rightBoardTotem={at('rightBoardTotem', rightBoardTotem)} />
      <TotemBoard x={105} y={55} />
    </node>
    <TotemBoardPopups />
  </Popup>
);
