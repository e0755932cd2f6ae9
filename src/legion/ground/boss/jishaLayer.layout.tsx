import { Arrange, at, call, Label, prefab } from '#engine';
import { Panel, Popup } from '../../../ui/look';
import { jishaLayer as JishaLayer } from './jishaLayer';

export function EndRewards() {
  return (
    <Popup name="jishaLayer">
      <JishaLayer
        boxNode={at('box')}
        getgood={prefab('prefabs/CharacterFactoryItem')}
        itemsLayer={at('box/goods')}
        titleLabel={at('box/title/text', Label)}
      />
      <Panel
        name="box"
        width={520}
        height={270}
        title="AutoTrans.3dd2cb0"
        close={call(JishaLayer, 'onClose')}
      >
        <node name="goods" y={-12} height={110}>
          <Arrange gapX={20} fits />
        </node>
      </Panel>
    </Popup>
  );
}
