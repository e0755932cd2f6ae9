import { at, call, Label, prefab, RichText } from '#engine';
import { AmountSlider, amountParts } from '../../ui/boxes/AmountLayer.layout';
import { Box, Panel, Popup, Text, TextButton } from '../../ui/look';
import { itemMultiUse as ItemMultiUse } from './itemMultiUse';

export default (
  <Popup name="itemMultiUse">
    <ItemMultiUse
      prefabItem={prefab('prefabs/CharacterFactoryItem')}
      itemNode={at('box/item')}
      nameLabel={at('box/name', Label)}
      desLabel={at('box/about', Label)}
      countLabel={at('box/amounts/owned', RichText)}
      useLabel={at('box/amounts/chosen', RichText)}
      {...amountParts}
    />
    <Panel
      name="box"
      width={560}
      height={430}
      title="AutoTrans.D3007022"
      close={call(ItemMultiUse, 'onClickClose')}
    >
      <node name="item" x={-172} y={98} />
      <Text name="name" look="heading" align="left" x={52} y={128} width={310} height={34} />
      <Text name="about" look="note" align="left" verticalAlign="top" x={52} y={78} width={310} height={58} />
      <Box name="amounts" kind="board" y={8} width={460} height={52}>
        <Text name="owned" look="light" rich size={20} x={-112} width={210} height={30} />
        <Text name="chosen" look="light" rich size={20} x={112} width={210} height={30} />
      </Box>
      <AmountSlider y={-58} width={280} />
      <TextButton name="use" y={-134} textKey="AutoTrans.3001022" click={call(ItemMultiUse, 'onClickUse')} />
    </Panel>
  </Popup>
);
