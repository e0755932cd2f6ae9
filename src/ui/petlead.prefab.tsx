import { at, Clips, Sprite } from '#engine';
import { Popup } from './look';
import { petlead as PetLead } from './petlead';
import { popupClips } from './popup-clips';

export default (
  <Popup name="petlead">
    <PetLead bg={at('bg')} />
    <node name="bg">
      <Sprite />
      <Clips clips={popupClips} />
    </node>
  </Popup>
);
