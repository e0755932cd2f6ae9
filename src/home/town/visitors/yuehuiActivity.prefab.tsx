import { call } from '#engine';
import { Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { yuehuiActivity as DateActivity } from './yuehuiActivity';

export default (
  <Popup name="yuehuiActivity">
    <DateActivity />
    <Panel
      name="box"
      width={560}
      height={420}
      title="AutoTrans.D4013013"
      close={call(DateActivity, 'onClose')}
    >
      <Picture image="ui/glow" y={60} scale={1.6} />
      <Picture image="ui_SeneBtn/date" y={64} scale={2} />
      <Text
        y={-52}
        width={440}
        height={64}
        textKey={[
          '和好友去约会，增进友情，还能带回礼物！',
          '和好友去約會，增進友情，還能帶回禮物！',
          'Go on a date with a friend: you grow closer, and bring presents home!',
        ]}
      />
      <TextButton name="go" y={-126} textKey="prefab.qwang" click={call(DateActivity, 'onClickGoTo')} />
    </Panel>
  </Popup>
);
