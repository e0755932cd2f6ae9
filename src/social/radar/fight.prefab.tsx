import { at, DragonBones, Label, Sprite } from '#engine';
import { frames } from '../../ui/cells/cell-look';
import { Picture, Text } from '../../ui/look';
import { fight as Fight } from './fight';

export default (
  <node name="fight" width={90} height={90}>
    <Fight
      frames={frames}
      header={at('header', Sprite)}
      sp={at('sp', Sprite)}
      label={at('label', Label)}
      clover={at('shouji')}
    />
    <Picture name="header" image={frames[0]} width={84} height={84} />
    <Picture name="sp" image="ui/person" width={62} height={62} />
    <Text name="label" look="picture" size={17} y={-52} width={130} height={24} />
    <node name="shouji" active={false} scale={0.4}>
      <DragonBones path="allBones/shouji/shouji" />
    </node>
  </node>
);
