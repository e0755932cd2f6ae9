import { at, call, Label, Sprite } from '#engine';
import { Box, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { giveshujingLayer as OwnRansom } from './giveshujingLayer';

export default (
  <Popup name="giveshujingLayer">
    <OwnRansom
      boxNode={at('box')}
      titleLabel={at('box/title2', Label)}
      icon={at('box/price/icon', Sprite)}
      count={at('box/price/count', Label)}
    />
    <Panel name="box" width={560} height={360} title="AutoTrans.D4012010" close={call(OwnRansom, 'onClose')}>
      <Text name="title2" y={86} width={460} height={60} />
      <Box name="price" kind="box_dark" y={0} width={260} height={84}>
        <Picture name="icon" x={-60} width={64} height={64} />
        <Text name="count" look="heading" x={40} width={130} height={40} align="left" />
      </Box>
      <TextButton name="ok" y={-94} textKey="AutoTrans.D4012010" click={call(OwnRansom, 'onClickOK')} />
    </Panel>
  </Popup>
);
