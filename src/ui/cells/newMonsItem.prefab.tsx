/*
 * Lays out the place that `newMonsItem` works in: two bars and a state pill, which start hidden
 * until its methods show them. The monster's cell is absent here, because `initData` makes it from
 * `Item` on the first call and adds it to the node.
 */
import { at, Label, ProgressBar, prefab, Sprite } from '#engine';
import { Bar, Text } from '../look';
import { newMonsItem as NewMonsItem } from './newMonsItem';

/**
 * Both bars lie at y -60, so a screen that shows health and experience together must move one with
 * `posY`.
 */
export default (
  <node name="newMonsItem" width={100} height={100}>
    <NewMonsItem
      Item={prefab('prefabs/CharacterFactoryItem')}
      hpProgressBar={at('hp', ProgressBar)}
      label={at('hp/label', Label)}
      stateNode={at('state')}
      ztLabel={at('state/label', Label)}
      expProgressBar={at('exp', ProgressBar)}
    />
    <Bar name="hp" active={false} tone="green" y={-60} width={100} height={18}>
      <Text name="label" look="picture" size={14} width={96} height={20} />
    </Bar>
    <Bar name="exp" active={false} tone="blue" y={-60} width={100} height={18} />
    <node name="state" active={false} y={34} width={78} height={22}>
      <Sprite image="ui/pill" />
      <Text name="label" look="picture" size={14} textKey="AutoTrans.D3e36140" width={66} height={20} />
    </node>
  </node>
);
