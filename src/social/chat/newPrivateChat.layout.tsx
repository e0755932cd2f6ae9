/*
 * Builds the popup of private talks, with the contacts at the left and the talk with one of them
 * at the right. NewPrivateChat hands the contacts to LeftFriendChar, and later adds an arriving
 * message to the talk only if the chosen contact has sent or received it. Both components are
 * given the same charScrollLayer, so they work on one talk.
 */
import { at, call, prefab } from '#engine';
import type { ChatContact } from '../../core/records';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Panel, Popup, Scroll, Text } from '../../ui/look';
import { charScrollLayer as CharScrollLayer } from './charScrollLayer';
import { Talk } from './charScrollLayer.layout';
import { LeftFriendChar } from './LeftFriendChar';
import { newPrivateChat as NewPrivateChat } from './newPrivateChat';

/** The private talks, over all else of the screen. Without any, the words behind them show. */
export function PrivateChat() {
  // LeftFriendChar sits on the box itself, so its paths begin there, while those of NewPrivateChat
  // begin with "box". The hint has to stay before Talk among the children: after it, the words
  // would lie over the messages.
  return (
    <Popup name="newPrivateChat">
      <NewPrivateChat
        boxNode={at('box')}
        contacts={at('box', LeftFriendChar)}
        charScrollLayer={at('box/charScrollLayer', CharScrollLayer)}
      />
      <Panel name="box" width={920} height={590} title="ChatRoom.ts8" close={call(NewPrivateChat, 'onClose')}>
        <LeftFriendChar
          scrollView={at('scrollView', InfScrollView<ChatContact>)}
          charScrollLayer={at('charScrollLayer', CharScrollLayer)}
        />
        <Scroll
          x={-266}
          y={-10}
          width={290}
          height={480}
          list={<InfScrollView itemTemplate={prefab('prefabs/CharFriendItem')} spacing={5} />}
        />
        <Text
          look="note"
          size={20}
          x={152}
          width={420}
          textKey={[
            '点击玩家的头像，就能和他私聊',
            '點擊玩家的頭像，就能和他私聊',
            "Tap a player's head to talk in private",
          ]}
        />
        <Talk x={152} y={-10} width={520} height={480} />
      </Panel>
    </Popup>
  );
}
