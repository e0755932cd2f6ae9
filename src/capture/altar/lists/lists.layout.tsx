/*
 * Lays out the friends' side panel and the box in which the player picks a monster or an offering.
 * The row templates stay inactive outside the scroll views; a row's component finds its labels and
 * pictures by node path, fills them in `initData` and gets the taps through `call`. The monster
 * and offering rows hand the choice to the box, which runs it and then closes. Whoever renames a
 * node here has to change the paths that lead to it.
 */
import {
  at,
  Button,
  Clips,
  call,
  Label,
  type NodeAttributes,
  prefab,
  RichText,
  ScrollView,
  Sprite,
  type TextKey,
} from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Box, colors, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { RobParkingScene } from '../RobParkingScene';
import { artifactJT as ArtifactJT } from './artifactJT';
import { friendJT as FriendJT } from './friendJT';
import { jtSelectPetBox as SelectBox } from './jtSelectPetBox';
import { petJT as PetJT } from './petJT';

/**
 * Rows need the altar and the box, which lie outside their own nodes, so these paths begin with a
 * slash at the top of the scene. The other paths start at the node that holds the component.
 */
const ALTAR = '/Canvas/RobParkingScene';
const BOX = '/Canvas/jtSelectPetBox';
const ROW = 660;
/**
 * Centred at 242, the button spans 172 to 312: inside the row's half width of 330, and clear of
 * the 370 wide texts, which end at 163. The name counts too, as both rows find the button's label
 * at `ok/text`.
 */
const BUTTON = { name: 'ok', x: 242, width: 140, height: 58 } as const;

/** The friends in the side panel, and outside of the list what their rows are copies of. */
export function FriendList() {
  // `iconArray` must keep the order of the marks in `friendJT.initData`. An offering, no monster
  // of the player's and no free seat give false, true, false, true. The node `offering` is bound
  // twice: as a mark that is switched, and as the sprite that gets the picture.
  return (
    <node name="friends">
      <Text look="light" bold y={210} width={250} height={30} textKey="RobParkingScene.hylb" />
      <Scroll width={270} height={414} y={-18} />
      <Box name="friend" kind="row" active={false} width={264} height={84}>
        <Button zoom={1.02} click={[call(FriendJT, 'onClick')]} />
        <FriendJT
          bg={at('.', Sprite)}
          bgSpriteFrame={['ui/row', 'ui/row_selected']}
          header={at('head', Sprite)}
          nameLabel={at('name', Label)}
          levelLabel={at('level', Label)}
          iconArray={[at('nothing'), at('offering'), at('own'), at('full')]}
          offering={at('offering', Sprite)}
          altar={at(ALTAR, RobParkingScene)}
        />
        <Picture name="head" x={-94} width={50} height={50} />
        <Picture image="ui/frame_head" x={-94} width={60} height={60} />
        <Text name="name" bold size={18} x={4} y={14} width={124} height={26} align="left" />
        <Text name="level" look="note" size={16} x={-30} y={-14} width={56} height={22} align="left" />
        <Text
          name="full"
          size={15}
          color={colors.bad}
          x={34}
          y={-14}
          width={72}
          height={22}
          textKey={['已满', '已滿', 'Full']}
        />
        <Box name="nothing" kind="box_dark" x={96} width={48} height={48} />
        <Picture name="offering" x={96} width={52} height={52} />
        <Picture name="own" image="altar/place" x={116} y={-22} width={30} height={30} />
      </Box>
    </node>
  );
}

/** The node "Canvas/jtSelectPetBox". */
export function ListBox() {
  // Both kinds of rows share the one scroll view, which is why the box clears one list before it
  // shows the other. The popup's name has to agree with `BOX`, or the rows would not find it.
  return (
    <Popup name="jtSelectPetBox">
      <SelectBox
        bg={at('bg', Clips)}
        scrollView={at('bg/scrollView', ScrollView)}
        petJT={at('petJT')}
        artifactJT={at('artifactJT')}
        lpbContent={at('bg/nothing', Label)}
      />
      <Panel
        name="bg"
        width={760}
        height={540}
        title="RobParkingScene.xuanz"
        close={call(SelectBox, 'close_box')}
      >
        <Clips clips={popupClips} />
        <Scroll width={ROW + 10} height={436} y={-8} />
        <Text name="nothing" look="note" size={24} width={500} height={60} />
      </Panel>
      <MonsterRow />
      <OfferingRow />
    </Popup>
  );
}

function MonsterRow() {
  // `bgFrames` has the selected look first, since index 0 is for a monster at prayer; in the
  // friend row index 0 is the plain one. `praying` and `free` overlap, and `initData` shows one of
  // them. Both contain `hours` and `sun`, so the paths need the group's name in front.
  return (
    <Box name="petJT" kind="row" active={false} width={ROW} height={128}>
      <PetJT
        header={at('header')}
        MEitem={prefab('prefabs/MEitem')}
        nameText={at('where/text', RichText)}
        bgSprite={at('.', Sprite)}
        bgFrames={['ui/row_selected', 'ui/row']}
        btnLabel={at('ok/text', Label)}
        type1={at('praying')}
        eatCount={at('praying/meals/value', Label)}
        timer={at('praying/stay/value', Label)}
        totalLabel={at('praying/sun/value', Label)}
        type1TimerLabel4={at('praying/hours/value', Label)}
        type2={at('free')}
        productLabel={at('free/sun/value', Label)}
        type2TimerLabel4={at('free/hours/value', Label)}
        box={at(BOX, SelectBox)}
        altar={at(ALTAR, RobParkingScene)}
      />
      <node name="header" x={-266} />
      <Box name="where" kind="board" x={-22} y={34} width={370} height={38}>
        <Text name="text" look="light" rich size={18} width={346} height={28} align="left" />
      </Box>
      <node name="praying" x={-22}>
        <Fact name="stay" x={-92} y={-6} caption="RobParkingScene.tlsj" />
        <Fact name="meals" x={96} y={-6} caption="RobParkingScene.wscs" />
        <Fact name="hours" x={-92} y={-36} caption="RobParkingScene.qyhs" />
        <Fact name="sun" x={96} y={-36} caption="RobParkingScene.sy" />
      </node>
      <node name="free" x={-22}>
        <Fact name="hours" x={-60} y={-6} width={246} caption="RobParkingScene.qyhs" />
        <Fact name="sun" x={-60} y={-36} width={246} caption="RobParkingScene.yjsr" />
      </node>
      <TextButton {...BUTTON} click={call(PetJT, 'click_ok_btn')} />
    </Box>
  );
}

const VALUE = 86;

/** What something is called, and how much it is. */
function Fact({ caption, width = 182, ...place }: NodeAttributes & { caption: TextKey }) {
  const words = { look: 'note', size: 16, height: 24, align: 'left' } as const;
  // The caption gets the width that the value leaves: of 182 it takes 96, from -91 to 5, and the
  // value goes from 5 to 91. `name` arrives through `place`, which makes paths such as
  // `praying/meals/value`.
  return (
    <node width={width} {...place}>
      <Text {...words} x={-VALUE / 2} width={width - VALUE} textKey={caption} />
      <Text name="value" bold size={18} x={(width - VALUE) / 2} width={VALUE} height={26} align="left" />
    </node>
  );
}

function OfferingRow() {
  // The button has no text here, because `IsState` decides whether a tap puts the offering up or
  // takes it away, and `initData` words it accordingly.
  return (
    <Box name="artifactJT" kind="row" active={false} width={ROW} height={128}>
      <ArtifactJT
        header={at('header')}
        getgood={prefab('prefabs/getgood')}
        titleLabel={at('title', Label)}
        contentLabel={at('about', Label)}
        timerLabel={at('hours', Label)}
        totalLabel={at('yield', Label)}
        sunIcon={at('resource', Sprite)}
        btnName={at('ok/text', Label)}
        box={at(BOX, SelectBox)}
        altar={at(ALTAR, RobParkingScene)}
      />
      <node name="header" x={-266} />
      <Text name="title" look="heading" size={22} x={-22} y={40} width={370} height={30} align="left" />
      <Text name="about" look="note" size={16} x={-22} y={6} width={370} height={42} align="left" />
      <Picture name="resource" x={-190} y={-36} width={32} height={32} />
      <Text name="yield" bold size={18} x={-108} y={-36} width={120} height={26} align="left" />
      <Text
        look="note"
        size={16}
        x={14}
        y={-36}
        width={116}
        height={24}
        align="right"
        textKey="RobParkingScene.ts10"
      />
      <Text name="hours" bold size={18} x={120} y={-36} width={86} height={26} align="left" />
      <TextButton {...BUTTON} click={call(ArtifactJT, 'click_ok_btn')} />
    </Box>
  );
}
