/*
 * Lays out the card of a player that `Radar_player` opens when a blip is tapped: head, name, level
 * and power above a button that asks for friendship. The button calls `addFriendButtonClick` on
 * the card's own logic; the invitation itself is sent by the radar, through the callback it hands
 * to the card.
 */
import { at, Clips, call, Label } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { UserItem } from '../../../ui/cells/UserItem';
import { HeadLayout } from '../../../ui/cells/UserItem.prefab';
import { Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { playerHeaderBox as PlayerHeaderBox } from './playerHeaderBox';

/**
 * The labels have no text here, as they depend on the player. `Clips` has to stay directly in the
 * panel, since `bg` is looked up there as a `Clips`.
 */
export default (
  <Popup name="playerHeaderBox">
    <PlayerHeaderBox
      bg={at('bg', Clips)}
      boxNode={at('bg')}
      header={at('bg/head', UserItem)}
      userName={at('bg/name', Label)}
      userLevel={at('bg/level', Label)}
      zhandouli={at('bg/power', Label)}
    />
    <Panel name="bg" width={460} height={330} title="prefab.lzxx" close={call(PlayerHeaderBox, 'onClose')}>
      <Clips clips={popupClips} />
      <HeadLayout name="head" size={110} x={-120} y={40} />
      <Text name="name" look="heading" x={64} y={76} width={230} height={36} align="left" />
      <Text name="level" look="note" x={64} y={42} width={230} height={28} align="left" />
      <Picture image="ui/battle" x={-34} y={8} width={30} height={30} />
      <Text name="power" x={80} y={8} width={180} height={30} align="left" />
      <TextButton
        name="add"
        y={-88}
        width={200}
        textKey={['加为好友', '加為好友', 'Add friend']}
        click={call(PlayerHeaderBox, 'addFriendButtonClick')}
      />
    </Panel>
  </Popup>
);
