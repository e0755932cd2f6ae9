/*
 * Adds two buttons to the bag's totem box; the second has no caption of its own, as
 * `set_second_func` writes it through the path `box/Button2/text`.
 */
import { call } from '#engine';
import { TextButton } from '../../../ui/look';
import { TotemContentBox } from '../../bag/totemContentBoxForBag.layout';
import { totemContentBox as ContentBox } from './totemContentBox';

export default (
  <TotemContentBox as={ContentBox}>
    <TextButton
      name="Button1"
      tone="orange"
      x={-100}
      y={-222}
      textKey="PetScene.qhua"
      click={call(ContentBox, 'set_first_button')}
    />
    <TextButton name="Button2" x={100} y={-222} click={call(ContentBox, 'set_second_button')} />
  </TotemContentBox>
);
