import { Align, DragonBones, type NodeAttributes, Spine, Sprite } from '#engine';
import { Cover } from '../../ui/boxes/Cover';
import { SlideSwitch } from '../../ui/controls/slideBtn.layout';
import { Picture } from '../../ui/look';
import { LatePicture } from './LatePicture';
import { isBossPlace, type Place, pageSize, wayThrough } from './places';

/** The lands of a map, one for each chapter on either side: nodes named by the chapter's number. */
export function Lands({
  lands,
  idOf,
  eliteIdOf,
}: {
  /** Which of the fifteen lands each chapter lies in. */
  lands: readonly number[];
  idOf(chapter: number, place: number): number;
  eliteIdOf(chapter: number, place: number): number;
}) {
  const stagesOf = (land: number, id: (place: number) => number): Stage[] =>
    wayThrough(land).map((place, index) => ({ id: id(index + 1), place, isBoss: isBossPlace(index + 1) }));
  return (
    <node name="lands" {...pageSize}>
      <Cover />
      <node name="normal">
        {lands.map((land, index) => (
          <Land
            name={String(index + 1)}
            image={`newStageCopy/land_${land}`}
            stages={stagesOf(land, (place) => idOf(index + 1, place))}
          />
        ))}
      </node>
      <node name="elite">
        {lands.map((land, index) => (
          <Land
            name={String(index + 1)}
            image={`newStageCopy/land_${100 + land}`}
            stages={stagesOf(land, (place) => eliteIdOf(index + 1, place)).filter(({ isBoss }) => isBoss)}
          />
        ))}
      </node>
      <node name="player" scale={0.19}>
        <Spine />
      </node>
    </node>
  );
}

/** The boss of a stage leaves room for the player's figure beside him. */
const ASIDE = -30;

interface Stage {
  id: number;
  place: Place;
  isBoss: boolean;
}

/** The land of a chapter with its stages. What is called "0" is none. */
function Land({ name, image, stages }: { name: string; image: string; stages: readonly Stage[] }) {
  return (
    <node name={name}>
      <Late name="0" {...pageSize} image={image} />
      {stages.map(({ id, place: [x, y], isBoss }) =>
        isBoss ? (
          <node name={String(id)} x={x} y={y} width={150} height={130}>
            <node name="ContentBottom" x={ASIDE} />
            <Late name="face" x={ASIDE} image={`newStageCopy/boss_${id}`} />
            <node name="bone" x={ASIDE}>
              <DragonBones path="newCopy/flames/flames" animation="newAnimation" loop />
            </node>
            <node name="ContentTop" x={ASIDE} />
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

/** Chooses the normal or the elite side of a map. */
export function SideSwitch() {
  return (
    <node name="side" width={220} height={56}>
      <Align left={24} bottom={20} />
      <SlideSwitch
        width={220}
        places={[{ textKey: ['普通', '普通', 'Normal'] }, { textKey: ['精英', '精英', 'Elite'] }]}
      />
    </node>
  );
}
