/*
 * A bare node with one label, which `zhanpai` gets by its path.
 */
import { at, Label } from '#engine';
import { Text } from '../look';
import { zhanpai as ZhanPai } from './zhanpai';

export default (
  <node name="zhanpai">
    <ZhanPai label={at('label', Label)} />
    <Text name="label" look="picture" />
  </node>
);
