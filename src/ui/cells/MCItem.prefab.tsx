/*
 * Lays out a cell that shows either its own `face` or a monster made from `newItem` at the first
 * `initData`, with the marks of a choice above.
 */
import { at, Label, prefab, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { frames, Stars } from './cell-look';
import { MCItem } from './MCItem';

/**
 * The monster goes in at index 1, between `face` and `selectNode`, so keep their order. At width
 * 80 `fit` scales it to 80 / (100 * 0.8) = 1, or 0.8 if big.
 */
export default (
  <node name="MCItem" width={80} height={80}>
    <MCItem
      face={at('face')}
      levelLabel={at('face/level', Label)}
      lightLayout={at('face/stars')}
      header={at('face/head', Sprite)}
      boxBounder={at('face', Sprite)}
      selectNode={at('selectNode')}
      monsterBoxUI={frames}
      newItem={prefab('prefabs/newMonsItem')}
    />
    <node name="face" active={false} width={80} height={80}>
      <Sprite />
      <Picture name="head" width={62} height={62} />
      <Text name="level" look="picture" size={15} y={-18} width={60} height={20} />
      <Stars name="stars" size={12} y={-32} />
    </node>
    <node name="selectNode" active={false}>
      <Picture name="dark" image="ui/veil" width={80} height={80} />
      <Picture name="yesbig" image="ui/check_mark" />
      <Picture name="NewSp" image="ui/select_frame" width={88} height={88} />
    </node>
  </node>
);
