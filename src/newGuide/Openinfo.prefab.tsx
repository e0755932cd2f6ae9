import { at, call, Label, RichText, Sprite } from '#engine';
import { Box, Panel, Picture, Popup, Text, Title } from '../ui/look';
import { Openinfo } from './Openinfo';

export default (
  <Popup name="Openinfo">
    <Openinfo
      boxNode={at('box')}
      titleLabel={at('box/title/text', Label)}
      desLabel={at('box/about', RichText)}
      header={at('box/icon', Sprite)}
      levelLimit={at('box/needs/level', Label)}
      passLabel={at('box/needs/stage', Label)}
      passLabelNode={at('box/needs/pass')}
    />
    <Panel name="box" width={580} height={340} close={call(Openinfo, 'onClose')}>
      <Title y={156} />
      <Picture image="home/menu/plate" x={-185} y={36} width={130} height={130} />
      <Picture name="icon" x={-185} y={40} width={86} height={86} />
      <Text name="about" rich align="left" x={65} y={40} width={340} height={130} />
      <Box name="needs" kind="box_dark" y={-88} width={490} height={64}>
        <Text
          look="note"
          x={-180}
          width={100}
          height={30}
          align="left"
          textKey={['需要等级', '需要等級', 'Opens at']}
        />
        <Text name="level" bold x={-90} width={100} height={30} align="left" />
        <Text
          name="pass"
          look="note"
          x={30}
          width={110}
          height={30}
          align="left"
          textKey={['并且通关', '並且通關', 'and after']}
        />
        <Text name="stage" bold x={155} width={150} height={30} align="left" />
      </Box>
    </Panel>
  </Popup>
);
