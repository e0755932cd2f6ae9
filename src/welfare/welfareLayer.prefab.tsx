import { call } from '#engine';
import { Panel, Popup } from '../ui/look';
import { CardsPage, CardTemplate, GainsTemplate } from './cards/yuekaLayer.layout';
import { BracketTemplate, ContestPage } from './contest/openServerLayer.layout';
import { GiftTemplate, OnlinePage } from './online/onlineLayer.layout';
import { Pages, Tabs, tabParts } from './TabLayer.layout';
import { welfareLayer as WelfareLayer } from './welfareLayer';

export default (
  <Popup name="welfareLayer">
    <WelfareLayer {...tabParts} />
    <Panel
      name="box"
      y={-22}
      width={900}
      height={570}
      title={['福利', '福利', 'Welfare']}
      close={call(WelfareLayer, 'onClose')}
    >
      <Tabs count={3} y={206} />
      <Pages y={-28}>
        <ContestPage />
        <OnlinePage />
        <CardsPage />
      </Pages>
    </Panel>
    <node name="templates" active={false}>
      <BracketTemplate />
      <GiftTemplate />
      <CardTemplate />
      <GainsTemplate />
    </node>
  </Popup>
);
