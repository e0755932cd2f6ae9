/*
 * Builds the scene of friends: a backdrop, the head bar, two tabs with the list of friends and the
 * room for dates, and the popups that belong to them. A tap on a tab hands its number to
 * friendMain, which holds both views. FriendScene, on the game node, is given friendMain, the head
 * bar and the private talks, and so can reach all three.
 */
import { Align, at, call, Sprite, Toggle, ToggleGroup } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { EvenLetters } from '../../ui/controls/EvenLetters';
import { Backdrop, Picture, RedDot, Text } from '../../ui/look';
import { headBarTemplate1 } from '../../ui/UIControls/headBarTemplate1';
import headBar from '../../ui/UIControls/headBarTemplate1.prefab';
import { PrivateTalks } from '../chat/MiddleChatInfo.layout';
import { SiLiaoMiddleChatInfo } from '../chat/SiLiaoMiddleChatInfo';
import { AddingFriends } from './adding/friendAddLayer.layout';
import { dateRoom } from './dates/dateRoom';
import { DatePresents, DateRoom } from './dates/dateRoom.layout';
import { friendMain as FriendMain } from './friendMain';
import { friendScene as FriendScene } from './friendScene';
import { friendList } from './list/friendList';
import { Friends } from './list/friendList.layout';
import { BouquetQuestion, FlowerLog } from './list/popups.layout';

declare module '#engine' {
  // The name has to be spelled exactly like this, since newCharLayer opens the scene by it when
  // there is no private talk to show.
  interface Scenes {
    NewGoodFirends: true;
  }
}

/**
 * The place in this list is the number of the tab. It becomes the name of the node and the
 * argument of onClickSelectBack, and the reward dot is looked up as "tabs/1/sprite". A caption put
 * in front of the dates would therefore move that dot to another tab.
 */
const CAPTIONS = ['AutoTrans.D4013001', ['约会', '約會', 'Dates']] as const;
const TAB = { width: 150, height: 54 };

/**
 * The popups come after friendMain among the children, so that they lie over it. Game stands
 * beside Canvas and not above it, which is why the paths of FriendScene begin with a slash, at the
 * root of the scene.
 */
export default (
  <node>
    <Canvas coversBars>
      <Backdrop image="homeScene/ui_beijing_login" />
      {headBar}
      <node name="friendMain" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <FriendMain
          selectLayer1={at('tabs', ToggleGroup)}
          friendList={at('friendList', friendList)}
          dateRoom={at('dateRoom', dateRoom)}
          rewardDot={at('tabs/1/sprite')}
        />
        <Tabs />
        <Friends y={-32} />
        <DateRoom y={-32} />
      </node>
      <BouquetQuestion />
      <FlowerLog />
      <AddingFriends />
      <DatePresents />
      <PrivateTalks />
    </Canvas>
    <Game>
      <FriendScene
        friendMain={at('/Canvas/friendMain', FriendMain)}
        headBar={at('/Canvas/headBarTemplate1', headBarTemplate1)}
        privateTalks={at('/Canvas/MiddleChatInfo', SiLiaoMiddleChatInfo)}
      />
    </Game>
  </node>
);

/** None of them is on until there is something to show. */
function Tabs() {
  // Each tab takes 158, its width of 150 and a gap of 8, so the centres come to 79 and 237. The
  // mark has the full size of the tab and covers the picture beneath it when the tab is on.
  return (
    <node name="tabs">
      <Align left={100} top={8} />
      <ToggleGroup />
      <EvenLetters />
      {CAPTIONS.map((textKey, tab) => (
        <node name={String(tab)} x={(tab + 0.5) * (TAB.width + 8)} y={-TAB.height / 2} {...TAB}>
          <Sprite image="ui/tab_off" />
          <Toggle mark={at('mark')} click={[call(FriendMain, 'onClickSelectBack', String(tab))]} />
          <Picture name="mark" image="ui/tab_on" {...TAB} />
          <Text look="button" size={23} y={2} width={TAB.width - 24} height={34} textKey={textKey} />
          <RedDot name="sprite" x={TAB.width / 2 - 12} y={14} />
        </node>
      ))}
    </node>
  );
}
