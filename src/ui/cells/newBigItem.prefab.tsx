import { at, Label, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { type CellAttributes, frames, NewMark, SelectMark, TapArea } from './cell-look';
import { newBigItem as NewBigItem } from './newBigItem';
import { newItemP as NewItemP } from './newItemP';

/** The cell of an item, for a class that fills it and in any size. */
export function ItemLayout({
  as: Item = NewBigItem,
  size = 100,
  ...place
}: CellAttributes<typeof NewBigItem>) {
  return (
    <node name="newBigItem" width={size} height={size} {...place}>
      <Sprite />
      <NewItemP bgSp={at('.', Sprite)} />
      <Item
        bgSp={at('.', Sprite)}
        headerSp={at('header', Sprite)}
        count={at('count', Label)}
        SLabel={at('SLabel', Label)}
        selSp={at('selSp', Sprite)}
        newSp={at('newpic', Sprite)}
        btn={at('btn')}
        bgSpriteFrame={frames}
      />
      <Picture name="header" width={size * 0.76} height={size * 0.76} />
      <Text
        name="SLabel"
        look="picture"
        size={17}
        align="left"
        y={size * 0.33}
        width={size * 0.84}
        height={22}
      />
      <Text name="count" look="picture" align="right" y={-size * 0.33} width={size * 0.84} height={26} />
      <SelectMark size={size} />
      <NewMark size={size} />
      <TapArea size={size} />
    </node>
  );
}

export default ItemLayout({});
