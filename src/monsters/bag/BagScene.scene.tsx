import { Align, Arrange, at, call, prefab, ScrollView } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { Tabs } from '../../ui/lists/leftRect.layout';
import { Backdrop, Box, PictureButton, Scroll, Text } from '../../ui/look';
import { BagDetails } from './BagDetails';
import { BagDetailsSheet } from './BagDetails.layout';
import { BagScene as Bag } from './BagScene';
import { bagItem as BagItem } from './bagItem';
import { bagTableViewCell as Row } from './bagTableViewCell';
import { leftRectForBag } from './leftRectForBag';
import { TotemViews } from './TotemViews';
import { TotemViewChoices } from './TotemViews.layout';
import { totemContentBoxForBag } from './totemContentBoxForBag';
import { TotemContentBox } from './totemContentBoxForBag.layout';

declare module '#engine' {
  interface Scenes {
    BagScene: true;
  }
}

const BAG = '/Canvas/BagScene';
const CELL = 100;
const GAP = 8;
const ROW = 4 * CELL + 3 * GAP;

/** The column of tabs, the list, and what the player looks at. */
const [TABS, LIST, DETAILS] = [-404, -100, 302];
const MIDDLE = -34;
const HEIGHT = 556;

/** Names and order of its nodes are known to the tutorial. */
export default (
  <node>
    <Canvas>
      <Backdrop image="homeScene/ui_beijing_login" />
      <node name="BagScene" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Bag
          scrollView={at('list/scrollView', ScrollView)}
          spacing={GAP}
          petTableViewCell={at('row')}
          nothing={at('list/nothing')}
          leftRect={at('leftRect', leftRectForBag)}
          right={at('right', BagDetails)}
          totemViews={at('totems', TotemViews)}
          totemContentBox={at('totemContentBox', totemContentBoxForBag)}
        />
        <Box name="list" kind="box_dark" x={LIST} y={MIDDLE} width={ROW + 28} height={HEIGHT}>
          <Scroll width={ROW + 12} height={HEIGHT - 24} />
          <Text
            name="nothing"
            look="note"
            size={22}
            width={ROW}
            height={40}
            textKey={['这里还没有东西', '這裡還沒有東西', 'Nothing here yet']}
          />
        </Box>
        <BagDetailsSheet x={DETAILS} y={MIDDLE} height={HEIGHT} />
        <Tabs as={leftRectForBag} x={TABS} y={244} scale={0.84} />
        <TotemViewChoices column={TABS} list={{ x: LIST, y: 220, width: ROW }} />
        <PictureButton name="OVER" image="ui/back" width={60} height={60} click={call(Bag, 'onBack')}>
          <Align left={14} top={4} to="screen" />
        </PictureButton>
        <node name="row" active={false} width={ROW} height={CELL}>
          <Row prefabItem={at(`${BAG}/place`)} sceneNode={at(BAG)} />
          <Arrange gapX={GAP} />
        </node>
        <node name="place" active={false} width={CELL} height={CELL}>
          <BagItem itemFactory={prefab('prefabs/CharacterFactoryItem')} />
        </node>
        <TotemContentBox />
      </node>
    </Canvas>
    <Game />
  </node>
);
