/*
 * Builds the popup that lists the effects still at work, and wires its nodes to the logic
 * component. The logic sits on the popup itself and reaches the panel, the list and the empty note
 * by path, so a renamed node has to be renamed in those paths too. When the box opens, the list
 * makes its rows from the `row` template, and the item component on a row fills in the texts.
 */
import { at, Clips, call, Label, prefab, RichText } from '#engine';
import type { CopyBuffEntry } from '../../../core/records';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Box, Panel, Popup, Scroll, Text } from '../../../ui/look';
import { copyBuffInfoBox as BuffInfoLogic } from './copyBuffInfoBox';
import { copyBuffInfoItem as BuffInfoItem } from './copyBuffInfoItem';

/**
 * Shared by the list and its rows, so that a row fills the list from edge to edge.
 */
const WIDTH = 580;

/**
 * The `none` note starts out visible here; `open` sets its state from the number of entries before
 * it fills the list.
 */
export function BuffInfoBox() {
  return (
    <Popup name="copyBuffInfoBox">
      <BuffInfoLogic
        boxNode={at('bg')}
        bg={at('bg', Clips)}
        buffSV={at('bg/buffs', InfScrollView<CopyBuffEntry>)}
        none={at('bg/none')}
      />
      <Panel
        name="bg"
        width={680}
        height={460}
        title={['增益效果', '增益效果', 'Effects']}
        close={call(BuffInfoLogic, 'onClickClose')}
      >
        <Clips clips={popupClips} />
        <Scroll
          name="buffs"
          width={WIDTH}
          height={360}
          y={-10}
          list={[<InfScrollView itemTemplateNode={at('row')} spacing={8} />, <BuffRow />]}
        />
        <Text
          name="none"
          look="note"
          size={22}
          width={460}
          height={80}
          textKey={[
            '没有生效中的增益，百宝箱里的物品可以帮到你。',
            '沒有生效中的增益，百寶箱裡的物品可以幫到你。',
            'Nothing helps your team right now. Have a look at your treasures!',
          ]}
        />
      </Panel>
    </Popup>
  );
}

/**
 * The template is inactive, so it doesn't show up as a row of its own. The name and the
 * description share a left edge: -84 - 190 / 2 and 48 - 454 / 2 both give -179.
 */
function BuffRow() {
  return (
    <Box name="row" kind="row" active={false} width={WIDTH} height={104}>
      <BuffInfoItem
        buffIconSp={at('icon')}
        buffName={at('name', Label)}
        buffDes={at('about', RichText)}
        buffLeftRound={at('left/text', RichText)}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <node name="icon" x={-236} />
      <Text name="name" look="heading" size={23} align="left" x={-84} y={26} width={190} height={32} />
      <Text name="about" look="note" rich align="left" x={48} y={-20} width={454} height={48} />
      <Box name="left" kind="board" x={148} y={26} width={252} height={36}>
        <Text name="text" look="light" rich size={18} width={230} height={28} />
      </Box>
    </Box>
  );
}
