import { at, Button, call, Label, RichText } from '#engine';
import { UserItem } from '../../ui/cells/UserItem';
import { HeadLayout } from '../../ui/cells/UserItem.prefab';
import { Box, CloseButton, Picture, Text } from '../../ui/look';
import { CharFriendItem } from './CharFriendItem';

const SIZE = { width: 286, height: 84 };

export default (
  <Box name="CharFriendItem" kind="row" {...SIZE}>
    <CharFriendItem
      head={at('head', UserItem)}
      vipLv={at('vipLv', Label)}
      NickName={at('name', Label)}
      onlion={at('seen', RichText)}
      lvLabel={at('lvLabel', Label)}
      sprite={at('selected')}
    />
    <Button click={[call(CharFriendItem, 'onClick')]} zoom={1} />
    <Picture name="selected" image="ui/row_selected" {...SIZE} />
    <HeadLayout name="head" size={60} x={-104} />
    <Text name="name" bold size={20} x={26} y={22} width={190} height={28} align="left" />
    <Text name="lvLabel" look="note" size={17} x={-44} y={-4} width={50} height={24} align="left" />
    <Text name="vipLv" look="note" size={17} x={36} y={-4} width={90} height={24} align="left" />
    <Text name="seen" rich look="picture" size={16} x={16} y={-26} width={170} height={24} align="left" />
    <CloseButton x={118} y={-20} width={34} height={34} click={call(CharFriendItem, 'onClickDelete')} />
  </Box>
);
