import { at, Clips, call, Label, RichText, ScrollView, type TextKey } from '#engine';
import { popupClips } from '../../ui/boxes/popup-clips';
import { Box, Panel, Popup, Scroll, Text } from '../../ui/look';
import { chatRecordBox as ChatRecordBox } from './chatRecordBox';
import { jtNoticeCell as NoticeCell } from './jtNoticeCell';

const WIDTH = 600;

/** What has happened, for a scene that has something to tell. */
export function RecordBox({ title }: { title: TextKey }) {
  return (
    <Popup name="chatRecordBox">
      <ChatRecordBox
        bg={at('bg', Clips)}
        boxNode={at('bg')}
        scrollView={at('bg/scrollView', ScrollView)}
        workItem={at('line')}
        titleLabel={at('bg/title/text', Label)}
        nothing={at('bg/nothing')}
      />
      <Panel name="bg" width={700} height={500} title={title} close={call(ChatRecordBox, 'close_box')}>
        <Clips clips={popupClips} />
        <Scroll y={-8} width={WIDTH} height={390} />
        <Text name="nothing" look="note" size={22} width={400} height={40} textKey="RobParkingScene.ts1" />
      </Panel>
      <Box name="line" kind="board" active={false} width={WIDTH} height={60}>
        <NoticeCell richText={at('text', RichText)} />
        <Text name="text" rich look="light" size={18} width={WIDTH - 40} height={48} align="left" />
      </Box>
    </Popup>
  );
}
