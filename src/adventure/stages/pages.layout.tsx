import { DragonBones, type NodeAttributes, Sprite } from '#engine';
import { Picture } from '../../ui/look';
import { LatePicture } from './LatePicture';
import { type Place, pageSize } from './places';

interface Stage {
  id: number;
  place: Place;
  isBoss: boolean;
}

/** The land of a chapter with its stages. What is called "0" is none. */
export function Land({ name, image, stages }: { name: string; image: string; stages: readonly Stage[] }) {
  return (
    <node name={name}>
      <Late name="0" {...pageSize} image={image} />
      {stages.map(({ id, place: [x, y], isBoss }) =>
        isBoss ? (
          <node name={String(id)} x={x} y={y} width={120} height={130}>
            <Late name="face" image={`newStageCopy/boss_${id}`} />
            <node name="bone">
              <DragonBones path="newCopy/banners/banners" animation="newAnimation" loop />
            </node>
          </node>
        ) : (
          <node name={String(id)} x={x} y={y}>
            <Picture name="spot" image="newStageCopy/spot" />
          </node>
        ),
      )}
    </node>
  );
}

function Late({ image, ...place }: NodeAttributes & { image: string }) {
  return (
    <node {...place}>
      <Sprite />
      <LatePicture image={image} />
    </node>
  );
}
