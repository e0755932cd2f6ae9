import { Arrange, at, call, Label, prefab, Sprite } from '#engine';
import { Picture, Scroll, Text, TextButton } from '../../ui/look';
import { Activity } from '../records';
import { actPreferentialItem as PackRow } from './actPreferentialItem';
import { actPreferentialLayer as PacksLayer } from './actPreferentialLayer';

const ROW = { width: 842, height: 112 };

export function PacksPage() {
  return (
    <node name={String(Activity.smallPacks)} active={false}>
      <PacksLayer rowTemplate={at('row')} rows={at('scrollView/view/content')} />
      <Scroll width={870} height={452}>
        <Arrange as="column" gapY={6} fits />
      </Scroll>
      <node name="row" active={false} {...ROW}>
        <Sprite image="ui/row" />
        <PackRow
          nameLabel={at('name', Label)}
          countLabel={at('count', Label)}
          priceLabel={at('buy/text', Label)}
          goodsNode={at('goods')}
          maskButton={at('mask')}
          itemFac={prefab('prefabs/CharacterFactoryItem')}
        />
        <Text name="name" look="heading" size={22} x={-300} y={16} width={200} height={34} align="left" />
        <Text name="count" look="note" x={-300} y={-18} width={200} height={28} align="left" />
        <node name="goods" x={10} width={400} height={80} scale={1.2}>
          <Arrange gapX={5} scaled />
        </node>
        <TextButton
          name="buy"
          tone="orange"
          x={324}
          width={170}
          size={20}
          click={call(PackRow, 'onClickItem')}
        />
        <Picture name="mask" image="ui/veil" {...ROW} />
      </node>
    </node>
  );
}
