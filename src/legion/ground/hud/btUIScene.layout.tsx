/*
 * Lays out what lies over the war map: a row of buttons at the lower edge, part of which folds,
 * more at the right, and the teams at the left. The templates stay hidden under an inactive node;
 * BtUIScene copies them into the layouts, the buttons on load and the teams when their states
 * arrive. Each layout arranges its own content, while BtUIScene places the two bottom rows and the
 * switch next to each other by their widths.
 */
import {
  Align,
  Arrange,
  at,
  Button,
  type Children,
  Clips,
  call,
  clip,
  Label,
  Mask,
  type NodeAttributes,
  Sprite,
} from '#engine';
import { Layer } from '../../../core/scene';
import { Box, Picture, PictureButton, RedDot, Text } from '../../../ui/look';
import { mineKinds } from '../mine-kinds';
import { MapThings } from '../things/MapThings';
import { btButtonNode as ButtonNode } from './btButtonNode';
import { btButtonNode2 as ButtonNode2 } from './btButtonNode2';
import { btUIScene as BtUIScene } from './btUIScene';
import { dwStateNode as TeamNode } from './dwStateNode';

/** So much of the shelf at its right end belongs to the main menu. */
const MENU = 222;

/** The button that leads back to the city, which never folds. */
const CITY = 110;

/**
 * In 2 seconds the picture doubles its size and drifts by 10 and 16. It is transparent at both
 * ends, so the jump back to the start of the loop does not show.
 */
const snore = clip(
  'snore',
  {
    0: { x: 0, y: 0, scale: 0.5, opacity: 0 },
    0.5: { opacity: 255 },
    1.5: { opacity: 255 },
    2: { x: 10, y: 16, scale: 1, opacity: 0 },
  },
  { loop: true },
);

/**
 * The row at the bottom starts 222 from the right edge, and layout1 grows to the left from there
 * because its anchor is at its right end.
 */
export function GroundButtons({ children }: { children?: Children }) {
  return (
    <Layer name="btUI_scene">
      <BtUIScene
        bottomBtnNode={at('templates/button')}
        bottomBtnNode2={at('templates/side')}
        dwStateNode={at('templates/team')}
        bottomLayout1={at('bottom/layout1')}
        bottomLayout2={at('bottom/folding/layout2')}
        bottomSwitch={at('bottom/folding/switch')}
        bottomBtn={at('bottom/folding/switch/button', Button)}
        rightLayout={at('rightLayout')}
        leftLayout={at('leftLayout')}
        things={at('/Canvas/map/putlayer', MapThings)}
      />
      <node name="templates" active={false}>
        <BottomButton name="button" />
        <SideButton name="side" />
        <Team name="team" />
      </node>
      <node name="leftLayout" width={134} anchorY={1}>
        <Align left={10} top={204} />
        <Arrange as="column" gapY={2} fits />
      </node>
      <node name="rightLayout" width={80} anchorY={1} y={120}>
        <Align right={16} />
        <Arrange as="column" gapY={4} fits />
      </node>
      <node name="bottom">
        <Align right={MENU} bottom={0} />
        <Folding />
        <node name="layout1" anchorX={1} y={68}>
          <Arrange as="row" fits />
        </node>
      </node>
      {children}
    </Layer>
  );
}

/** What folds disappears at the edge of the button beside it. */
function Folding() {
  // The anchor is 1 + 110 / 400 = 1.275, which puts the right edge 110 to the left of the origin,
  // just where the city button begins; the mask cuts off what slides past it. The origin itself
  // stays that of layout1, so btUIScene can work out x for both rows in the same terms. Four
  // buttons of 78 and the switch of 44 take 356 of the 400.
  const width = 400;
  return (
    <node name="folding" width={width} height={110} anchorX={1 + CITY / width} anchorY={0}>
      <Mask />
      <node name="layout2" anchorX={1} y={52}>
        <Arrange as="row" fits />
      </node>
      <node name="switch" anchorX={1} y={40} width={44} height={74}>
        <PictureButton
          name="button"
          x={-22}
          width={32}
          height={50}
          image="ui/arrow_right"
          click={call(at('/Canvas/btUI_scene', BtUIScene), 'onClickSwitch')}
        />
      </node>
    </node>
  );
}

/**
 * The icon is sized by its margins, so that it follows the button: 56 by 56 in the usual 78 by 80,
 * and 88 by 86 in the city button, which setNodeSize makes 110 by 110.
 */
function BottomButton(place: NodeAttributes) {
  return (
    <node width={78} height={80} {...place}>
      <ButtonNode icon={at('icon', Sprite)} nameLabel={at('name', Label)} newsprite={at('news')} />
      <Button click={[call(ButtonNode, 'onClick')]} />
      <node name="icon">
        <Sprite />
        <Align left={11} right={11} top={1} bottom={23} />
      </node>
      <Text name="name" look="picture" size={16} width={78} height={22}>
        <Align left={0} right={0} bottom={4} />
      </Text>
      <RedDot name="news" x={25} y={32} scale={0.85} />
    </node>
  );
}

/**
 * The table in btButtonNode2 counts these frames from 1, so a further button there needs its
 * picture added here at the matching place.
 */
function SideButton(place: NodeAttributes) {
  return (
    <node width={80} height={84} {...place}>
      <ButtonNode2
        icon={at('icon', Sprite)}
        nameLabel={at('name', Label)}
        newsprite={at('news')}
        frames={['homeBtn/ui_icon_bt_buff']}
      />
      <Button click={[call(ButtonNode2, 'onClick')]} />
      <Picture image="home/menu/plate" width={76} height={76} y={4} />
      <Picture name="icon" y={8} width={52} height={52} />
      <Text name="name" look="picture" size={17} y={-30} width={80} height={24} />
      <RedDot name="news" x={28} y={32} scale={0.85} />
    </node>
  );
}

/**
 * The pictures of the mines come first, in the order of mineKinds, and that of a team last, so a
 * new kind of mine moves the last one along. The snore has a parent of its own because its clip
 * sets x and y from 0, which then count from the place of that parent.
 */
function Team(place: NodeAttributes) {
  return (
    <Box kind="board" width={134} height={42} {...place}>
      <TeamNode
        bone={at('bone')}
        label={at('time', Label)}
        icon={at('icon', Sprite)}
        frames={[...mineKinds.map(({ image }) => image), 'homeBtn/ui_icon_bt_duiwu']}
      />
      <Button click={[call(TeamNode, 'onClick')]} />
      <Picture name="icon" x={-44} width={34} height={34} />
      <Text name="time" look="light" size={17} x={20} width={86} height={26} />
      <node name="bone" x={-36} y={4}>
        <node name="snore" width={26} height={26}>
          <Sprite image="tileMap/ui_icon_zzz" />
          <Clips clips={[snore]} playOnShow />
        </node>
      </node>
    </Box>
  );
}
