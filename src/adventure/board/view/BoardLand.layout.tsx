import { at, Clips, clip, Sprite } from '#engine';
import { BoardLand } from './BoardLand';

const LAYERS = ['shores', 'soils', 'meadows', 'growth'];

const drift = clip(
  'drift',
  { 0: { x: -50 }, 9: { x: 50, ease: 'sineInOut' }, 18: { x: -50, ease: 'sineInOut' } },
  { loop: true },
);

/** Clouds below the islands, wherever a board may reach. */
const CLOUDS = Array.from({ length: 16 }, (_, index) => ({
  x: -600 + 240 * index,
  y: -560 + ((index * 370) % 900),
  scale: 1.5 + (index % 3) / 2,
}));

/** All of the land but its mist, which lies over the tiles. */
export function Land() {
  return (
    <node name="land">
      <BoardLand
        shores={at('shores')}
        soils={at('soils')}
        meadows={at('meadows')}
        growth={at('growth')}
        mist={at('/Canvas/TDLayer/mist')}
      />
      <node name="clouds">
        {CLOUDS.map((place) => (
          <node {...place} opacity={120}>
            <node>
              <Sprite image="copyGrid/cloud" />
              <Clips clips={[drift]} playOnShow />
            </node>
          </node>
        ))}
      </node>
      {LAYERS.map((name) => (
        <node name={name} />
      ))}
    </node>
  );
}
