import { Arrange, at, type Children, call, Label, ScrollView, Sprite, Toggle, ToggleGroup } from '#engine';
import { ChoiceRow } from '../ui/controls/ChoiceRow';
import { EvenLetters } from '../ui/controls/EvenLetters';
import { Picture, Scroll, Text, TextButton } from '../ui/look';
import { shelfWidth } from './goods.layout';
import { NewShopScene } from './NewShopScene';
import { newShopLayer as NewShopLayer } from './newShopLayer';
import { rmbShopLayer as RmbShopLayer } from './rmbShopLayer';

const [TABS, STALL] = [-388, 82];
const [TOP, BOTTOM] = [226, -308];
const FOOT = 64;
const FILTER = 54;

const pageParts = {
  scrollView: at('stall/scrollView', ScrollView),
  spacing: 0,
  pageLayer: at('tabs', ToggleGroup),
  awning: at('stall/awning', Sprite),
  nothing: at('stall/nothing'),
};

/** The shops that take what the game brings in. Below the goods stands when others come, and what brings them at once. */
export function CurrencyPage({ shelf }: { shelf: string }) {
  return (
    <Page name="shopLayer">
      <NewShopLayer
        {...pageParts}
        petTableViewCell={at(shelf)}
        updateTitle={at('stall/foot/next', Label)}
        sfBtn={at('stall/foot/paid')}
        sfLabel={at('stall/foot/paid/price/amount', Label)}
        sfSprite={at('stall/foot/paid/price/icon', Sprite)}
        mfBtn={at('stall/foot/free')}
        mfLabel={at('stall/foot/free/price/count', Label)}
      />
      <Tabs />
      <Stall foot={FOOT}>
        <node name="foot" y={BOTTOM + FOOT / 2}>
          <Text name="next" look="light" size={20} x={-238} width={236} height={30} />
          <RefreshButton name="free" x={5}>
            <Text name="count" look="button" size={20} />
          </RefreshButton>
          <RefreshButton name="paid" tone="orange" x={245}>
            <Picture name="icon" width={28} height={28} />
            <Text name="amount" look="button" size={22} />
          </RefreshButton>
        </node>
      </Stall>
    </Page>
  );
}

/** Brings new goods. What that costs stands beside it. */
function RefreshButton({
  name,
  tone,
  x,
  children,
}: {
  name: string;
  tone?: 'orange';
  x: number;
  children: Children;
}) {
  return (
    <TextButton
      name={name}
      active={false}
      tone={tone}
      x={x}
      width={226}
      height={56}
      click={call(NewShopScene, 'onClickBtn')}
    >
      <node name="price" y={4} height={32}>
        <Arrange gapX={6} fits />
        <Text look="button" size={20} textKey={['刷新', '刷新', 'New goods']} />
        {children}
      </node>
    </TextButton>
  );
}

/** Coupons for real money, and the mall. */
export function RealMoneyPage({ shelf }: { shelf: string }) {
  return (
    <Page name="rmbShopLayer">
      <RmbShopLayer
        {...pageParts}
        petTableViewCell={at(shelf)}
        pageLayer2={at('stall/filter', ToggleGroup)}
      />
      <Tabs />
      <Stall>
        <ChoiceRow
          name="filter"
          active={false}
          y={TOP - 34 - FILTER / 2}
          height={FILTER}
          size={[132, 46]}
          captions={[
            ['全部', '全部', 'All'],
            ['资源', '資源', 'Resources'],
            ['加速', '加速', 'Speed-ups'],
            'AutoTrans.3db9380',
          ]}
          choose={(choice) => call(RmbShopLayer, 'onClickZsscCallBack', choice)}
        />
      </Stall>
    </Page>
  );
}

function Page({ name, children }: { name: string; children: Children }) {
  return (
    <node name={name} active={false} width={960} height={640}>
      {children}
    </node>
  );
}

/** Up to four shops. */
function Tabs() {
  return (
    <node name="tabs" x={TABS} y={TOP - 40} width={158} anchorY={1}>
      <ToggleGroup change={[call(NewShopScene, 'onSelectPage')]} />
      <Arrange as="column" gapY={10} fits />
      <EvenLetters />
      {[0, 1, 2, 3].map((tab) => (
        <node name={String(tab)} width={158} height={60}>
          <Sprite image="ui/tab_off" />
          <Toggle mark={at('mark')} />
          <Picture name="mark" image="ui/tab_on" width={158} height={60} />
          <Text name="label" look="button" size={22} y={3} width={144} height={36} />
        </node>
      ))}
    </node>
  );
}

/** The shelves under their awning. */
function Stall({ foot = 0, children }: { foot?: number; children: Children }) {
  const width = shelfWidth + 16;
  const height = TOP - BOTTOM;
  const list = height - 34 - foot;
  return (
    <node name="stall" x={STALL}>
      <Picture name="wall" image="ui/board" y={(TOP + BOTTOM) / 2} width={width} height={height} />
      <Scroll y={BOTTOM + foot + list / 2} width={shelfWidth} height={list} />
      <Text
        name="nothing"
        active={false}
        look="light"
        width={shelfWidth}
        height={40}
        textKey={['货架上空空的', '貨架上空空的', 'The shelves are empty']}
      />
      {children}
      <Picture name="awning" image="shop/awning_2" y={TOP - 8} width={width + 28} height={64} />
    </node>
  );
}
