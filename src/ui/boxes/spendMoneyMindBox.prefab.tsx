/*
 * Lays out the question before a payment, with a tick that silences it for the day. `ask` writes
 * the question and clears the tick; `onClickOk` runs the callback and then stores the day if the
 * tick is set, while closing stores nothing.
 */
import { at, Clips, call, RichText, Toggle } from '#engine';
import { Box, CheckBox, Panel, Popup, Text, TextButton } from '../look';
import { LayerCommon } from './LayerCommon';
import { popupClips } from './popup-clips';
import { spendMoneyMindBox as SpendMoneyMindBox } from './spendMoneyMindBox';

/**
 * `contentNode` is the `Clips` on the panel, and `popupClips` has to stay there because `ask`
 * plays `showBoxAnimation` by name.
 */
export default (
  <Popup name="spendMoneyMindBox">
    <LayerCommon />
    <SpendMoneyMindBox
      desRichText={at('content/board/question', RichText)}
      contentNode={at('content', Clips)}
      noMindToggle={at('content/noMind', Toggle)}
    />
    <Panel
      name="content"
      width={560}
      height={360}
      title="prefab.wxts"
      close={call(SpendMoneyMindBox, 'onClickClose')}
    >
      <Clips clips={popupClips} />
      <Box name="board" kind="board" width={460} height={110} y={62}>
        <Text name="question" look="light" size={26} rich width={420} height={90} />
      </Box>
      <CheckBox name="noMind" x={-110} y={-28} />
      <Text
        name="noMindText"
        size={20}
        x={35}
        y={-28}
        width={230}
        height={36}
        align="left"
        textKey={['今日不再提醒', '今日不再提醒', "Don't ask again today"]}
      />
      <TextButton name="ok" y={-100} textKey="prefab.qding" click={call(SpendMoneyMindBox, 'onClickOk')} />
    </Panel>
  </Popup>
);
