/*
 * Lays out the prison window and ties its nodes to the `Prison` component. The `at` paths follow
 * the node names, so whoever renames or moves a node has to change its path too. The choice of a
 * toggle counts from 0 but `onClickToggle` from 1: choice 0 passes `1`, which opens the captives.
 */
import { at, call, ToggleGroup } from '#engine';
import { ChoiceRow } from '../../ui/controls/ChoiceRow';
import { Panel, Popup } from '../../ui/look';
import { CaptiveRow, CaptivesTab } from './CaptivesTab.layout';
import { fengpeiLayer } from './labour/fengpeiLayer';
import { CaptivePicker, LabourTab } from './labour/LabourTab.layout';
import { prisonLayer2 } from './labour/prisonLayer2';
import { newPrision as Prison } from './newPrision';
import { prisonLayer1 } from './prisonLayer1';
import { RansomBox, RansomsBox } from './ransom/ransoms.layout';

/**
 * The picker lies beside the panel, not inside the labour tab, so hiding the tab does not hide it;
 * `prisonLayer2` does that in its `onDisable`.
 */
export default (
  <Popup name="newPrision">
    <Prison
      prisonLayer1={at('panel/prisonLayer1', prisonLayer1)}
      prisonLayer2={at('panel/prisonLayer2', prisonLayer2)}
      fengpeiLayer={at('fengpeiLayer', fengpeiLayer)}
      loadNodeInPrefab={at('loadNodeInPrefab')}
      tabs={at('panel/tabs', ToggleGroup)}
    />
    <Panel
      name="panel"
      y={-22}
      width={880}
      height={560}
      title={['地牢', '地牢', 'Dungeon']}
      close={call(Prison, 'onClickBack')}
    >
      <ChoiceRow
        name="tabs"
        x={-262}
        y={194}
        captions={['AutoTrans.D4012001', ['劳改', '勞改', 'Work']]}
        size={[130, 50]}
        choose={(choice) => call(Prison, 'onClickToggle', String(Number(choice) + 1))}
      />
      <CaptivesTab />
      <LabourTab />
    </Panel>
    <CaptiveRow />
    <node name="loadNodeInPrefab" />
    <RansomBox />
    <RansomsBox />
    <CaptivePicker />
  </Popup>
);
