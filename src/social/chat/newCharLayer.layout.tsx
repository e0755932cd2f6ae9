/*
 * Builds the window with the public rooms and the two clips that slide it in and out at the left
 * side. It starts inactive and is shown by initData of NewCharLayer, which also picks the page. A
 * choice of page calls update_content, which fills the talk below with the messages of that room.
 * The button beside the pages is not a page itself but leads to the private talks.
 */
import { Align, at, Clips, call, clip, ToggleGroup } from '#engine';
import { ChoiceRow } from '../../ui/controls/ChoiceRow';
import { Panel, TextButton } from '../../ui/look';
import { charScrollLayer as CharScrollLayer } from './charScrollLayer';
import { Talk } from './charScrollLayer.layout';
import { newCharLayer as NewCharLayer } from './newCharLayer';

const WIDTH = 600;
const HEIGHT = 620;
/**
 * Both are places of the panel's centre, measured from the left edge. At IN, 306, its left side
 * stands 6 inside that edge; at OUT, -340, its right side is 40 beyond it.
 */
const IN = WIDTH / 2 + 6;
const OUT = -WIDTH / 2 - 40;

/**
 * The window slows down as it arrives and gathers speed as it leaves. Both clips use the same two
 * places, so it leaves from where it came to rest.
 */
const clips = [
  clip('showUpBoxAnimation', { 0: { x: OUT }, 0.3: { x: IN, ease: 'quadOut' } }),
  clip('showDownBoxAnimation', { 0: { x: IN }, 0.25: { x: OUT, ease: 'quadIn' } }),
];

/** The window with the public rooms, which comes in from the left. */
export function ChatWindow() {
  // The captions follow the numbers of the histories. The legion has to stay last, since initData
  // hides the third page from a player without one. One call serves each page, because
  // update_content reads the chosen page itself.
  return (
    <node name="newCharLayer" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <NewCharLayer
        bg={at('side/bg', Clips)}
        boxNode={at('side/bg')}
        pageLayer={at('side/bg/pages', ToggleGroup)}
        charScrollLayer={at('side/bg/charScrollLayer', CharScrollLayer)}
      />
      <node name="side">
        <Align left={0} />
        <Panel
          name="bg"
          x={IN}
          y={-24}
          width={WIDTH}
          height={HEIGHT}
          title="ChatRoom.ts9"
          close={call(NewCharLayer, 'onClose')}
        >
          <Clips clips={clips} />
          <ChoiceRow
            name="pages"
            anchorX={0}
            x={-260}
            y={230}
            size={[112, 50]}
            captions={['ChatRoom.ts2', 'ChatRoom.ts3', 'ChatRoom.ts4']}
            choose={() => call(NewCharLayer, 'update_content')}
          />
          <TextButton
            name="siliao"
            tone="blue"
            x={204}
            y={230}
            width={112}
            height={50}
            size={20}
            textKey="ChatRoom.ts8"
            click={call(NewCharLayer, 'onClickSiliao')}
          />
          <Talk y={-34} width={520} height={466} />
        </Panel>
      </node>
    </node>
  );
}
