import { Align } from '#engine';
import { BuildingRing } from '../town/middlebutton.layout';
import { UI_scene as UIScene } from './UI_scene';

export default (
  <node name="UI_scene" width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <UIScene />
    <BuildingRing />
  </node>
);
