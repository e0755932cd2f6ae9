import { at, DragonBones, Sprite } from '#engine';
import { Layer } from '../../../core/scene';
import { Picture } from '../../../ui/look';
import { buffAniLayer as BuffAniLayer } from './buffAniLayer';

export function BuffFlight() {
  return (
    <Layer name="buffAniLayer" active={false}>
      <BuffAniLayer bone={at('bone', DragonBones)} icon={at('bone/icon', Sprite)} />
      <node name="bone">
        <DragonBones path="allBones/zhudibuff/zhudibuff" />
        <Picture name="icon" width={64} height={64} />
      </node>
    </Layer>
  );
}
