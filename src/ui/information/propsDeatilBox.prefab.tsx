import { at, Label } from '#engine';
import { Panel, Popup, Text } from '../look';
import { propsDeatilBox as PropsDeatilBox } from './propsDeatilBox';

export default (
  <Popup name="propsDeatilBox">
    <PropsDeatilBox
      bg={at('bg')}
      header={at('bg/header')}
      propsName={at('bg/name', Label)}
      contentLabel1={at('bg/content1', Label)}
      contentLabel2={at('bg/content2', Label)}
    />
    <Panel name="bg" width={520} height={300}>
      <node name="header" x={-150} y={40} />
      <Text name="name" look="heading" align="left" x={60} y={70} width={280} height={40} />
      <Text name="content1" align="left" x={60} y={10} width={280} height={70} />
      <Text name="content2" look="note" y={-70} width={420} height={60} />
    </Panel>
  </Popup>
);
