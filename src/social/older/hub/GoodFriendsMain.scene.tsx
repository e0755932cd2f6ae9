/*
 * Builds the scene of the older friends hub: one node holds the friends panel, the radar, the
 * record box and the two wish popups side by side. `Friends`, `Radar`, `Wishes` and `WishChoice`
 * lay out their parts, which are wired to their logic by node paths, while clicks name a method by
 * string. The hub reaches the parts by paths from its own node; the wish popups reach each other
 * and the hub by absolute paths. Renaming a node therefore means changing the paths that lead
 * through it.
 */
import {
  Align,
  Arrange,
  at,
  Clips,
  call,
  DragonBones,
  EditBox,
  Label,
  ProgressBar,
  prefab,
  RichText,
  ScrollView,
  Sprite,
} from '#engine';
import type { FriendRecord } from '../../../core/records';
import { Canvas, Game } from '../../../core/scene';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { FragmentLayout } from '../../../ui/cells/pSplinter.prefab';
import { UserItem } from '../../../ui/cells/UserItem';
import { HeadLayout } from '../../../ui/cells/UserItem.prefab';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { selectTypeBox as SelectTypeBox } from '../../../ui/lists/selectTypeBox';
import {
  BackButton,
  Backdrop,
  Bar,
  Box,
  Input,
  Panel,
  PictureButton,
  Popup,
  RedDot,
  Scroll,
  Text,
  TextButton,
} from '../../../ui/look';
import { Sweep } from '../../radar/Sweep.layout';
import { chatRecordBox } from '../../records/chatRecordBox';
import { RecordBox } from '../../records/chatRecordBox.layout';
import { Fragment, pSupplicationCell as WishRow } from '../wishes/pSupplicationCell';
import { publishSupplication as WishChoiceLogic } from '../wishes/publishSupplication';
import { supplicationItem as Wish } from '../wishes/supplicationItem';
import { supplicationList as WishList } from '../wishes/supplicationList';
import { GoodFriendsMainScene as Hub } from './GoodFriendsMainScene';
import { Radar_player } from './Radar_player';

/**
 * Merges this scene's name into the engine's `Scenes` type, so that code can refer to it by a
 * checked name. It exists for the compiler alone and does nothing at run time.
 */
declare module '#engine' {
  interface Scenes {
    GoodFriendsMain: true;
  }
}

/**
 * Shared by the hub node and the radar node inside it. Both also align all four sides at 0, so a
 * size changed for just one of them would leave the radar and the hub out of step.
 */
const SCREEN = { width: 960, height: 640 };

/**
 * The paths given to `Hub` start at `GoodFriendsMainScene`, so `panel`, `Radar_scene`,
 * `supplicationList` and `chatRecordBox` have to stay direct children of that node under exactly
 * these names. `wishDot` goes deeper, to the red dot inside the wishes button. The tests find the
 * same nodes by path too.
 */
export default (
  <node>
    <Canvas coversBars>
      <node name="GoodFriendsMainScene" {...SCREEN}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Hub
          friendCount={at('panel/count', Label)}
          deleteFriendButton={at('panel/delete')}
          deleteLabel={at('panel/delete/text', Label)}
          scrollView={at('panel/scrollView', InfScrollView<FriendRecord>)}
          radarScene={at('Radar_scene', Radar_player)}
          supplicationList={at('supplicationList', WishList)}
          chatRecordBox={at('chatRecordBox', chatRecordBox)}
          wishDot={at('panel/wishes/sp')}
        />
        <Backdrop image="chouGuai/map_chouguai" />
        <Friends />
        <BackButton click={call(Hub, 'close_curren_scene')} />
        <Radar />
        <RecordBox title="ChatRoom.ts13" />
        <Wishes />
        <WishChoice />
      </node>
    </Canvas>
    <Game />
  </node>
);

/**
 * The panel of friends. `count` and the `delete` button get no text here because the hub writes
 * both: the count when a list arrives, and the button's label in `setDeleting`, since it changes
 * with the mode. The scroll gets its rows from `InfScrollView`, which is told how to fill a
 * `friendItem` by the hub's `onLoad`.
 */
function Friends() {
  return (
    <Panel name="panel" x={36} width={790} height={560} title="GoodFirends.hy">
      <Text name="count" look="heading" x={-300} y={206} width={100} height={36} />
      <Scroll
        x={-136}
        y={-20}
        width={430}
        height={410}
        list={<InfScrollView itemTemplate={prefab('prefabs/friendItem')} spacing={6} />}
      />
      <TextButton
        name="nearby"
        x={230}
        y={140}
        textKey="GoodFirends.fjdr"
        click={call(Hub, 'searchNearPlayButton')}
      />
      <TextButton
        name="search"
        x={230}
        y={64}
        textKey="GoodFirends.cz"
        click={call(Hub, 'accurate_search_button')}
      />
      <TextButton
        name="wishes"
        tone="orange"
        x={230}
        y={-12}
        textKey="GoodFirends.qy"
        click={call(Hub, 'supplicationButton')}
      >
        <RedDot name="sp" x={80} y={26} />
      </TextButton>
      <TextButton
        name="visits"
        tone="blue"
        x={230}
        y={-88}
        textKey="ChatRoom.ts13"
        click={call(Hub, 'onClickMessage')}
      />
      <TextButton name="delete" tone="clay" x={230} y={-164} click={call(Hub, 'deletePlayButton')} />
      <PictureButton name="help" image="ui/button_round" x={300} y={206} click={call(Hub, 'open_info_box')}>
        <Text look="button" text="?" y={2} width={40} height={40} />
      </PictureButton>
    </Panel>
  );
}

/**
 * The radar starts inactive and is shown by `sendNewWork` or by the hub's
 * `accurate_search_button`. `again` and `form` share the bottom edge, because `initSceneContent`
 * shows one and hides the other. The `type` button has no text of its own, as `chooseType` writes
 * it. The two choices are placed by index: `first` at y 26 and `second` at 26 - 52 = -26. They
 * pass "0" and "1" to `click_botton`, so their order has to match the labels and callbacks that
 * `Radar_player` sets, ID first and name second.
 */
function Radar() {
  return (
    <node name="Radar_scene" active={false} {...SCREEN}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Radar_player
        blips={at('player')}
        enemyFight={prefab('prefabs/fight')}
        titleLabel={at('title', Label)}
        seach={at('again')}
        findTitle={at('form')}
        selectLabel={at('form/type/text', Label)}
        selectTypeBox={at('form/types', SelectTypeBox)}
        radarNode={at('sweep')}
        radarBones={at('sweep/radarBones', DragonBones)}
        editBox={at('form/name', EditBox)}
      />
      <Backdrop image="chouGuai/map_chouguai" />
      <node name="player" />
      <Text name="title" look="title" y={286} width={400} height={44} />
      <node name="again" height={64}>
        <Align bottom={20} />
        <TextButton
          name="button"
          width={220}
          textKey="GoodFirends.fjdr"
          click={call(Radar_player, 'sendNewWork')}
        />
      </node>
      <node name="form" width={620} height={64}>
        <Align bottom={20} />
        <TextButton
          name="type"
          tone="blue"
          x={-226}
          width={150}
          height={56}
          size={20}
          click={call(Radar_player, 'select_find_type')}
        />
        <Input name="name" x={0} width={290} placeholderKey="GoodFirends.ts1" />
        <TextButton
          name="ok"
          x={226}
          width={150}
          height={56}
          textKey="GoodFirends.cz"
          click={call(Radar_player, 'okButton')}
        />
        <Box name="types" active={false} kind="board" x={-226} y={92} width={160} height={116}>
          <SelectTypeBox firstLabel={at('first/text', Label)} secondLabel={at('second/text', Label)} />
          {['first', 'second'].map((name, index) => (
            <TextButton
              name={name}
              y={26 - 52 * index}
              width={146}
              height={48}
              size={19}
              click={call(SelectTypeBox, 'click_botton', String(index))}
            />
          ))}
        </Box>
      </node>
      <Sweep />
      <BackButton click={call(Radar_player, 'goBackButtonClick')} />
    </node>
  );
}

/**
 * The list of friends' wishes, with one inactive `wish` node outside the panel that serves as the
 * template for its rows. The four nodes in `showBtnOrLabel` are known to `Wish` only by position,
 * so `give`, `lacks`, `done`, `own` must keep that order; they lie at the same x because they
 * stand for different states of one wish. The list and the choice of a wish are separate popups,
 * hence the absolute path to `publishSupplication`.
 */
function Wishes() {
  // One width for both the scroll and the `wish` template, so that a row fills the list from side
  // to side. The positions inside the row are measured from its middle and have to fit within 300
  // to either side.
  const width = 600;
  return (
    <Popup name="supplicationList">
      <WishList
        bg={at('bg', Clips)}
        boxNode={at('bg')}
        scrollView={at('bg/scrollView', ScrollView)}
        workItem={at('wish')}
        contentLabel={at('bg/empty', Label)}
        publishSupplication={at('/Canvas/GoodFriendsMainScene/publishSupplication', WishChoiceLogic)}
        dragon={at('bg/jar', DragonBones)}
      />
      <Panel name="bg" width={900} height={540} title="GoodFirends.qylb" close={call(WishList, 'close_box')}>
        <Clips clips={popupClips} />
        <Scroll x={-102} y={-10} {...{ width }} height={420} />
        <Text name="empty" look="heading" x={-102} width={500} height={50} />
        <node name="jar" x={310} y={40}>
          <DragonBones path="allBones/haoyouqiyuan/haoyouqiyuan" />
        </node>
        <TextButton
          name="publish"
          tone="orange"
          x={312}
          y={-130}
          width={190}
          size={20}
          textKey="GoodFirends.fbqy"
          click={call(WishList, 'publish_supplication_btn')}
        />
      </Panel>
      <node name="wish" active={false} {...{ width }} height={110}>
        <Sprite />
        <Wish
          bg={at('.', Sprite)}
          bgSpriteFrame={['ui/row', 'ui/row_selected']}
          headerSp={at('head', UserItem)}
          nameLabel={at('name', Label)}
          weekLabel={at('given')}
          popNode={at('fragments')}
          getgood={prefab('prefabs/CharacterFactoryItem')}
          richText={at('owned', RichText)}
          progressBar={at('progress', ProgressBar)}
          progressLabel={at('progress/label', Label)}
          showBtnOrLabel={[at('give'), at('lacks'), at('done'), at('own')]}
          list={at('/Canvas/GoodFriendsMainScene/supplicationList', WishList)}
        />
        <HeadLayout name="head" size={76} x={-244} y={8} />
        <Text name="name" bold size={17} x={-244} y={-40} width={110} height={22} />
        <node name="fragments" x={-130} width={84} height={84} scale={0.85} />
        <Text name="owned" rich look="picture" size={17} x={20} y={22} width={180} height={26} align="left" />
        <Bar name="progress" tone="green" x={20} y={-14} width={180}>
          <Text name="label" look="picture" size={15} y={1} width={160} height={20} />
        </Bar>
        <Text
          name="given"
          look="note"
          size={15}
          x={20}
          y={-40}
          width={180}
          height={20}
          textKey="GoodFirends.zjsz"
        />
        <TextButton
          name="give"
          x={204}
          width={140}
          height={56}
          textKey="GoodFirends.zy"
          click={call(Wish, 'sendFriendSuiP')}
        />
        <Text name="lacks" look="note" x={204} width={150} height={30} textKey="GoodFirends.spbz" />
        <Text name="done" look="note" x={204} width={150} height={30} textKey="GoodFirends.yzy" />
        <Text
          name="own"
          look="note"
          x={204}
          width={150}
          height={30}
          textKey={['我的祈愿', '我的祈願', 'My wish']}
        />
      </node>
    </Popup>
  );
}

/**
 * The choice of a wish to publish. Two templates are kept inactive here: `row`, which is a line of
 * the list, and `pSplinter` under `template`, which `WishRow` takes as the item to fill a line
 * with. That item is found by an absolute path through this popup, so moving `template` or
 * renaming the popup needs the path changed as well.
 */
function WishChoice() {
  // Used by the scroll and by the `row` template, which keeps the two equally wide inside the 680
  // of the panel.
  const width = 580;
  return (
    <Popup name="publishSupplication">
      <WishChoiceLogic
        boxNode={at('box')}
        scrollView={at('box/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        hub={at('/Canvas/GoodFriendsMainScene', Hub)}
      />
      <Panel
        name="box"
        width={680}
        height={540}
        title="GoodFirends.ts4"
        close={call(WishChoiceLogic, 'onClose')}
      >
        <Scroll y={-8} {...{ width }} height={420} />
      </Panel>
      <node name="row" active={false} {...{ width }} height={140}>
        <WishRow prefabItem={at('/Canvas/GoodFriendsMainScene/publishSupplication/template/pSplinter')} />
        <Arrange gapX={14} padding={8} />
      </node>
      <node name="template" active={false}>
        <FragmentLayout as={Fragment} />
      </node>
    </Popup>
  );
}
