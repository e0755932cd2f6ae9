/*
 * Lays out one row of the hub's friends list and wires its nodes to `friendItem`, which fills them
 * for each friend. The row is 420 wide to fit the hub's scroll of 430.
 */
import { at, call, Label } from '#engine';
import { UserItem } from '../../../ui/cells/UserItem';
import { HeadLayout } from '../../../ui/cells/UserItem.prefab';
import { Box, CloseButton, Picture, Text } from '../../../ui/look';
import { friendItem as FriendItem } from './friendItem';

/**
 * `date` stays blank unless a date is running. `delete` is shown and hidden through `deleteBtn` as
 * the hub's delete mode changes.
 */
export default (
  <Box name="friendItem" kind="row" width={420} height={84}>
    <FriendItem
      head={at('head', UserItem)}
      nameLabel={at('name', Label)}
      CE={at('power', Label)}
      deleteBtn={at('delete')}
      dateLabel={at('date', Label)}
    />
    <HeadLayout name="head" size={66} x={-164} />
    <Text name="name" bold size={21} x={10} y={16} width={250} height={30} align="left" />
    <Picture image="ui/battle" x={-102} y={-18} width={26} height={26} />
    <Text name="power" look="note" x={-15} y={-18} width={130} height={26} align="left" />
    <Text name="date" look="heading" size={18} x={100} y={-18} width={96} height={26} />
    <CloseButton name="delete" x={176} width={44} height={44} click={call(FriendItem, 'onClickDelete')} />
  </Box>
);
