import { at } from '#engine';
import { BoardLand } from './BoardLand';

const LAYERS = ['shores', 'soils', 'meadows', 'growth'];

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
      {LAYERS.map((name) => (
        <node name={name} />
      ))}
    </node>
  );
}
