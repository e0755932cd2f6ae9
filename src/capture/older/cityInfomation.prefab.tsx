import { at, call, Label } from '#engine';
import { Panel, Popup, Text, Title } from '../../ui/look';
import { cityInfomation as CityInfomation } from './cityInfomation';

export default (
  <Popup name="cityInfomation">
    <CityInfomation
      boxNode={at('bg')}
      titleLabel={at('bg/title/text', Label)}
      cityContentLabel={at('bg/text', Label)}
    />
    <Panel name="bg" width={560} height={320} close={call(CityInfomation, 'closeButton')}>
      <Title y={146} />
      <Text name="text" width={440} height={190} y={-6} />
    </Panel>
  </Popup>
);
