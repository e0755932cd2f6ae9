import { at, call, Label } from '#engine';
import { ItemId } from '../../core/tables/ids';
import { AmountSlider, amountParts } from '../../ui/boxes/AmountLayer.layout';
import { Box, Panel, Picture, Popup, Text, TextButton } from '../../ui/look';
import { exchangeMoneyNode as ExchangeMoneyNode } from './exchangeMoneyNode';

export default (
  <Popup name="exchangeMoneyNode">
    <ExchangeMoneyNode
      tool1Num={at('box/tickets/count', Label)}
      tool2Num={at('box/diamonds/count', Label)}
      exchangeNum={at('box/rate', Label)}
      {...amountParts}
    />
    <Panel
      name="box"
      width={580}
      height={420}
      title={['兑换钻石', '兌換鑽石', 'Coupons for diamonds']}
      close={call(ExchangeMoneyNode, 'onClose')}
    >
      <Amount name="tickets" goods={ItemId.coupons} x={-140} />
      <Text name="rate" look="heading" y={104} width={100} height={32} />
      <Picture image="ui/arrow_right" y={66} />
      <Amount name="diamonds" goods={ItemId.diamonds} x={140} />
      <AmountSlider y={-40} width={300} />
      <TextButton
        name="exchange"
        y={-126}
        width={200}
        textKey={['兑换', '兌換', 'Exchange']}
        click={call(ExchangeMoneyNode, 'onExcjangeBack')}
      />
    </Panel>
  </Popup>
);

function Amount({ name, goods, x }: { name: string; goods: number; x: number }) {
  return (
    <Box name={name} kind="box_dark" x={x} y={68} width={170} height={130}>
      <Picture image={`goods/ui_${goods}`} y={18} width={84} height={84} />
      <Text name="count" look="picture" size={26} y={-42} width={150} height={34} />
    </Box>
  );
}
