import { call } from '#engine';
import { Popup, TextButton } from '../../ui/look';
import { enemyBox as EnemyBox } from './enemyBox';
import { RivalPanel, rivalParts } from './rival.layout';

export default (
  <Popup name="enemyBox">
    <EnemyBox {...rivalParts()} />
    <RivalPanel title="RadarScanning.lzxx" close={call(EnemyBox, 'closeButton')}>
      <TextButton name="fight" y={-130} textKey="RadarScanning.kz" click={call(EnemyBox, 'gotoFight')} />
    </RivalPanel>
  </Popup>
);
