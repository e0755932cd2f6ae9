import { at } from '#engine';
import { Layer } from '../../../core/scene';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { Popup } from '../../../ui/look';
import { mainLegion as MainLegion } from './mainLegion';

export function MainPanel() {
  return (
    <Layer name="mainLegion" active={false}>
      <MainLegion
        changeNameLayer={at('changeNameLayer', LayerCommon)}
        checkApplyLayer={at('checkApplyLayer', LayerCommon)}
      />
      <Popup name="changeNameLayer">
        <LayerCommon />
      </Popup>
      <Popup name="checkApplyLayer">
        <LayerCommon />
      </Popup>
    </Layer>
  );
}
