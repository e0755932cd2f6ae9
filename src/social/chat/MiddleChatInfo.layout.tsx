import { Align, at, Button, type Children, call, Mask, type NodeAttributes, RichText, Sprite } from '#engine';
import { Text } from '../../ui/look';
import { BladeMiddleChatInfo } from './BladeMiddleChatInfo';
import { MiddleChatInfo } from './MiddleChatInfo';
import { ChatWindow } from './newCharLayer.layout';
import { PrivateChat } from './newPrivateChat.layout';
import { SiLiaoMiddleChatInfo } from './SiLiaoMiddleChatInfo';

// A screen with a chat places one of these as its last part: what it opens covers the screen.

/** The chat of the main menu. */
export function MenuChat() {
  return (
    <Chat>
      <MiddleChatInfo
        bg={at('marquee')}
        richText={at('marquee/text', RichText)}
        chatRoomNode={at('newCharLayer')}
        privateCharNode={at('newPrivateChat')}
        minCharLayer={at('/allButton/msgLayer')}
      />
      <Marquee />
      <ChatWindow />
      <PrivateChat />
    </Chat>
  );
}

/**
 * The chat of the blade arena. A tap on its line, which stands at `place`, opens the window. The scene has a
 * `PrivateChat` over its bars.
 */
export function ArenaChat(place: NodeAttributes) {
  return (
    <Chat>
      <BladeMiddleChatInfo
        richText={at('line/text', RichText)}
        chatRoomNode={at('newCharLayer')}
        privateCharNode={at('/Canvas/newPrivateChat')}
      />
      <node name="line" width={390} height={32} {...place}>
        <Sprite image="ui/pill" />
        <Mask />
        <Button click={[call(BladeMiddleChatInfo, 'onClickLine')]} zoom={1} />
        <Text name="text" rich look="light" size={18} anchorX={0} x={-183} />
      </node>
      <ChatWindow />
    </Chat>
  );
}

/** Private talks alone. The scene opens them with the answer to 2250. */
export function PrivateTalks() {
  return (
    <Chat>
      <SiLiaoMiddleChatInfo privateCharNode={at('newPrivateChat')} />
      <PrivateChat />
    </Chat>
  );
}

function Chat({ children }: { children: Children }) {
  return (
    <node name="MiddleChatInfo" width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      {children}
    </node>
  );
}

/** Shows what the system has to say, as it runs by. */
function Marquee() {
  return (
    <node name="marquee" active={false} width={390} height={32}>
      <Sprite image="ui/pill" />
      <Align top={62} />
      <Mask />
      <Text name="text" rich look="light" size={18} anchorX={0} />
    </node>
  );
}
