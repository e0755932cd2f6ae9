/*
 * Lays out one row for adding friends: the person at the left with level, power and the time last
 * seen, and the buttons at the right. "accept", "add" and "asked" share one place at x 260, so
 * only one of them may be active at a time; friendAddItem is given all of these nodes to choose
 * from. "refuse" has its own place beside them.
 */
import { at, call, Label, RichText } from '#engine';
import { Box, Text, TextButton } from '../../../ui/look';
import { PersonCard } from '../PersonCard';
import { Fact, PersonCard as PersonCardLayout, Seen } from '../PersonCard.layout';
import { friendAddItem as FriendAddItem } from './friendAddItem';

/**
 * The centres at 136 and 260 are 124 apart, so a width of 116 leaves a gap of 8 between two
 * buttons.
 */
const BUTTON = { width: 116, height: 54, size: 21 };

/**
 * "power/value" and "seen/text" name texts inside Fact and Seen, so a new name there has to be
 * followed here.
 */
export default (
  <Box name="friendAddItem" kind="row" width={664} height={102}>
    <FriendAddItem
      person={at('person', PersonCard)}
      labellv={at('lv', Label)}
      labelCE={at('power/value', Label)}
      labelOl={at('seen/text', RichText)}
      btn1_1={at('accept')}
      btn1_2={at('refuse')}
      btn2_1={at('add')}
      BtnLabel={at('asked')}
    />
    <PersonCardLayout x={-276} nameWidth={220} />
    <Text name="lv" look="note" size={17} x={34} y={26} width={70} height={24} />
    <Fact name="power" x={-224} textKey={['战力', '戰力', 'Power']} />
    <Seen x={-172} y={-30} />
    <TextButton
      name="refuse"
      tone="clay"
      x={136}
      {...BUTTON}
      textKey={['拒绝', '拒絕', 'Refuse']}
      click={call(FriendAddItem, 'onClickMiss')}
    />
    <TextButton
      name="accept"
      x={260}
      {...BUTTON}
      textKey={['同意', '同意', 'Accept']}
      click={call(FriendAddItem, 'onClickPass')}
    />
    <TextButton
      name="add"
      x={260}
      {...BUTTON}
      textKey={['添加', '新增', 'Add']}
      click={call(FriendAddItem, 'onClickAdd')}
    />
    <Text
      name="asked"
      look="note"
      size={21}
      x={260}
      width={116}
      height={40}
      textKey={['已申请', '已申請', 'Requested']}
    />
  </Box>
);
