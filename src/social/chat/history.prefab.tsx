/*
 * Builds the popup for older notices: a titled panel with a scrolling column, and beside it one
 * inactive text that serves as the pattern for the rows. The component copies that text once for
 * each notice and adds the copies to the column.
 */
import { Arrange, at, Clips, call, ScrollView } from '#engine';
import { popupClips } from '../../ui/boxes/popup-clips';
import { Box, Panel, Popup, Scroll, Text } from '../../ui/look';
import { history as History } from './history';

/**
 * The pattern stands outside the scroll view, because open_history destroys all children of the
 * list each time before it copies the pattern again.
 */
export default (
  <Popup name="history">
    <History
      bg={at('bg', Clips)}
      boxNode={at('bg')}
      informationNotic={at('notice')}
      information={at('bg/board/scrollView', ScrollView)}
    />
    <Panel
      name="bg"
      width={620}
      height={460}
      title={['公告记录', '公告記錄', 'Notices']}
      close={call(History, 'onClose')}
    >
      <Clips clips={popupClips} />
      <Box name="board" kind="board" y={-6} width={520} height={350}>
        <Scroll width={500} height={334}>
          <Arrange as="column" gapY={10} padding={8} fits />
        </Scroll>
      </Box>
    </Panel>
    <Text name="notice" active={false} rich look="light" size={20} width={480} align="left" />
  </Popup>
);
