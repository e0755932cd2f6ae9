import { Arrange, at, Button, call, Label, RichText, Sprite } from '#engine';
import { EvenLetters } from '../ui/controls/EvenLetters';
import { Box, Panel, Popup, Scroll, Text } from '../ui/look';
import { OfflineNotice } from './OfflineNotice';
import { OfflineNoticeItem } from './OfflineNoticeItem';

const title = (
  <node name="item" active={false} width={210} height={58}>
    <OfflineNoticeItem
      spList={[at('selected'), at('plain')]}
      label={at('selected/text', Label)}
      label2={at('plain/text', Label)}
    />
    <Button click={[call(OfflineNoticeItem, 'onClick')]} zoom={1.04} />
    <node name="selected" width={210} height={58}>
      <Sprite image="ui/tab_on" />
      <Text name="text" look="button" size={20} width={180} height={40} y={3} />
    </node>
    <node name="plain" width={210} height={58}>
      <Sprite image="ui/tab_off" />
      <Text name="text" look="button" size={20} width={180} height={40} y={3} />
    </node>
  </node>
);

export const noticeBoard = (
  <Popup name="NoticeLayer">
    <OfflineNotice
      content={at('panel/board/scrollView/view/content/text', RichText)}
      itemNode={at('panel/item')}
      titleContent={at('panel/titles/scrollView/view/content')}
    />
    <Panel
      name="panel"
      width={820}
      height={520}
      title="LogRegister.yxgg"
      close={call(OfflineNotice, 'onClickClose')}
    >
      {title}
      <node name="titles" x={-255} y={-10}>
        <Scroll width={220} height={390}>
          <Arrange as="column" gapY={10} padding={4} fits />
          <EvenLetters />
        </Scroll>
      </node>
      <Box name="board" kind="board" x={115} y={-10} width={490} height={390}>
        <Scroll width={450} height={360}>
          <Arrange as="column" padding={6} fits />
          <Text name="text" look="light" rich align="left" width={438} lineHeight={32} />
        </Scroll>
      </Box>
    </Panel>
  </Popup>
);
