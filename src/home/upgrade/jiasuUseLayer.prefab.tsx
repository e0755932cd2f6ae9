import { at, call, Label, Sprite } from '#engine';
import { AmountSlider, amountParts } from '../../ui/boxes/AmountLayer.layout';
import { Panel, Picture, Popup, Text, TextButton } from '../../ui/look';
import { jiasuUseLayer as UseLayer } from './jiasuUseLayer';

export default (
  <Popup name="jiasuUseLayer">
    <UseLayer
      boxNode={at('box')}
      icon={at('box/icon', Sprite)}
      nameLabel={at('box/name', Label)}
      desLabel={at('box/about', Label)}
      leftCount={at('box/left', Label)}
      sliderLabelCount={at('box/count', Label)}
      sliderLabelTotal={at('box/total', Label)}
      {...amountParts}
    />
    <Panel
      name="box"
      width={560}
      height={420}
      title={['使用道具', '使用道具', 'Use Items']}
      close={call(UseLayer, 'onClose')}
    >
      <Picture name="icon" x={-168} y={94} width={96} height={96} />
      <Text name="name" look="heading" x={50} y={120} width={310} height={36} align="left" />
      <Text name="about" look="note" x={50} y={74} width={310} height={50} align="left" />
      <Text look="note" x={-150} y={12} textKey={['拥有', '擁有', 'Owned']} />
      <Text name="left" size={20} bold x={-100} y={12} width={60} height={26} />
      <Text name="count" size={26} bold x={-30} y={12} width={70} height={34} align="right" />
      <Text text="/" size={24} x={18} y={12} />
      <Text name="total" size={22} x={64} y={12} width={70} height={34} align="left" />
      <AmountSlider y={-44} width={280} />
      <TextButton
        name="use"
        y={-122}
        textKey={['使用', '使用', 'Use']}
        click={call(UseLayer, 'onClickUse')}
      />
    </Panel>
  </Popup>
);
