/*
 * Lays out the strip that shows the newest chat message: three room toggles at the left, the line
 * itself, and a button for private talks at the right end. A change of the toggles calls initData,
 * which looks up the newest message of the chosen room and shows it in the line. A tap on the line
 * opens the chat at that message. The chat is not a child of the strip but is found by the path
 * "/MiddleChatInfo", so it has to stand there.
 */
import {
  Align,
  at,
  Button,
  call,
  Mask,
  type NodeAttributes,
  RichText,
  Sprite,
  Toggle,
  ToggleGroup,
} from '#engine';
import { EvenLetters } from '../../ui/controls/EvenLetters';
import { Picture, PictureButton, Text } from '../../ui/look';
import { MiddleChatInfo } from './MiddleChatInfo';
import { msgLayer as MsgLayer } from './msgLayer';

const HEIGHT = 34;
const TAB = 56;
const LINE = 316;
/**
 * Three tabs of 56, the line of 316 and 50 for the button at the right end: 534 in all.
 */
const WIDTH = 3 * TAB + LINE + 50;

/** What was said last, on the main menu. */
export function LastMessage(place: NodeAttributes) {
  return (
    <node name="msgLayer" width={WIDTH} height={HEIGHT} {...place}>
      <MsgLayer
        text={at('line/text', RichText)}
        selectLayer1={at('rooms', ToggleGroup)}
        splist={['ui/loudspeaker', 'ui/letter']}
        sp={at('line/sp', Sprite)}
        chat={at('/MiddleChatInfo', MiddleChatInfo)}
      />
      <Sprite image="ui/pill" />
      <Align left={100} />
      <Rooms />
      <node name="line" x={(3 * TAB - 44) / 2} width={LINE} height={HEIGHT}>
        <Mask />
        <Button click={[call(MsgLayer, 'onClickOpenCharLayer')]} zoom={1} />
        <Picture name="sp" active={false} x={14 - LINE / 2} width={22} height={22} />
        <Text name="text" rich look="light" size={17} anchorX={0} x={30 - LINE / 2} />
      </node>
      <PictureButton
        name="siliao"
        image="ui/talk"
        x={WIDTH / 2 - 24}
        width={26}
        height={26}
        click={call(MsgLayer, 'openSiliao')}
      />
    </node>
  );
}

/**
 * The tabs are centred at -56, 0 and 56 around this node, whose x of -177 lets the first one begin
 * 6 inside the left end of the strip.
 */
function Rooms() {
  // The order matters: msgLayer takes the index of the chosen toggle plus 1 as the number of the
  // history, so a room moved here would show the messages of another.
  const rooms = { world: 'ChatRoom.ts3', legion: 'ChatRoom.ts4', private: 'ChatRoom.ts8' } as const;
  return (
    <node name="rooms" x={-WIDTH / 2 + 6 + 1.5 * TAB}>
      <ToggleGroup change={[call(MsgLayer, 'initData')]} />
      <EvenLetters />
      {Object.entries(rooms).map(([name, textKey], index) => (
        <node name={name} x={(index - 1) * TAB} width={TAB} height={HEIGHT}>
          <Toggle mark={at('mark')} on={index === 0} />
          <Picture name="mark" image="ui/progress_bar_orange" width={TAB - 2} height={HEIGHT - 10} />
          <Text look="button" size={14} width={TAB - 8} height={20} textKey={textKey} />
        </node>
      ))}
    </node>
  );
}
