import { at, call, prefab } from '#engine';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Panel, Popup, Scroll } from '../../ui/look';
import type { ShownTask } from '../records';
import { achieveScene as Achievements } from './achieveScene';

export default (
  <Popup name="achieveScene">
    <Achievements scrollView={at('panel/scrollView', InfScrollView<ShownTask>)} />
    <Panel
      name="panel"
      y={-22}
      width={880}
      height={560}
      title={['成就', '成就', 'Achievements']}
      close={call(Achievements, 'close_button')}
    >
      <Scroll
        width={800}
        height={466}
        y={-2}
        list={<InfScrollView itemTemplate={prefab('prefabs/missionItem')} spacing={4} />}
      />
    </Panel>
  </Popup>
);
