/*
 * Covers its parent and starts hidden, without a card: `initContent` shows it and creates the card
 * when first needed.
 */
import { Align, prefab } from '#engine';
import { goodsInformationBox as GoodsInformationBox } from './goodsInformationBox';

export default (
  <node name="goodsInformationBox" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <GoodsInformationBox newMonsterInfoBox={prefab('prefabs/newMonsterInfoBox')} />
  </node>
);
