/*
 * Lays out the popup in which a crystal offers its powers, as cards side by side. The layer gets
 * its labels, texts and pictures as lists in the order of the slots, so one index means the same
 * card in each list. The button of a card passes that index to onClick, which looks up the power
 * on offer there.
 */
import { at, Button, call, Label, RichText, Sprite } from '#engine';
import { Box, colors, Panel, Picture, Popup, Text } from '../../../ui/look';
import { buffAniLayer as BuffAniLayer } from './buffAniLayer';
import { chooseBuffLayer as ChooseBuffLayer } from './chooseBuffLayer';
import { powerPictures } from './powers';

/** So many powers can be on offer. */
const SLOTS = ['first', 'second', 'third'];
/**
 * Three cards and two gaps take 3 * 210 + 2 * 16 = 662 of the panel's width of 790.
 */
const CARD = { width: 210, height: 250, gap: 16 };

/**
 * The layer of the flight is found from the root, because it lies beside this popup and not in it.
 */
export function BuffChoice() {
  const each = SLOTS.map((name) => `box/slots/${name}`);
  return (
    <Popup name="chooseBuffLayer">
      <ChooseBuffLayer
        boxNode={at('box')}
        slots={each.map((slot) => at(slot))}
        nameList={each.map((slot) => at(`${slot}/name`, Label))}
        desList={each.map((slot) => at(`${slot}/about/text`, RichText))}
        spriteList={each.map((slot) => at(`${slot}/icon`, Sprite))}
        spriteFrame={powerPictures}
        buffAniLayer={at('/Canvas/buffAniLayer', BuffAniLayer)}
      />
      <Panel
        name="box"
        width={790}
        height={390}
        title={['水晶之力', '水晶之力', 'Power of the crystal']}
        close={call(ChooseBuffLayer, 'onClose')}
      >
        <Text
          look="note"
          size={20}
          y={122}
          width={680}
          height={30}
          textKey={['请选择一种力量', '請選擇一種力量', 'Choose one of its powers']}
        />
        <node name="slots" y={-26}>
          {SLOTS.map((name, index) => (
            <Slot name={name} index={index} />
          ))}
        </node>
      </Panel>
    </Popup>
  );
}

/**
 * Index 0, 1 and 2 stand at x = -226, 0 and 226. The button passes the index as a string, which
 * onClick turns back into a number.
 */
function Slot({ name, index }: { name: string; index: number }) {
  const { width, height, gap } = CARD;
  return (
    <Box name={name} x={(index - 1) * (width + gap)} width={width} height={height}>
      <Button click={[call(ChooseBuffLayer, 'onClick', String(index))]} />
      <Text name="name" bold y={92} width={width - 24} height={34} color={colors.ink} />
      <Picture name="icon" y={14} width={110} height={110} />
      <Box name="about" kind="board" y={-86} width={width - 24} height={54}>
        <Text name="text" rich look="light" size={18} width={width - 40} height={44} />
      </Box>
    </Box>
  );
}
