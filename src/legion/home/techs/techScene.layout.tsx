import {
  Arrange,
  at,
  Button,
  call,
  Label,
  type NodeAttributes,
  ProgressBar,
  RichText,
  Sprite,
  type TextKey,
} from '#engine';
import { Bar, Box, colors, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { LegionHeader } from '../LegionHeader';
import { LegionHeaderLayout } from '../LegionHeader.layout';
import { contriItem as ContriItem } from './contriItem';
import { showTechItem as ShowTechItem } from './showTechItem';
import { showTechItemDetail as ShowTechItemDetail } from './showTechItemDetail';
import { suggestLayer as SuggestLayer } from './suggestLayer';
import { techContriLayer as TechContriLayer } from './techContriLayer';
import { techScene as TechScene } from './techScene';

/** All three panels are of one size, so that each hides the one below; the bar of currencies stays free. */
const BOX = { width: 900, height: 590, y: -36, scale: 0.92 };
const WIDTH = 820;
const CELL = { width: 112, height: 134 };

export function TechPanel() {
  return (
    <Popup name="techScene">
      <TechScene
        boxNode={at('box')}
        header={at('box/header', LegionHeader)}
        itemList={at('box/scrollView/view/content')}
        prefabItem={at('group')}
        suggestLayer={at('suggestLayer', SuggestLayer)}
        techContriLayer={at('techContriLayer', TechContriLayer)}
      />
      <Panel name="box" {...BOX} title="associationScene.tec" close={call(TechScene, 'onClose')}>
        <LegionHeaderLayout y={166} />
        <GroupList y={-56} height={300} />
        <TextButton
          name="suggest"
          tone="orange"
          y={-237}
          width={220}
          height={52}
          textKey="associationScene.tec2"
          click={call(TechScene, 'onClickSuggest')}
        />
      </Panel>
      <Group />
      <Cell name="tech" active={false} isTappable />
      <Picker />
      <Contributions />
    </Popup>
  );
}

function GroupList({ height, ...place }: NodeAttributes & { height: number }) {
  return (
    <Scroll width={WIDTH} height={height} {...place}>
      <Arrange as="column" gapY={10} fits />
    </Scroll>
  );
}

/** The techs of a category. */
function Group() {
  return (
    <Box name="group" kind="board" active={false} width={WIDTH} height={190}>
      <Arrange as="column" padding={10} fits />
      <ShowTechItem
        prefabItem={at('/Canvas/techScene/tech')}
        itemList={at('techs')}
        titleLable={at('title', Label)}
      />
      <Text name="title" look="light" bold size={22} width={WIDTH - 20} height={30} />
      <node name="techs" width={WIDTH - 20} height={CELL.height}>
        <Arrange as="grid" gapX={2} fits />
      </node>
    </Box>
  );
}

function Cell({ isTappable = false, ...place }: NodeAttributes & { isTappable?: boolean }) {
  return (
    <node {...CELL} {...place}>
      <ShowTechItemDetail
        icon={at('icon', Sprite)}
        lvLabel={at('level', Label)}
        nameLabel={at('name', Label)}
        selectNode={at('selected')}
      />
      {isTappable && <Button click={[call(ShowTechItemDetail, 'onClick')]} />}
      <Picture name="icon" y={20} width={84} height={84} />
      <Text name="level" look="picture" size={18} y={-12} width={84} height={26} />
      <Text name="name" look="light" size={17} y={-44} width={CELL.width - 4} height={28} />
      <Picture name="selected" image="ui/check_mark" active={false} x={34} y={48} width={44} height={44} />
    </node>
  );
}

/** Where leaders choose the techs that they recommend. */
function Picker() {
  return (
    <Popup name="suggestLayer">
      <SuggestLayer
        boxNode={at('box')}
        itemList={at('box/scrollView/view/content')}
        prefabItem={at('/Canvas/techScene/group')}
      />
      <Panel name="box" {...BOX} title="associationScene.tec3" close={call(SuggestLayer, 'onClose')}>
        <Text y={222} width={WIDTH} height={34} textKey="associationScene.tec4" />
        <GroupList y={-5} height={402} />
        <TextButton
          name="confirm"
          y={-237}
          width={220}
          height={52}
          textKey="associationScene.qd"
          click={call(SuggestLayer, 'onClickSuggest')}
        />
      </Panel>
    </Popup>
  );
}

const ROW = { width: 500, height: 124 };

/** A tech, and what can be donated for it. */
function Contributions() {
  const right = { x: 150, width: ROW.width };
  return (
    <Popup name="techContriLayer">
      <TechContriLayer
        techScene={at('/Canvas/techScene', TechScene)}
        boxNode={at('box')}
        itemList={at('box/donations/list')}
        prefabItem={at('donation')}
        techItem={at('box/about/tech', ShowTechItemDetail)}
        desLabel={at('box/about/effect', RichText)}
        upLabel={at('box/about/next', RichText)}
        progressBar={at('box/about/progress', ProgressBar)}
        barLabel={at('box/about/progress/text', Label)}
        contriLabel={at('box/donations/left', Label)}
        rectList={[at('box/donations'), at('box/highest')]}
      />
      <Panel
        name="box"
        {...BOX}
        title={['科技捐献', '科技捐獻', 'Donate']}
        close={call(TechContriLayer, 'onClose')}
      >
        <Box name="about" kind="board" x={-262} y={-8} width={290} height={470}>
          <Cell name="tech" y={124} scale={1.4} />
          <Text name="effect" look="light" rich size={22} y={-24} width={260} height={84} />
          <Text name="next" look="light" rich size={20} y={-106} width={260} height={56} />
          <Bar name="progress" tone="green" y={-178} width={250} height={32}>
            <Text name="text" look="picture" width={220} height={28} />
          </Bar>
        </Box>
        <node name="donations">
          <node name="list" {...right} y={21} height={412}>
            <Arrange as="column" gapY={16} />
          </node>
          {/* Below the rows, from which texts rise. */}
          <Text name="left" bold {...right} y={-214} height={34} />
        </node>
        <Text name="highest" look="heading" {...right} y={-8} height={80} textKey="associationScene.tec8" />
      </Panel>
      <Donation />
    </Popup>
  );
}

function Donation() {
  return (
    <Box name="donation" kind="row" active={false} {...ROW}>
      <ContriItem
        titleLable={at('title', Label)}
        countList={[at('tech/text', Label), at('legion/text', Label), at('own/text', Label)]}
        icon={at('price/icon', Sprite)}
        iconFrames={['goods/ui_10004', 'goods/ui_10001']}
        needLabel={at('price/text', Label)}
        moveLabel={at('gain')}
      />
      <Button click={[call(ContriItem, 'onClick')]} />
      <Text name="title" bold size={23} x={-60} y={30} width={350} height={32} align="left" />
      <Gain name="tech" x={-176} textKey="associationScene.tec5" />
      <Gain name="legion" x={-60} textKey="associationScene.tec6" />
      <Gain name="own" x={56} textKey="associationScene.con4" />
      <node name="price" x={176} width={124} height={58}>
        <Sprite image="ui/button_green" />
        <Picture name="icon" x={-36} y={3} width={34} height={34} />
        <Text name="text" look="button" size={22} x={16} y={3} width={70} height={32} />
      </node>
      <Text
        name="gain"
        bold
        size={20}
        color={colors.good}
        active={false}
        x={34}
        y={32}
        width={166}
        height={30}
      />
    </Box>
  );
}

/** How much something gains, below what that is. */
function Gain({ textKey, ...place }: NodeAttributes & { textKey: TextKey }) {
  const size = { width: 112, height: 26, align: 'left' } as const;
  return (
    <node y={-15} {...place}>
      <Text look="note" size={16} y={13} {...size} textKey={textKey} />
      <Text name="text" bold size={21} color={colors.good} y={-13} {...size} />
    </node>
  );
}
