import { at, call } from '#engine';
import { Panel, Popup } from '../../../ui/look';
import { LegionHeader } from '../LegionHeader';
import { LegionHeaderLayout } from '../LegionHeader.layout';
import { techScene as TechScene } from './techScene';

export function TechPanel() {
  return (
    <Popup name="techScene">
      <TechScene boxNode={at('box')} header={at('box/header', LegionHeader)} />
      <Panel
        name="box"
        width={900}
        height={590}
        y={-14}
        title="associationScene.tec"
        close={call(TechScene, 'onClose')}
      >
        <LegionHeaderLayout y={166} />
      </Panel>
    </Popup>
  );
}
