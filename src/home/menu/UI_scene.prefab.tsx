import { Align, Arrange, type Children, type NodeAttributes, Sprite } from '#engine';
import { Picture } from '../../ui/look';
import { BuildingRing } from '../town/middlebutton.layout';
import { UI_scene as UIScene } from './UI_scene';

/**
 * The tutorial and other screens find these nodes by their names and by their order among their siblings: buttons go
 * into the third and following children of "allButton", and into the fourth of "rightButton".
 */
export default (
  <node name="UI_scene" width={960} height={640}>
    <UIScene />
    <Align left={0} right={0} top={0} bottom={0} />
    <node name="leftLayout" height={64}>
      <Align left={0} top={206} />
    </node>
    <Row name="leftBtnLayout" anchorX={0} height={72}>
      <Align left={10} bottom={98} />
    </Row>
    <Row name="rightLayout" anchorX={1} height={92}>
      <Align right={12} top={210} />
    </Row>
    <node name="rightButton" width={300} height={92}>
      <Align right={12} bottom={150} />
      <node name="first" />
      <node name="second" />
      <node name="third" />
      <Row name="layout" anchorX={1} x={150} height={92} />
    </node>
    <node name="slidingBtnNode" />
    <node name="NewFuncIntro" width={92} height={92}>
      <Align left={12} top={290} />
      <Picture name="sprite" image="ui/red_dot" active={false} x={34} y={34} />
    </node>
    <node name="TaskBtn" width={230} height={60}>
      <Align left={12} top={130} />
      <node name="Btn" width={230} height={60} />
    </node>
    <node name="allButton" width={960} height={124}>
      <Align left={0} right={0} bottom={0} />
      <node name="shelf" width={960} height={86} y={-19}>
        <Sprite image="home/menu/shelf" />
        <Align left={0} right={0} />
      </node>
      <node name="msgLayer" width={360} height={36} />
      <Row name="layout" anchorX={0} height={92} y={-16}>
        <Align left={10} />
      </Row>
      <Row name="layout1" anchorX={1} height={124}>
        <Align right={6} />
      </Row>
      <Row name="layout2" anchorX={1} height={92} y={-16}>
        <Align right={134} />
      </Row>
    </node>
    <BuildingRing />
    <node name="MiddleChatInfo" />
  </node>
);

/** Holds the buttons of one place, side by side. */
function Row({ children, ...place }: NodeAttributes & { children?: Children }) {
  return (
    <node {...place}>
      <Arrange as="row" gapX={4} fits />
      {children}
    </node>
  );
}
