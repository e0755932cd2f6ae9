import { at, Label, RichText } from '#engine';
import { UserItem } from '../../ui/cells/UserItem';
import { HeadLayout } from '../../ui/cells/UserItem.prefab';
import { Box, colors, Text } from '../../ui/look';
import { ChatBubble } from './ChatBubble';
import { NewCharItem } from './NewCharItem';

const WIDTH = 508;
const HEAD = 54;

export default (
  <node name="NewCharItem" anchorY={1} width={WIDTH} height={88}>
    <NewCharItem
      selfCharNode={at('self', ChatBubble)}
      charNode={at('other', ChatBubble)}
      sysItem={at('system', RichText)}
    />
    <Bubble name="other" side={-1} />
    <Bubble name="self" side={1} />
    <Text name="system" rich look="light" size={18} anchorY={1} y={-5} width={WIDTH - 20} align="left" />
  </node>
);

/** It stands on the left, -1, or on the right, 1. */
function Bubble({ name, side }: { name: string; side: -1 | 1 }) {
  const edge = (side * WIDTH) / 2;
  const beside = edge - side * (HEAD + 14);
  const anchorX = side === 1 ? 1 : 0;
  return (
    <node name={name}>
      <ChatBubble
        head={at('head', UserItem)}
        nickName={at('nickName', Label)}
        vipLv={at('vipLv', Label)}
        lvLabel={at('lvLabel', Label)}
        chatText={at('chatText')}
        msg={at('chatText/msg', Label)}
      />
      <HeadLayout name="head" size={HEAD} x={edge - side * (HEAD / 2 + 4)} y={-HEAD / 2 - 4} />
      <Text name="lvLabel" look="picture" size={14} x={edge - side * (HEAD / 2 + 4)} y={-HEAD - 10} />
      <Text
        name="vipLv"
        size={14}
        color={colors.gold}
        anchorX={anchorX}
        x={beside}
        y={-14}
        width={46}
        height={20}
      />
      <Text
        name="nickName"
        size={15}
        color="#e6cfa8"
        anchorX={anchorX}
        x={beside - side * 50}
        y={-14}
        width={WIDTH - HEAD - 80}
        height={20}
        align={side === 1 ? 'right' : 'left'}
      />
      <Box
        name="chatText"
        kind={side === 1 ? 'row_selected' : 'row'}
        anchorX={anchorX}
        anchorY={1}
        x={beside}
        y={-27}
        width={60}
        height={46}
      >
        <Text
          name="msg"
          size={20}
          anchorX={anchorX}
          anchorY={1}
          x={-side * 18}
          y={-9}
          maxWidth={370}
          align="left"
        />
      </Box>
    </node>
  );
}
