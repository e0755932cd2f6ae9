import { at, type Children, Label } from '#engine';
import { Picture, Text } from '../../ui/look';

const stars = [-26, 0, 26];

/** Where both kinds of badges have their parts. */
export const badgeParts = {
  lvLabel: at('level', Label),
  nameLabel: at('name', Label),
  starList: stars.map((_, index) => at(`star${index}`)),
  bg1: at('elite'),
  bg2: at('normal'),
};

/** The badge over a boss stage, to be copied. */
export function Badge({ children }: { children: Children }) {
  return (
    <node name="stageBossItem" active={false}>
      {children}
      <Picture name="elite" image="newStageCopy/badge_elite" y={-58} />
      <Picture name="normal" image="newStageCopy/badge" y={-58} />
      {stars.map((x) => (
        <Picture image="ui/star_empty" x={x} y={-34 - Math.abs(x) / 8} width={26} height={26} />
      ))}
      {stars.map((x, index) => (
        <Picture
          name={`star${index}`}
          image="ui/star"
          x={x}
          y={-34 - Math.abs(x) / 8}
          width={26}
          height={26}
        />
      ))}
      <Text name="level" look="picture" size={18} x={-64} y={-58} width={26} height={24} />
      <Text name="name" look="picture" size={17} x={14} y={-58} width={120} height={24} />
    </node>
  );
}
