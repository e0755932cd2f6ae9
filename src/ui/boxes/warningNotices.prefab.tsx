import { Arrange, at, Label, Sprite } from '#engine';
import { Panel, Picture, Popup, Text } from '../look';
import { LayerCommon } from './LayerCommon';
import { warningNotices as WarningNotices } from './warningNotices';

/** Goes with a touch beside it. */
export default (
  <Popup name="warningNotices">
    <LayerCommon boxNode={at('box')} />
    <WarningNotices label={at('box/content/text', Label)} sp={at('box/content/picture', Sprite)} />
    <Panel name="box" width={620} height={360} title="prefab.wxts">
      <node name="content" width={520}>
        <Arrange as="column" gapY={16} scaled fits />
        <Picture name="picture" active={false} />
        <Text name="text" size={26} width={520} />
      </node>
    </Panel>
    <Text name="hint" look="picture" textKey="prefab.ts46" y={-220} />
  </Popup>
);
