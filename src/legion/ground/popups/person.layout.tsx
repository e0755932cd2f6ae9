import {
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
import { Bar, Picture, Text } from '../../../ui/look';
import { mineInfoItem as MineInfoItem } from './mineInfoItem';

export const PERSON = { width: 670, height: 84 };

const LIGHT = '#DCECF8';

/** A player on a dark board, for a class that fills it. `caption` says what the bar shows. */
export function Person({
  as: Item = MineInfoItem,
  caption,
  ...place
}: NodeAttributes & { as?: typeof MineInfoItem; caption: TextKey }) {
  return (
    <node name="item" {...PERSON} {...place}>
      <Sprite image="ui/board" />
      <Item
        head={at('head', Sprite)}
        lvLabel={at('level/text', Label)}
        NameRichtext={at('name', RichText)}
        ZdlRichtext={at('power', RichText)}
        hpProgressBar={at('bar', ProgressBar)}
        hpLable={at('bar/text', Label)}
        bagLoad={at('load', Label)}
        selectButton={at('select')}
      />
      <Picture name="head" image="ui/person" x={-288} width={56} height={56} />
      <Picture image="ui/frame_head" x={-288} width={66} height={66} />
      <node name="level" x={-262} y={-22} width={34} height={36}>
        <Sprite image="ui/level" />
        <Text name="text" look="picture" size={15} width={28} height={20} />
      </node>
      <Text name="name" rich look="light" size={20} x={-108} y={17} width={270} height={30} align="left" />
      <Picture image="arena/power" x={-228} y={-18} width={26} height={26} />
      <Text name="power" rich look="light" size={19} x={-92} y={-18} width={236} height={28} align="left" />
      <Text
        look="light"
        size={17}
        color={LIGHT}
        x={84}
        y={17}
        width={110}
        height={26}
        align="left"
        textKey={caption}
      />
      <Text
        name="load"
        look="light"
        size={17}
        color={LIGHT}
        x={214}
        y={17}
        width={142}
        height={26}
        align="right"
      />
      <Bar name="bar" x={158} y={-16} width={256} height={26}>
        <Text name="text" look="picture" size={16} width={240} height={24} />
      </Bar>
      <node name="select" x={308} angle={270} width={34} height={34}>
        <Sprite image="ui/arrow_right" />
        <Button click={[call(Item, 'onSelectBtn')]} />
      </node>
    </node>
  );
}
