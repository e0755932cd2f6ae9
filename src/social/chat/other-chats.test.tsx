/*
 * Plays the chat in the arena, the private talks opened from there, and the older chat box against
 * the sandbox's world. The tests share one player and one world, entered once before them all, so
 * a message or letter left by one is still there for the next. Each test opens its scene anew.
 */
import { beforeAll, expect, test } from 'vitest';
import { postSystemMessage } from '../../../sandbox/features/chat';
import { emptyScene } from '../../../test/empty-scene';
import { enterWorld } from '../../../test/enter-world';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { ChatMessage } from '../../core/records';
import { Canvas, Game } from '../../core/scene';
import { CharUtility } from './CharUtility';
import { ArenaChat } from './MiddleChatInfo.layout';
import { PrivateChat } from './newPrivateChat.layout';

let player: Player;

beforeAll(async () => {
  // Two small scenes take the place of the real ones: an empty one for entering the world and for
  // the older chat, and an arena that holds only the chat line and the private talks.
  player = await openStage({
    'Plain.scene.tsx': emptyScene,
    'Arena.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <ArenaChat y={200} />
            <PrivateChat />
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  await player.opens('Plain');
  const { id } = await enterWorld(player);
  // The chat takes the player's id from CommonData, so it has to be there before a scene with a
  // chat opens.
  Object.assign(CommonData, { _UserId: id, _ServerId: 1 });
});

test('the arena has a line with the newest message, which leads to all others', async () => {
  // The slow answer leaves time to see the prompt, which the first message would otherwise
  // replace.
  player.world.delay = 0.5;
  await player.opens('Arena');
  await player.sees('点这里聊天');
  player.world.delay = 0;
  await player.wait(1);
  postSystemMessage(player.world.state, 1, 0, ['新的赛季', '新的賽季', 'A new season']);
  await player.sees('新的赛季', 6);
  // The exact list shows that the new message has replaced what stood in the line, and that no
  // window is open yet.
  expect(player.texts()).toEqual(['新的赛季']);
  await player.tap('Canvas/MiddleChatInfo/line');
  await player.wait(0.4);
  // The welcome is an older message: it was missing from the texts above, so it must come from the
  // window that the tap has opened.
  expect(player.texts()).toContain('欢迎小石头来到部落！');
});

test('the private talks open in the arena, too', async () => {
  await player.opens('Arena');
  // Nothing has been said to player 1 yet, hence the words for an empty talk.
  CharUtility.create_NewPrivateChar(CommonData._UserId!, 1);
  const talks = 'Canvas/newPrivateChat';
  await player.until('the talks', () => player.isShown(talks));
  await player.sees('还没有消息，打个招呼吧');
  await player.tap(`${talks}/box/close`);
  await player.tap('Canvas/MiddleChatInfo/line');
  await player.wait(0.4);
  await player.tap('私聊');
  await player.until('the talks', () => player.isShown(talks));
  // Without a private talk to show, onClickSiliao leaves for the scene of friends. That the arena
  // is still there proves that it found the talk begun above.
  expect(player.scene).toBe('Arena');

  // The talks and the room window are both closed first, so the popup seen at the end must have
  // been opened by the tap on the line.
  await player.tap(`${talks}/box/close`);
  await player.tap('Canvas/MiddleChatInfo/newCharLayer/side/bg/close');
  const { id: to, letters } = player.world.state.players[0]!;
  letters.push({ Id: 1e6, time: 0, ChannelId: 6, room: '', from: 1, to, words: '有人在吗？' });
  await player.sees('【私聊】有人在吗？', 6);
  // The same line led to the public rooms before. Now its newest message is a private one, so the
  // tap opens the private talks.
  await player.tap('Canvas/MiddleChatInfo/line');
  await player.until('the talk', () => player.isShown(talks));
});

test('the older chat sorts its lines, and sends to the room that shows', async () => {
  await player.opens('Plain');
  // Only the fields that this test needs are filled in, which is why the lines are cast.
  const lines = [1, 2, 3].map((ChannelId) => ({ ChannelId, Message: `line ${ChannelId}` }) as ChatMessage);
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/ChatRoomBox', 'initData', lines));
  const shown = () => player.texts().filter((text) => text.includes('line'));
  const choose = (tab: string) => player.tap(`Canvas/loadNode/ChatRoomBox/bg/tabs/${tab}`);
  await player.wait(0.4);
  expect(shown()).toHaveLength(3);
  await choose('3');
  expect(shown()).toEqual(['【兵团】line 3']);
  // The player has no legion, so sending from tab 3 brings a hint.
  await player.tap('发送');
  await player.sees('加入兵团才可以在此频道聊天');
  await choose('1');
  await player.types('Canvas/loadNode/ChatRoomBox/bg/edit', '你好');
  await player.tap('发送');
  // The number of a tab is not always the channel it sends to: from tab 1 the message goes out to
  // channel 2.
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId: 3001, fields: { Channel: '2' } });
});
