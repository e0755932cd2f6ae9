import { Arrange, at, type Children, call, Label, type NodeAttributes, prefab, RichText } from '#engine';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Box, Panel, Popup, Scroll, Text, TextButton } from '../../ui/look';
import type { FundRow, GrowthFundRow } from '../records';
import { Pages, Tabs, tabParts } from '../TabLayer.layout';
import { type FundEntry, FundItem } from './FundItem';
import { FundPage } from './FundPage';
import { fundLayer as FundLayer } from './fundLayer';
import { growthFundItem as GrowthItem } from './growthFundItem';
import { growthFundLayer as GrowthPage } from './growthFundLayer';
import { monsterFundItem as MonsterItem } from './monsterFundItem';
import { monsterFundLayer as MonsterPage } from './monsterFundLayer';

const WIDTH = 810;

/** What the pages have in common. */
const page = {
  sceneLayer: at('/', FundLayer),
  titleName: at('head/title', RichText),
  btnLayer: at('head/buy'),
  labelLayer: at('head/progress'),
  richText: at('head/progress/text', RichText),
};

/** And their rows. */
const row = {
  sceneLayer: at('/', FundLayer),
  titleName: at('condition', Label),
  btn: at('claim'),
  ylq: at('state', Label),
  FactoryItem: prefab('prefabs/CharacterFactoryItem'),
};

export default (
  <Popup name="fundLayer">
    <FundLayer {...tabParts} />
    <Panel
      name="box"
      y={-22}
      width={900}
      height={570}
      title={['基金', '基金', 'Funds']}
      close={call(FundLayer, 'onClose')}
    >
      <Tabs count={2} y={206} />
      <Pages y={-28}>
        <Page name="growthFundLayer">
          <GrowthPage {...page} scrollView={at('scrollView', InfScrollView<FundEntry<GrowthFundRow>>)} />
        </Page>
        <Page name="monsterFundLayer">
          <MonsterPage {...page} scrollView={at('scrollView', InfScrollView<FundEntry<FundRow>>)} />
        </Page>
      </Pages>
    </Panel>
    <node name="templates" active={false}>
      <Row name="growthFundLayerRow">
        <GrowthItem
          {...row}
          Item1={at('goods/first')}
          addItemLayer={at('goods/more')}
          Item2={at('goods/more/second')}
        />
        <node name="goods" x={0} width={420} height={84}>
          <Arrange gapX={10} />
          <Goods name="first" />
          <node name="more" width={190} height={84}>
            <Goods name="second" />
          </node>
        </node>
      </Row>
      <Row name="monsterFundLayerRow">
        <MonsterItem {...row} Item1={at('goods')} />
        <Goods name="goods" />
      </Row>
    </node>
  </Popup>
);

/** What it costs and pays, and below it the rows. */
function Page({ name, children }: { name: string; children: Children }) {
  return (
    <node name={name} active={false}>
      {children}
      <Box name="head" kind="board" y={152} width={WIDTH} height={90}>
        <Text name="title" rich look="light" size={19} x={-100} width={570} height={70} align="left" />
        <TextButton
          name="buy"
          tone="orange"
          x={300}
          width={170}
          height={64}
          textKey={['购买', '購買', 'Buy']}
          click={call(FundPage, 'onClickBuy')}
        />
        <node name="progress" x={300}>
          <Text name="text" rich look="light" color="#ffe133" bold width={180} height={40} />
        </node>
      </Box>
      <Scroll
        y={-50}
        width={WIDTH}
        height={298}
        list={<InfScrollView itemTemplateNode={at(`/templates/${name}Row`)} spacing={4} />}
      />
    </node>
  );
}

function Row({ name, children }: { name: string; children: Children }) {
  return (
    <Box name={name} kind="row" width={WIDTH - 10} height={104}>
      {children}
      <Text name="condition" look="heading" size={21} x={-310} width={150} height={70} />
      <Text name="state" look="note" size={20} x={310} width={150} height={34} />
      <TextButton
        name="claim"
        x={310}
        width={144}
        height={60}
        size={22}
        textKey={['领取', '領取', 'Claim']}
        click={call(FundItem, 'onBtnClick')}
      />
    </Box>
  );
}

function Goods(place: NodeAttributes) {
  return (
    <node width={190} height={84} {...place}>
      <Arrange gapX={8} scaled />
    </node>
  );
}
