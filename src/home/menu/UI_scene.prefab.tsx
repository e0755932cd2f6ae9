import {
  Align,
  Arrange,
  at,
  Button,
  type Children,
  call,
  type NodeAttributes,
  prefab,
  Sprite,
} from '#engine';
import { NextFeature } from '../../newGuide/OpenFuncBtn.layout';
import { MenuChat } from '../../social/chat/MiddleChatInfo.layout';
import { LastMessage } from '../../social/chat/msgLayer.layout';
import { StoryButton } from '../../tasks/story/TaskBtn.layout';
import { Picture, RedDot } from '../../ui/look';
import { BuildingRing } from '../town/middlebutton.layout';
import { slidingBtnNode as SlidingButtons } from './slidingBtnNode';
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
    <Row name="leftBtnLayout" anchorX={0} height={124} scale={0.62}>
      <Align left={12} bottom={84} />
    </Row>
    <Column name="rightLayout" anchorY={1} width={76} y={120}>
      <Align right={18} />
    </Column>
    <node name="rightButton" width={76} anchorY={0}>
      <Align right={18} bottom={122} />
      <node name="first" />
      <node name="second" />
      <node name="third" />
      <Column name="layout" anchorY={0} width={76} />
    </node>
    <Drawer />
    <NextFeature name="NewFuncIntro">
      <Align left={12} bottom={166} />
      <RedDot name="sprite" x={24} y={30} scale={0.85} />
    </NextFeature>
    <StoryButton>
      <Align left={12} top={130} />
    </StoryButton>
    <node name="allButton" width={960} height={124}>
      <Align left={0} right={0} bottom={0} />
      <node name="shelf" width={960} height={74} y={-25}>
        <Sprite image="home/menu/shelf" />
        <Align left={0} right={0} />
      </node>
      <LastMessage y={32} />
      <Row name="layout" anchorX={0} height={80} y={-22}>
        <Align left={10} />
      </Row>
      <Row name="layout1" anchorX={1} height={124} y={-9} scale={0.86}>
        <Align right={6} />
      </Row>
      <Row name="layout2" anchorX={1} height={124} y={-14} scale={0.72}>
        <Align right={130} />
      </Row>
    </node>
    <BuildingRing />
    <MenuChat />
  </node>
);

/** Its handle stands at the end of the part that is always seen, and the board begins behind it. */
function Drawer() {
  return (
    <node name="slidingBtnNode" anchorX={1} width={220} height={108}>
      <Arrange as="row" fits />
      <SlidingButtons
        btn={prefab('prefabs/newMxBtnItem')}
        nodeList={at('nodeList')}
        sp={at('handle/sp')}
        arrow={at('handle/arrow')}
      />
      <node name="handle" width={100} height={108}>
        <node name="button" x={24} width={52} height={100}>
          <Button click={[call(SlidingButtons, 'runMove')]} />
        </node>
        <Picture image="home/menu/handle" x={30} />
        <Picture name="arrow" image="home/menu/arrow" x={32} />
        <RedDot name="sp" x={12} y={36} />
      </node>
      <node name="nodeList" height={108}>
        <Sprite image="home/menu/drawer" />
        <Arrange as="row" padding={14} fits />
      </node>
    </node>
  );
}

type Buttons = NodeAttributes & { children?: Children };

/** Holds the buttons of one place, side by side. */
function Row({ children, ...place }: Buttons) {
  return (
    <node {...place}>
      <Arrange as="row" gapX={4} fits />
      {children}
    </node>
  );
}

/** Holds them one below the other. */
function Column({ children, ...place }: Buttons) {
  return (
    <node {...place}>
      <Arrange as="column" gapY={2} fits />
      {children}
    </node>
  );
}
