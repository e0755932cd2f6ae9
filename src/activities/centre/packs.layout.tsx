import { Arrange, at, Button, call, Label, prefab, ScrollView, Sprite, Toggle, ToggleGroup } from '#engine';
import { EvenLetters } from '../../ui/controls/EvenLetters';
import { colors, Picture, Scroll, Text, TextButton } from '../../ui/look';
import { Activity } from '../records';
import { actTypeXianDingLibao as LimitedPacks } from './actTypeXianDingLibao';
import { actTypeXiaoEChongZhi as SmallPacks } from './actTypeXiaoEChongZhi';
import { actTypexdlbGiftItem as LimitedCard } from './actTypexdlbGiftItem';
import { actTypexeczGiftItem as SmallCard } from './actTypexeczGiftItem';
import { PAGE } from './page';
import { TimeLeft } from './TimeLeft';

const CARD = { width: 198, height: 366 };
const TAB = { width: 112, height: 50 };

const cells = prefab('prefabs/CharacterFactoryItem');

export function SmallPacksPage() {
  return (
    <node name={String(Activity.smallPacks)} active={false} {...PAGE}>
      <SmallPacks
        cardTemplate={at('card')}
        cardsNode={at('scrollView/view/content')}
        timeLabel={at('time/text', Label)}
        timeNode={at('time')}
      />
      <TimeLeft y={196} />
      <Cards y={-18} />
      <node name="card" active={false} {...CARD}>
        <Sprite image="ui/row" />
        <SmallCard
          nameLabel={at('name', Label)}
          countLabel={at('count/text', Label)}
          priceLabel={at('buy/price/amount', Label)}
          goodsNode={at('goods')}
          maskButton={at('mask')}
          itemFac={cells}
        />
        <Text name="name" look="heading" size={21} y={154} width={CARD.width - 26} height={32} />
        <Goods y={16} />
        <node name="count" y={-98} width={120} height={26}>
          <Text name="text" look="note" bold width={120} height={26} />
        </node>
        <TextButton
          name="buy"
          tone="orange"
          y={-144}
          width={160}
          height={58}
          click={call(SmallCard, 'onClickItem')}
        >
          <node name="price" y={4} height={32}>
            <Arrange fits />
            <Text look="button" size={24} textKey={['', '', '¥']} />
            <Text name="amount" look="button" size={24} />
            <Text look="button" size={24} textKey={['元', '元', '']} />
          </node>
        </TextButton>
        <Veil click={call(SmallCard, 'onClickItem')} />
      </node>
    </node>
  );
}

export function LimitedPacksPage() {
  return (
    <node name={String(Activity.limitedPacks)} active={false} {...PAGE}>
      <LimitedPacks
        toggleTemplate={at('tab')}
        togglesNode={at('tabs')}
        cardTemplate={at('card')}
        cards={at('scrollView', ScrollView)}
      />
      <node name="tabs" y={190} width={5 * TAB.width + 4 * 8} height={TAB.height}>
        <ToggleGroup />
        <Arrange gapX={8} />
        <EvenLetters />
      </node>
      <Cards y={-26} />
      <node name="tab" active={false} {...TAB}>
        <Sprite image="ui/tab_off" />
        <Toggle mark={at('checkMark')} click={[call(LimitedPacks, 'onToggleActive')]} />
        <Text name="nameLabel" look="button" size={20} y={2} width={TAB.width - 20} height={32} />
        <node name="checkMark" {...TAB}>
          <Sprite image="ui/tab_on" />
          <Text name="nameLabel" look="button" size={20} y={2} width={TAB.width - 20} height={32} />
        </node>
      </node>
      <LimitedCardTemplate />
    </node>
  );
}

function LimitedCardTemplate() {
  return (
    <node name="card" active={false} {...CARD}>
      <Sprite image="ui/row" />
      <LimitedCard
        nameLabel={at('name', Label)}
        timeLabel={at('time/text', Label)}
        priceLabel={at('buy/price/amount', Label)}
        priceIcon={at('buy/price/icon', Sprite)}
        fullPriceNode={at('full')}
        fullPriceLabel={at('full/text', Label)}
        discountNode={at('discount')}
        discountLabel={at('discount/text', Label)}
        hotNode={at('hot')}
        maskNode={at('mask')}
        goodsNode={at('goods')}
        itemFac={cells}
      />
      <Text name="name" look="heading" size={21} x={10} y={154} width={CARD.width - 50} height={30} />
      <TimeLeft y={126} scale={0.8} />
      <Goods y={20} scale={0.8} />
      <node name="full" x={-34} y={-92} width={110} height={26}>
        <Text name="text" look="note" width={110} height={26} />
        <Picture image="activity/strike" />
      </node>
      <TextButton
        name="buy"
        tone="orange"
        y={-144}
        width={160}
        height={58}
        click={call(LimitedCard, 'onClickBuyBtn')}
      >
        <node name="price" y={4} height={32}>
          <Arrange gapX={4} fits />
          <Picture name="icon" width={30} height={30} />
          <Text name="amount" look="button" size={24} />
        </node>
      </TextButton>
      <node name="discount" x={62} y={-94} width={60} height={60}>
        <Sprite image="shop/badge" />
        <Text name="text" look="picture" size={16} width={48} height={40} />
      </node>
      <Picture name="hot" image="activity/hot" x={-82} y={160} />
      <Veil click={call(LimitedCard, 'onClickBuyBtn')} />
    </node>
  );
}

function Cards({ y }: { y: number }) {
  return (
    <Scroll horizontal y={y} width={PAGE.width} height={CARD.height + 16}>
      <Arrange gapX={10} padding={8} fits />
    </Scroll>
  );
}

/** Two goods in a line. */
function Goods({ y, scale = 1 }: { y: number; scale?: number }) {
  return (
    <node name="goods" y={y} width={172 / scale} height={172 / scale} scale={scale}>
      <Arrange as="grid" gapX={8} gapY={8} scaled />
    </node>
  );
}

/** Lies over what cannot be bought. */
function Veil({ click }: { click: ReturnType<typeof call> }) {
  return (
    <node name="mask" active={false} {...CARD}>
      <Sprite image="ui/veil" />
      <Button click={[click]} zoom={1} />
      <node y={16} angle={12} width={138} height={52}>
        <Sprite image="shop/sold_out" />
        <Text
          bold
          size={24}
          color={colors.bad}
          width={118}
          height={34}
          textKey={['无法购买', '無法購買', 'Not for sale']}
        />
      </node>
    </node>
  );
}
