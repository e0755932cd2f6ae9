/*
 * A popup whose `bg` starts without a picture; `petlead` loads one and plays the clips there.
 */
import { at, Clips, Sprite } from '#engine';
import { popupClips } from '../boxes/popup-clips';
import { Popup } from '../look';
import { petlead as PetLead } from './petlead';

export default (
  <Popup name="petlead">
    <PetLead bg={at('bg')} />
    <node name="bg">
      <Sprite />
      <Clips clips={popupClips} />
    </node>
  </Popup>
);
