import { call } from '#engine';
import { Panel, Popup } from '../../ui/look';
import { Pages, Tabs, tabParts } from '../../welfare/TabLayer.layout';
import { activityType2 as Events } from './activityType2';
import { FatePage } from './cards/actMingYunLayer.layout';
import { WheelsPage } from './wheels/actRouletteLayer.layout';

export default (
  <Popup name="activityType2">
    <Events {...tabParts} />
    <Panel name="box" y={-8} width={920} height={608} close={call(Events, 'onClose')}>
      <Tabs count={2} width={220} y={274} />
      <Pages>
        <WheelsPage name="actRouletteLayer" />
        <FatePage name="actMingYunLayer" />
      </Pages>
    </Panel>
  </Popup>
);
