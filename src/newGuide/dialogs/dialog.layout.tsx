/*
 * Lays out the screen that both dialogs share and names its parts for them. `Talk` builds the
 * nodes, and `talkParts` holds the paths by which the fields of `guideDialog` find them, so a node
 * renamed or moved in one has to follow in the other. The figures and texts start out empty, and
 * `guideDialog` fills them line by line.
 */
import {
  Align,
  at,
  type Children,
  Label,
  Mask,
  type NodeAttributes,
  ScrollView,
  Spine,
  Sprite,
} from '#engine';
import { aniTyper as AniTyper } from '../../ui/effects/aniTyper';
import { Box, colors, Picture, Text } from '../../ui/look';

/** The fields of a dialog that point at the parts of its `Talk`. */
export const talkParts = {
  chatLayer: at('chatLayer'),
  npcSpSk: at('chatLayer/npc', Spine),
  playerSpSk: at('chatLayer/player', Spine),
  blackSp: at('chatLayer/veil'),
  dialogBg: at('background', Sprite),
  talkBox: at('talkBox'),
  playerNameLabel: at('talkBox/player/name', Label),
  npcNameLabel: at('talkBox/npc/name', Label),
  wordSv: at('talkBox/words', ScrollView),
  talkLabel: at('talkBox/words/view/text', Label),
  triangleSp: at('talkBox/more'),
};

/** Two figures who talk, the player on the left, above the board on which their words appear. */
export function Talk({ children, ...place }: NodeAttributes & { children: Children }) {
  // Starts inactive until `open` shows it. The order inside `chatLayer` holds only at first, since
  // `switchMask` rearranges listener, veil and speaker with each line.
  return (
    <node active={false} width={960} height={640} {...place}>
      <Align left={0} right={0} top={0} bottom={0} />
      <node name="background" active={false} width={960} height={640}>
        <Sprite />
        <Align left={0} right={0} top={0} bottom={0} />
      </node>
      <node name="chatLayer" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Figure name="npc" x={270} />
        <node name="veil" width={960} height={640}>
          <Sprite image="ui/veil" />
          <Align left={0} right={0} top={0} bottom={0} />
        </node>
        <Figure name="player" x={-270} scale={0.62} />
      </node>
      <node name="talkBox" width={900} height={176}>
        <Sprite image="ui/panel" />
        <Align bottom={8} />
        <NameBox name="player" x={-300} />
        <NameBox name="npc" x={300} />
        <node name="words" y={-4} width={790} height={92}>
          <ScrollView content={at('view/text')} draggable={false} />
          <node name="view" width={790} height={92}>
            <Mask />
            <Text name="text" size={24} y={46} anchorY={1} width={790} align="left" verticalAlign="top">
              <AniTyper typeSpeed={0.03} />
            </Text>
          </node>
        </node>
        <Picture name="more" image="guide/more" x={396} y={-44} />
      </node>
      {children}
    </node>
  );
}

/**
 * Has no skeleton of its own: `guideDialog` loads one when the figure is needed, and for the npc
 * sets the scale as well.
 */
function Figure(place: NodeAttributes) {
  return (
    <node y={-170} {...place}>
      <Spine />
    </node>
  );
}

/**
 * The label must stay a direct child of the box, because `switchMask` shows and hides the box as
 * the parent of the label.
 */
function NameBox({ name, x }: { name: string; x: number }) {
  return (
    <Box name={name} kind="board" x={x} y={84} width={210} height={46}>
      <Text name="name" look="light" color={colors.gold} bold size={22} width={190} height={34} />
    </Box>
  );
}
