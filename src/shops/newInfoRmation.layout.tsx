import { Arrange, at, Button, call, EditBox, Label, prefab, RichText, Sprite } from '#engine';
import { AmountSlider, amountParts } from '../ui/boxes/AmountLayer.layout';
import { Box, Input, Panel, Picture, Popup, Text, TextButton } from '../ui/look';
import { newInfoRmation as NewInfoRmation } from './newInfoRmation';

/** The buy dialog. */
export function BuyDialog() {
  return (
    <Popup name="newInfoRmation">
      <NewInfoRmation
        boxNode={at('box')}
        labelName={at('box/name', Label)}
        miaosu={at('box/about', Label)}
        price={at('box/buy/price/amount', Label)}
        priceImg={at('box/buy/price/icon', Sprite)}
        goodsBox={at('box/goods')}
        Item={prefab('prefabs/CharacterFactoryItem')}
        Text1={at('box/owned/text', RichText)}
        Text2={at('box/amount/most', RichText)}
        Text3={at('box/amount/count', EditBox)}
        sliderNode={at('box/amount')}
        btn={at('box/buy', Button)}
        spendMoneyMindBox={prefab('prefabs/spendMoneyMindBox')}
        {...amountParts}
      />
      <Panel
        name="box"
        width={560}
        height={450}
        title={['购买', '購買', 'Buy']}
        close={call(NewInfoRmation, 'onClose')}
      >
        <node name="goods" x={-176} y={98} />
        <Text name="name" look="heading" align="left" x={52} y={132} width={310} height={34} />
        <Text
          name="about"
          look="note"
          align="left"
          verticalAlign="top"
          x={52}
          y={78}
          width={310}
          height={66}
        />
        <Box name="owned" kind="board" x={-144} y={22} width={160} height={34}>
          <Text name="text" rich look="light" size={18} width={144} height={26} />
        </Box>
        <AmountSlider y={-76} width={300}>
          <Input name="count" kind="number" limit={5} x={-30} y={54} width={90} />
          <Text name="most" rich align="left" x={66} y={54} width={84} height={30} />
        </AmountSlider>
        <TextButton name="buy" y={-146} width={230} click={call(NewInfoRmation, 'onClickBuy')}>
          <node name="price" y={4} height={36}>
            <Arrange gapX={6} fits />
            <Picture name="icon" width={34} height={34} />
            <Text name="amount" look="button" />
          </node>
        </TextButton>
      </Panel>
    </Popup>
  );
}
