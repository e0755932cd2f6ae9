import { Arrange, at, Label, prefab, RichText, Sprite } from '#engine';
import { colors, Picture, Text } from '../ui/look';
import { newInfoRmation } from './newInfoRmation';
import { shopItems as ShopItems } from './shopItems';
import { shopRecordViewCell as Row } from './shopRecordViewCell';

const [CARD, HEIGHT, GAP, EDGE] = [172, 190, 8, 12];

export const shelfWidth = 4 * CARD + 3 * GAP + 2 * EDGE;

/** What the shelves of a list are copies of; the cards on them are copies of `card`. */
export function Shelf({ card }: { card: string }) {
  return (
    <node name="shelf" active={false} width={shelfWidth} height={HEIGHT + 16}>
      <Sprite image="shop/shelf" />
      <Arrange gapX={GAP} padding={EDGE} />
      <Row prefabItem={at(card)} />
    </node>
  );
}

export function Card({ dialog }: { dialog: string }) {
  return (
    <node name="card" active={false} width={CARD} height={HEIGHT}>
      <Sprite image="ui/row" />
      <ShopItems
        itemName={at('name', Label)}
        labelIcon={at('price/amount', Label)}
        spIcon={at('price/icon', Sprite)}
        spSpecial={at('badge', Sprite)}
        labelSpecial={at('badge/first', Label)}
        labelSpecial2={at('badge/second', Label)}
        Item={prefab('prefabs/CharacterFactoryItem')}
        place={at('place')}
        yinzhang={at('soldOut')}
        XgSp={at('limit')}
        xgRicht={at('limit/text', RichText)}
        zeng={at('bonus')}
        zengNum={at('bonus/count', Label)}
        information={at(dialog, newInfoRmation)}
      />
      <Text name="name" bold size={18} y={79} width={CARD - 22} height={26} />
      <node name="place" y={16} />
      <node name="limit" y={-44} width={CARD - 20} height={22}>
        <Text name="text" rich size={16} width={CARD - 24} height={22} />
      </node>
      <node name="plate" y={-72} width={CARD - 16} height={38}>
        <Sprite image="shop/price" />
      </node>
      <node name="price" y={-70} height={32}>
        <Arrange gapX={4} fits />
        <Picture name="icon" width={30} height={30} />
        <Text name="amount" look="picture" size={21} />
      </node>
      <node name="bonus" x={44} y={-22} width={76} height={30}>
        <Sprite image="ui/pill" />
        <Picture image="goods/ui_10024" x={-20} width={30} height={30} />
        <Text name="count" look="picture" size={18} x={12} width={42} height={24} />
      </node>
      <node name="badge" x={63} y={22} width={56} height={56}>
        <Sprite image="shop/badge" />
        <Text name="first" look="picture" size={17} y={8} width={44} height={20} />
        <Text name="second" look="picture" size={13} y={-9} width={42} height={17} />
      </node>
      <node name="soldOut" x={-18} y={18} angle={12} width={116} height={44}>
        <Sprite image="shop/sold_out" />
        <Text
          bold
          size={20}
          color={colors.bad}
          width={98}
          height={30}
          textKey={['已售罄', '已售罄', 'Sold out']}
        />
      </node>
    </node>
  );
}
