/*
 * Lays out the relic screen and joins its nodes to the components that fill them. SanItemMain sits
 * on the root: taps on the list, the places and the break-through button go to it, and it writes
 * the chosen relic into the labels and sprites it is given here. The two dialogs are popups in the
 * same tree and hold a reference back to it. Since at() finds nodes by path, a node that is
 * renamed or moved needs its paths changed as well.
 */
import { Arrange, at, Button, call, Label, type NodeAttributes, RichText, Sprite } from '#engine';
import { WhyNot } from '../../ui/controls/WhyNot';
import {
  Box,
  colors,
  Panel,
  Picture,
  PictureButton,
  Popup,
  RedDot,
  Scroll,
  Text,
  TextButton,
} from '../../ui/look';
import { RelicAttributes as Attributes } from './RelicAttributes';
import { RelicCosts as Costs } from './RelicCosts';
import { RelicAttributes, RelicCosts } from './RelicLists.layout';
import { RELICS } from './relic';
import { sanItem as SanItem } from './sanItem';
import { sanItemCombine as SanItemCombine } from './sanItemCombine';
import { sanItemDetail } from './sanItemDetail';
import { RelicDetail } from './sanItemDetail.layout';
import { sanItemMain as SanItemMain } from './sanItemMain';
import { sanItemSelTips as SanItemSelTips } from './sanItemSelTips';
import { sanItemSvEffect as SanItemSvEffect } from './sanItemSvEffect';
import { sanItemUnitLevelUp as SanItemUnitLevelUp } from './sanItemUnitLevelUp';

/**
 * Counted from 1, because the number serves as node name, as part of the picture's name and as the
 * argument of the click. SanItemMain takes 1 off to find the entry, so the order here must stay
 * that of the relics.
 */
const indices = Array.from({ length: RELICS }, (_, index) => index + 1);
/**
 * The pictures count from 0 but a relic's quality from 1: quality 1 takes the first frame,
 * MFPRO_0.
 */
const qualities = [0, 1, 2, 3];
/**
 * Where the scroll keeps its entries, seen from the root; each entry lies below it under its
 * number.
 */
const LIST = 'bg/scrollView/view/content';

/**
 * The mark lies in bg beside the list and not inside it. In every frame it turns the place of its
 * target into bg's coordinates and takes over its opacity, so it follows an entry that scrolls,
 * slides aside or fades.
 */
export default (
  <Popup name="sanItem">
    <SanItemMain
      entries={indices.map((index) => at(`${LIST}/${index}`, SanItem))}
      selTips={at('bg/mark', SanItemSelTips)}
      NameLabel={at('bg/about/name', Label)}
      LevelLabel={at('bg/about/level', Label)}
      SkillNameLabel={at('bg/about/skill', Label)}
      DesLabel={at('bg/about/text', Label)}
      fightLabel={at('bg/about/power/value', Label)}
      attributes={at('bg/about/attributes', Attributes)}
      Detail={at('bg/stand/Detail', sanItemDetail)}
      proSp={at('bg/stand/quality', Sprite)}
      kuangSp={at('bg/stand', Sprite)}
      proSpFrame={qualities.map((quality) => `monsterFrame/MFPRO_${quality}`)}
      kuangSpFrame={qualities.map((quality) => `monsterFrame/MFBG_${quality}`)}
      combineBtn={at('bg/about/combine', Button)}
      redPointBone={at('bg/about/combine/red')}
      unitDialog={at('unitDialog', SanItemUnitLevelUp)}
      combineDialog={at('combineDialog', SanItemCombine)}
    />
    <Panel
      name="bg"
      width={930}
      height={590}
      y={-14}
      title={['圣物', '聖物', 'Sacred relics']}
      close={call(SanItemMain, 'onClickCloseBtn')}
    >
      <Box name="shelf" kind="board" x={-366} y={-6} width={118} height={500} />
      <node name="mark" width={104} height={104}>
        <Sprite image="ui/select_frame" />
        <SanItemSelTips />
      </node>
      <RelicList x={-366} y={-6} />
      <node name="stand" x={-112} y={-6} width={370} height={500}>
        <Sprite />
        <Picture name="quality" x={-130} y={214} />
        <RelicDetail />
      </node>
      <About x={256} y={-6} />
    </Panel>
    <UnitDialog />
    <CombineDialog />
  </Popup>
);

/**
 * The entry's iconSp is the button's own sprite, so a locked relic turns grey as a whole, with the
 * lock as a picture of its own on top.
 */
function RelicList(place: NodeAttributes) {
  // Goes together with the padding of 32 and the height of 492. Scrolled to the end, the outermost
  // entry has its middle 246 - 32 - 45 = 169 from the centre, and sanItemSvEffect begins to fade
  // at 0.35 * 492 = 172. With less padding or a smaller size the first and last relics would never
  // show in full.
  const size = 90;
  return (
    <Scroll {...place} width={110} height={492} list={<SanItemSvEffect />}>
      <Arrange as="column" gapY={4} padding={32} fits />
      {indices.map((index) => (
        <PictureButton
          name={String(index)}
          image={`sanItem/S_${index}`}
          width={size}
          height={size}
          click={call(SanItemMain, 'onSelSanItem', String(index))}
        >
          <SanItem iconSp={at('.', Sprite)} lock={at('lock')} redPoint={at('red')} />
          <Picture name="lock" image="ui/lock" x={26} y={-26} width={34} height={34} />
          <RedDot name="red" x={34} y={34} />
        </PictureButton>
      ))}
    </Scroll>
  );
}

/** The name of the chosen relic, what it can do, and what its units raise. */
function About(place: NodeAttributes) {
  // Places count from the middle, so the column runs from -165 to 165. The name is 270 wide at x
  // -30 and ends at 105, just before the level, which begins at 110. The skill's name begins at
  // -119, right of the sparkle that ends at -124.
  const width = 330;
  return (
    <node name="about" width={width} height={500} {...place}>
      <Text name="name" look="title" size={28} align="left" x={-30} y={226} width={width - 60} height={40} />
      <Text name="level" look="picture" size={24} x={140} y={226} width={60} height={36} />
      <node name="power" y={190} width={width} height={32}>
        <Text look="note" align="left" x={-115} width={100} height={30} textKey="prefab.zdli" />
        <Text name="value" align="left" bold size={24} x={40} width={200} height={32} />
      </node>
      <Box kind="box" y={104} width={width} height={130}>
        <Picture image="ui/sparkle" x={-138} y={38} width={28} height={28} />
      </Box>
      <Text name="skill" align="left" bold x={16} y={142} width={width - 60} height={32} />
      <Text name="text" align="left" verticalAlign="top" size={19} y={86} width={width - 32} height={72} />
      <RelicAttributes y={-64} width={width} />
      <TextButton
        name="combine"
        tone="orange"
        y={-206}
        width={220}
        height={70}
        textKey={['突破', '突破', 'Break through']}
        click={call(SanItemMain, 'onClickCombine')}
      >
        <RedDot name="red" x={98} y={26} />
        <WhyNot
          reason={[
            '需要先激活圣物的全部组件',
            '需要先啟用聖物的全部組件',
            'Activate all parts of the relic first',
          ]}
        />
      </TextButton>
    </node>
  );
}

/** Its left half holds the relic while it is open. */
function UnitDialog() {
  // Paths with a leading slash start at the root of the prefab, the others at this popup. The node
  // "relic" is empty on purpose: it is the place for the Detail node, which otherwise lies in
  // bg/stand.
  return (
    <Popup name="unitDialog">
      <SanItemUnitLevelUp
        boxNode={at('box')}
        main={at('/.', SanItemMain)}
        detail={at('/bg/stand/Detail', sanItemDetail)}
        sanItemDetailCopy={at('box/relic')}
        sanItemUnitNameLabel={at('box/name', Label)}
        attributes={at('box/attributes', Attributes)}
        costs={at('box/costs', Costs)}
      />
      <Panel
        name="box"
        width={860}
        height={540}
        title={['组件升级', '組件升級', 'Upgrade a part']}
        close={call(SanItemUnitLevelUp, 'onClickClose')}
      >
        <node name="relic" x={-200} y={-6} />
        <Text name="name" look="title" size={28} x={200} y={186} width={340} height={40} />
        <RelicAttributes x={200} y={64} />
        <RelicCosts x={200} y={-92} />
        <TextButton
          x={200}
          y={-194}
          width={200}
          textKey={['升级', '升級', 'Upgrade']}
          click={call(SanItemUnitLevelUp, 'onClickLevelUp')}
        />
      </Panel>
    </Popup>
  );
}

/**
 * Filled anew each time SanItemMain has a price, also after a breakthrough while it is still open.
 * The texts that come from the relic are therefore left empty here.
 */
function CombineDialog() {
  // The right column is centred on 110 and begins at 110 - 200 = -90, exactly where the left one
  // ends (-220 + 130). A greater width would run into the relic's name. Texts in the boxes are 30
  // narrower, which leaves 15 on each side.
  const width = 400;
  return (
    <Popup name="combineDialog">
      <SanItemCombine
        boxNode={at('box')}
        main={at('/.', SanItemMain)}
        iconSp={at('box/icon', Sprite)}
        nameLabel={at('box/name', Label)}
        levelLabel={at('box/level', Label)}
        desLabel={at('box/about', RichText)}
        effectDesLabel={at('box/now/text', RichText)}
        nextEffectDesLabel={at('box/next/text', RichText)}
        costs={at('box/costs', Costs)}
      />
      <Panel
        name="box"
        width={760}
        height={570}
        title={['圣物突破', '聖物突破', 'Break through']}
        close={call(SanItemCombine, 'onClickClose')}
      >
        <Picture image="ui/glow" x={-220} y={70} width={260} height={260} />
        <Picture name="icon" x={-220} y={70} width={150} height={150} />
        <Text name="name" look="title" size={26} x={-220} y={-40} width={260} height={38} />
        <Text name="level" look="picture" size={24} x={-220} y={-74} width={100} height={32} />
        <Text name="about" look="note" rich x={110} y={192} width={width} height={52} />
        <Box name="now" kind="box_dark" x={110} y={120} width={width} height={76}>
          <Text name="text" rich width={width - 30} height={60} />
        </Box>
        <Picture image="ui/arrow_down" x={110} y={66} width={30} height={30} />
        <Box name="next" kind="box" x={110} y={12} width={width} height={76}>
          <Text name="text" rich color={colors.good} bold width={width - 30} height={60} />
        </Box>
        <RelicCosts x={110} y={-98} />
        <TextButton
          x={110}
          y={-206}
          width={200}
          tone="orange"
          textKey={['突破', '突破', 'Go']}
          click={call(SanItemCombine, 'onClickCombine')}
        />
      </Panel>
    </Popup>
  );
}
