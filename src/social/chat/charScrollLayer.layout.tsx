import { Arrange, at, Button, call, EditBox, type NodeAttributes, prefab, ScrollView } from '#engine';
import { Box, Input, Scroll, Text, TextButton } from '../../ui/look';
import { charScrollLayer as CharScrollLayer } from './charScrollLayer';

const INPUT = 52;
const GAP = 8;

/** Messages, and a line to write below them. */
export function Talk({ width, height, ...place }: NodeAttributes & { width: number; height: number }) {
  const listHeight = height - INPUT - GAP;
  const inputY = (INPUT - height) / 2;
  return (
    <node name="charScrollLayer" width={width} height={height} {...place}>
      <CharScrollLayer
        scrollView={at('list/scrollView', ScrollView)}
        charItem={prefab('prefabs/NewCharItem')}
        liaotian={at('liaotian')}
        edit={at('liaotian/edit', EditBox)}
        btn={at('liaotian/send', Button)}
        nothing={at('list/nothing')}
      />
      <Box name="list" kind="board" y={(height - listHeight) / 2} width={width} height={listHeight}>
        <Scroll width={width - 12} height={listHeight - 12}>
          <Arrange as="column" padding={4} fits />
        </Scroll>
        <Text
          name="nothing"
          look="light"
          active={false}
          size={20}
          width={width - 40}
          textKey={['还没有消息，打个招呼吧', '還沒有訊息，打個招呼吧', 'No messages yet. Say hello!']}
        />
      </Box>
      <node name="liaotian" y={inputY}>
        <Input
          name="edit"
          x={-62}
          width={width - 124}
          placeholderKey="ChatRoom.ts7"
          change={call(CharScrollLayer, 'changedText')}
          enter={call(CharScrollLayer, 'onEnter')}
        />
        <TextButton
          name="send"
          x={width / 2 - 57}
          y={-1}
          width={114}
          height={56}
          size={22}
          textKey="ChatRoom.ts5"
          click={call(CharScrollLayer, 'onClickSend')}
        />
      </node>
    </node>
  );
}
