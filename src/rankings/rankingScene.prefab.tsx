import { Align, Clips } from '#engine';
import { appScene as AppScene } from '../ui/boxes/appScene';
import { Backdrop } from '../ui/look';
import { appearing, Boards } from './rankingScene.layout';

export default (
  <node name="rankingScene" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <AppScene />
    <Clips clips={appearing} />
    <Backdrop image="homeScene/ui_beijing_login" />
    <Boards path="/logic" root="/" />
  </node>
);
