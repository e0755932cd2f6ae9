/*
 * Builds the camp popup with a fixed set of rows for guests and a button that invites the ticked
 * ones. No row is made at run time: `initData` fills the first rows, turns the spare ones off and
 * ticks the guests shown. A change of a tick sends the row's number to the logic, which keeps the
 * ids to be invited.
 */
import { Arrange, at, Clips, call } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Box, CheckBox, colors, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { adventureCampBox as CampBox } from './adventureCampBox';

const WIDTH = 580;
/**
 * Also the limit of guests, as the logic cuts its list to the number of rows. Eight rows of 82
 * with gaps of 6 come to 698, so a full list scrolls within its height of 290.
 */
const ROWS = 8;

/**
 * The logic treats every child of `content` as a row, so another node placed there would count as
 * a guest's row.
 */
export default (
  <Popup name="adventureCampBox">
    <CampBox boxNode={at('bg')} bg={at('bg', Clips)} friendListContent={at('bg/guests/view/content')} />
    <Panel
      name="bg"
      width={680}
      height={570}
      title={['冒险营地', '冒險營地', 'Camp']}
      close={call(CampBox, 'close_box')}
    >
      <Clips clips={popupClips} />
      <Picture name="fire" image="Copy/games/camp" y={176} />
      <Text
        look="picture"
        size={21}
        y={136}
        width={520}
        height={32}
        textKey={[
          '篝火旁坐着这些冒险者，邀请他们吧！',
          '篝火旁坐著這些冒險者，邀請他們吧！',
          'Adventurers sit at the fire. Invite them!',
        ]}
      />
      <Scroll name="guests" y={-42} width={WIDTH} height={290}>
        <Arrange as="column" gapY={6} fits />
        {Array.from({ length: ROWS }, (_, row) => (
          <Guest row={row} />
        ))}
      </Scroll>
      <TextButton
        name="invite"
        y={-218}
        width={200}
        textKey={['邀请', '邀請', 'Invite']}
        click={call(CampBox, 'require_add_friend')}
      />
    </Panel>
  </Popup>
);

/**
 * `row` serves as an index into the guests, so the rows must stay in ascending order from 0. The
 * logic finds the named children by these names when it fills a row. "Lv." and "VIP" are texts of
 * their own, which leaves the value labels to hold just the number.
 */
function Guest({ row }: { row: number }) {
  return (
    <Box name={`guest${row}`} kind="row" width={WIDTH} height={82}>
      <Picture name="headerSp" x={-238} width={50} height={50} />
      <Picture name="vipBg" x={-238} width={78} height={78} />
      <Text name="nameLabel" look="heading" size={23} align="left" x={-78} y={15} width={210} height={32} />
      <Text look="note" text="Lv." align="left" x={-168} y={-17} width={30} height={26} />
      <Text name="lvLabel" look="note" align="left" x={-108} y={-17} width={86} height={26} />
      <Text look="note" text="VIP" align="left" x={-42} y={-17} width={40} height={26} />
      <Text name="vipLevel" look="note" align="left" x={10} y={-17} width={50} height={26} />
      <Picture image="ui/battle" x={74} width={30} height={30} />
      <Text name="fight" bold color={colors.bad} align="left" x={155} width={116} height={32} />
      <CheckBox name="toggle" on x={250} change={call(CampBox, 'select_friend_click', String(row))} />
    </Box>
  );
}
