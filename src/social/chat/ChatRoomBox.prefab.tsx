import { at, Button, Clips, call, EditBox, Label, RichText, ScrollView } from '#engine';
import { popupClips } from '../../ui/boxes/popup-clips';
import { ChoiceRow } from '../../ui/controls/ChoiceRow';
import { ChatInfoItem } from '../../ui/lists/ChatInfoItem';
import { Box, Input, Panel, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { ChatRoomBox } from './ChatRoomBox';

const WIDTH = 640;

export default (
  <Popup name="ChatRoomBox">
    <ChatRoomBox
      bg={at('bg', Clips)}
      boxNode={at('bg')}
      scrollView={at('bg/board/scrollView', ScrollView)}
      workItem={at('line')}
      btn={at('bg/send', Button)}
      edit={at('bg/edit', EditBox)}
      chatTypeLabel={at('bg/room', Label)}
    />
    <Panel
      name="bg"
      width={WIDTH + 100}
      height={560}
      title="ChatRoom.ts9"
      close={call(ChatRoomBox, 'close_box')}
    >
      <Clips clips={popupClips} />
      <ChoiceRow
        name="tabs"
        y={190}
        size={[140, 50]}
        captions={['ChatRoom.ts1', 'ChatRoom.ts2', 'ChatRoom.ts3', 'ChatRoom.ts4']}
        choose={(tab) => call(ChatRoomBox, 'onClickTable', tab)}
      />
      <Box name="board" kind="board" y={-4} width={WIDTH} height={326}>
        <Scroll width={WIDTH - 16} height={314} />
      </Box>
      <Text
        name="room"
        look="heading"
        size={22}
        x={-276}
        y={-207}
        width={80}
        height={40}
        textKey="ChatRoom.ts3"
      />
      <Input name="edit" x={-24} y={-207} width={410} limit={80} placeholderKey="ChatRoom.ts7" />
      <TextButton
        name="send"
        x={254}
        y={-207}
        width={130}
        height={56}
        textKey="ChatRoom.ts5"
        click={call(ChatRoomBox, 'onClickSend')}
      />
    </Panel>
    <node name="line" active={false} width={WIDTH - 16} height={52}>
      <ChatInfoItem richText={at('text', RichText)} />
      <Text name="text" rich look="light" size={18} width={WIDTH - 40} height={50} align="left" />
    </node>
  </Popup>
);
