/*
 * Lays out the popup that shows a totem's level before and after, with an arrow between them, and
 * its attributes below. The component gets the prefab for a line of attributes along with the node
 * `totemAttr`, which starts without children.
 */
import { Arrange, at, call, Label, prefab } from '#engine';
import { totemItem } from '../../../ui/cells/totemItem';
import { TotemLayout } from '../../../ui/cells/totemItem.prefab';
import { colors, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { totemUpBoxNode as UpBox } from './totemUpBoxNode';

/**
 * `totemAttr` is anchored at its top edge, so the column keeps its start at 44 and grows
 * downwards. The panel's own close and the button both call `close_curren_box`.
 */
export default (
  <Popup name="totemUpBoxNode">
    <UpBox
      boxNode={at('bg')}
      oldLabel={at('bg/before', Label)}
      newLabel={at('bg/after', Label)}
      totemHead={at('bg/totemHead/totemItem', totemItem)}
      totemAttr={at('bg/totemAttr')}
      attrUpLabel={prefab('prefabs/attrUpLabel')}
    />
    <Panel name="bg" width={500} height={520} title="PetScene.ttqh" close={call(UpBox, 'close_curren_box')}>
      <node name="totemHead" y={142}>
        <TotemLayout />
      </node>
      <Text name="before" look="heading" x={-80} y={68} width={120} height={34} />
      <Picture image="ui/arrow_right" y={68} width={28} height={28} />
      <Text name="after" look="heading" color={colors.good} x={80} y={68} width={120} height={34} />
      <node name="totemAttr" anchorY={1} y={44} width={400}>
        <Arrange as="column" gapY={2} fits />
      </node>
      <TextButton name="ok" y={-186} textKey="PetScene.qd" click={call(UpBox, 'close_curren_box')} />
    </Panel>
  </Popup>
);
