import { at, Label, ProgressBar, prefab } from '#engine';
import { Bar, Text } from '../look';
import { newMonsItem as NewMonsItem } from './newMonsItem';

export default (
  <node name="newMonsItem" width={100} height={100}>
    <NewMonsItem
      Item={prefab('prefabs/CharacterFactoryItem')}
      hpProgressBar={at('hp', ProgressBar)}
      label={at('hp/label', Label)}
      ztLabel={at('state', Label)}
      expProgressBar={at('exp', ProgressBar)}
    />
    <Bar name="hp" active={false} tone="green" y={-60} width={100} height={18}>
      <Text name="label" look="picture" size={14} width={96} height={20} />
    </Bar>
    <Bar name="exp" active={false} tone="blue" y={-60} width={100} height={18} />
    <Text
      name="state"
      active={false}
      look="picture"
      size={18}
      textKey="AutoTrans.D3e36140"
      y={6}
      width={76}
      height={24}
    />
  </node>
);
