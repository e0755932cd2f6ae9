/*
 * Lays out the help window: a title above a framed scroll view. The column in the scroll view is
 * empty here; `initData` fills it with copies of `helpItem`, 22 apart. The clips sit on `bg`, the
 * node from which the component takes them.
 */
import { Arrange, at, Clips, call, Label, prefab, ScrollView } from '#engine';
import { popupClips } from '../boxes/popup-clips';
import { Box, Panel, Popup, Scroll, Title } from '../look';
import { helpInfomationBox as HelpInfomationBox } from './helpInfomationBox';

export default (
  <Popup name="helpInfomationBox">
    <HelpInfomationBox
      bg={at('bg', Clips)}
      scrollView={at('bg/board/scrollView', ScrollView)}
      helpItem={prefab('prefabs/helpItem')}
      titleLabel={at('bg/title/text', Label)}
    />
    <Panel name="bg" width={720} height={500} close={call(HelpInfomationBox, 'close_box')}>
      <Clips clips={popupClips} />
      <Title y={236} />
      <Box name="board" width={620} height={390} y={-6}>
        <Scroll width={600} height={374}>
          <Arrange as="column" gapY={22} padding={14} fits />
        </Scroll>
      </Box>
    </Panel>
  </Popup>
);
