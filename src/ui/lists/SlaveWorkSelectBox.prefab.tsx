/*
 * Lays out the box and wires it up: the list fills copies of the `workItem` node, and the button
 * in each calls its own row, which holds the box.
 */
import { at, Clips, call, Label, ScrollView } from '#engine';
import { popupClips } from '../boxes/popup-clips';
import { Box, Panel, Popup, Scroll, Text, TextButton } from '../look';
import { SlaveWorkSelectBox } from './SlaveWorkSelectBox';
import { workItem as WorkItem } from './workItem';

/**
 * The row's height sets the step of the list: 78 + 10 spacing = 88, so ten entries need 10 * 88 +
 * 10 = 890, more than the 424 of the scroll area.
 */
export default (
  <Popup name="SlaveWorkSelectBox">
    <SlaveWorkSelectBox
      bg={at('bg', Clips)}
      scrollView={at('bg/scrollView', ScrollView)}
      workItem={at('workItem')}
    />
    <Panel
      name="bg"
      width={560}
      height={520}
      title="AutoTrans.D4012005"
      close={call(SlaveWorkSelectBox, 'close_box')}
    >
      <Clips clips={popupClips} />
      <Scroll width={470} height={424} y={-4} />
    </Panel>
    <Box name="workItem" kind="row" active={false} width={460} height={78}>
      <WorkItem titleLabel={at('title', Label)} box={at('/', SlaveWorkSelectBox)} />
      <Text name="title" size={24} x={-70} width={270} height={40} align="left" />
      <TextButton
        name="ok"
        x={150}
        width={130}
        height={56}
        textKey="prefab.qding"
        click={call(WorkItem, 'click_ok_btn')}
      />
    </Box>
  </Popup>
);
