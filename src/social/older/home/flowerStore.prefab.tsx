import { Arrange, at, Button, Clips, call, Label, Sprite } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Box, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { flowerItem as FlowerItem } from './flowerItem';
import { flowerStore as FlowerStore } from './flowerStore';

const BOUQUETS = [20301, 20302, 20303].map((item) => `goods/ui_${item}`);

export default (
  <Popup name="flowerStore">
    <FlowerStore
      bg={at('bg', Clips)}
      boxNode={at('bg')}
      flowerLayout={at('bg/flowers')}
      money={at('bg/money/value', Label)}
    />
    <Panel
      name="bg"
      width={720}
      height={470}
      title={['鲜花商店', '鮮花商店', 'Flower shop']}
      close={call(FlowerStore, 'closeBtn')}
    >
      <Clips clips={popupClips} />
      <node name="flowers" y={22} width={640} height={300}>
        <Arrange gapX={14} padding={6} />
        {BOUQUETS.map((_, index) => (
          <Flowers name={String(index + 1)} />
        ))}
      </node>
      <Box name="money" kind="board" y={-172} width={190} height={46}>
        <Picture image="goods/ui_10001" x={-66} width={40} height={40} />
        <Text name="value" look="light" x={18} width={120} height={32} />
      </Box>
    </Panel>
  </Popup>
);

function Flowers({ name }: { name: string }) {
  return (
    <Box name={name} width={200} height={290}>
      <FlowerItem
        flowerSp={at('picture', Sprite)}
        flowerSpriteFrame={BOUQUETS}
        flowerName={at('name', Label)}
        money1={at('free')}
        money2={at('price')}
        priceLabel={at('price/label', Label)}
        songLabel={at('send/text', Label)}
        sendButton={at('send', Button)}
        store={at('/', FlowerStore)}
      />
      <Text name="name" bold size={22} y={116} width={180} height={32} />
      <Picture name="picture" y={34} width={116} height={116} />
      <Text
        name="free"
        look="heading"
        size={22}
        y={-54}
        width={160}
        height={32}
        textKey={['免费', '免費', 'Free']}
      />
      <node name="price" y={-54} active={false}>
        <Picture image="goods/ui_10001" x={-30} width={34} height={34} />
        <Text name="label" look="heading" size={22} x={24} width={70} height={32} align="left" />
      </node>
      <TextButton
        name="send"
        y={-104}
        width={170}
        height={58}
        click={call(FlowerItem, 'clicksongFlowersBtn')}
      />
    </Box>
  );
}
