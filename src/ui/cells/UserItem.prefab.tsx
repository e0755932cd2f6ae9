/*
 * Builds a player's head in any size for `UserItem` or a class derived from it. The frame comes
 * after the head and is larger, 100 against 86, so it covers the head's rim.
 */
import { at, Label, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { type CellAttributes, TapArea } from './cell-look';
import { UserItem } from './UserItem';

/** A player's head, for a class that fills it and in any size. */
export function HeadLayout({ as: Head = UserItem, size = 100, ...place }: CellAttributes<typeof UserItem>) {
  // The root is named after the class that fills it, so renaming a class renames its node.
  return (
    <node name={Head.name} width={size} height={size} {...place}>
      <Head
        header={at('header', Sprite)}
        kuang={at('kuang', Sprite)}
        lvLabel={at('level', Label)}
        btn={at('btn')}
      />
      <Picture name="header" width={size * 0.86} height={size * 0.86} />
      <Picture name="kuang" image="ui/frame_head" width={size} height={size} />
      <Text name="level" look="picture" size={size * 0.2} y={-size * 0.4} width={size} height={size * 0.26} />
      <TapArea size={size} />
    </node>
  );
}

export default HeadLayout({});
