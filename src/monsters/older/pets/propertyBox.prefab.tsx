/*
 * Lays out the popup and ties its parts to the fields that propertyBox fills. The paths given to
 * at must match the node names below, with MEitem coming from IconLayout.
 */
import { at, call, Label, Sprite } from '#engine';
import { attackKinds } from '../../../ui/cells/cell-look';
import { MEitem } from '../../../ui/cells/MEitem';
import { IconLayout } from '../../../ui/cells/MEitem.prefab';
import { Panel, Picture, Popup, Text } from '../../../ui/look';
import { propertyBox as PropertyBox } from './propertyBox';

/**
 * The order of attackKinds matters, as initData picks entry 0 or 1.
 */
export default (
  <Popup name="propertyBox">
    <PropertyBox
      boxNode={at('bg')}
      MAFsprite={attackKinds}
      sprite_1={at('bg/kind', Sprite)}
      petIcon={at('bg/MEitem', MEitem)}
      monsterName={at('bg/name', Label)}
    />
    <Panel name="bg" width={340} height={280} close={call(PropertyBox, 'onClose')}>
      <IconLayout size={110} y={26} />
      <Picture name="kind" x={-90} y={-66} width={40} height={40} />
      <Text name="name" look="heading" x={20} y={-66} width={170} height={36} />
    </Panel>
  </Popup>
);
