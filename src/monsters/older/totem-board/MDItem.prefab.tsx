/*
 * Lays out a square totem icon whose parts are sized and placed as shares of one `size`, so it can
 * be used at any scale. The mark for a worn totem starts hidden.
 */
import { at, Label, type NodeAttributes, Sprite } from '#engine';
import { frames, SelectMark } from '../../../ui/cells/cell-look';
import { Picture, Text } from '../../../ui/look';
import { MDItem } from './MDItem';

/**
 * At the default 92 the level's letters are 18.4 high and stand at y -27.6. `place` is spread
 * last: a width passed in changes the outer node but not the parts inside.
 */
export function TotemIcon({ size = 92, ...place }: NodeAttributes & { size?: number }) {
  return (
    <node name="MDItem" width={size} height={size} {...place}>
      <Sprite />
      <MDItem
        levelLabel={at('level', Label)}
        bg={at('.', Sprite)}
        bg2={at('place', Sprite)}
        header={at('set', Sprite)}
        boxUI={frames}
        curEquip={at('worn')}
        selectNode={at('selSp')}
      />
      <Picture name="place" width={size * 0.8} height={size * 0.8} />
      <Picture name="set" width={size * 0.5} height={size * 0.5} />
      <Text
        name="level"
        look="picture"
        size={size * 0.2}
        y={-size * 0.3}
        width={size * 0.7}
        height={size * 0.26}
      />
      <Picture
        name="worn"
        active={false}
        image="ui/worn"
        x={-size * 0.32}
        y={size * 0.32}
        width={size * 0.34}
        height={size * 0.34}
      />
      <SelectMark size={size} />
    </node>
  );
}

/**
 * The prefab is the same icon at its default size.
 */
export default TotemIcon({});
