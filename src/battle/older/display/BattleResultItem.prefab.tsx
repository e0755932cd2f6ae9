/*
 * Lays out a framed square with a number near its lower edge, which reads 10 until the component
 * gets another count.
 */
import { at, Label } from '#engine';
import { Picture, Text } from '../../../ui/look';
import { BattleResultItem as ResultItem } from './BattleResultItem';

export default (
  <node name="BattleResultItem" width={80} height={80}>
    <ResultItem countlb={at('count', Label)} />
    <Picture image="ui/frame_0" width={80} height={80} />
    <Text name="count" look="picture" size={20} y={-24} width={70} height={24} />
  </node>
);
