import { at, Button, Clips, call, Label } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Box, Panel, Popup, Scroll, Text } from '../../../ui/look';
import { RobParkingScene } from '../RobParkingScene';
import { friendJT as FriendJT } from './friendJT';
import { jtSelectPetBox as SelectBox } from './jtSelectPetBox';

/** The friends in the side panel, and outside of the list what their rows are copies of. */
export function FriendList() {
  return (
    <node name="friends">
      <Scroll width={270} height={426} />
      <Box name="friend" kind="row" active={false} width={264} height={84}>
        <Button zoom={1.02} click={[call(FriendJT, 'onClick')]} />
        <FriendJT nameLabel={at('name', Label)} altar={at('/Canvas/RobParkingScene', RobParkingScene)} />
        <Text name="name" bold size={18} width={220} height={24} />
      </Box>
    </node>
  );
}

/** The node "Canvas/jtSelectPetBox". */
export function ListBox() {
  return (
    <Popup name="jtSelectPetBox">
      <SelectBox bg={at('bg', Clips)} />
      <Panel name="bg" width={760} height={540} close={call(SelectBox, 'close_box')}>
        <Clips clips={popupClips} />
      </Panel>
    </Popup>
  );
}
