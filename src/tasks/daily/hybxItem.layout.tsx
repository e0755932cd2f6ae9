import {
  at,
  Button,
  Clips,
  call,
  clip,
  Label,
  type NodeAttributes,
  Sprite,
  Toggle,
  ToggleGroup,
} from '#engine';
import { Picture, Text } from '../../ui/look';
import { Look } from '../Look';
import { hybxItem as Chest } from './hybxItem';

const size = { width: 72, height: 67 };

/** A chest that waits to be opened cannot keep still. */
const shake = clip(
  'shake',
  {
    0: { angle: 0 },
    0.08: { angle: 8 },
    0.2: { angle: -8 },
    0.32: { angle: 6 },
    0.4: { angle: 0 },
    1.3: { angle: 0 },
  },
  { loop: true },
);

/** A chest on a bar, to be copied for each. */
export function ChestMarker(place: NodeAttributes) {
  const looks = ['locked', 'claimable', 'claimed'];
  return (
    <node {...size} {...place}>
      <ToggleGroup />
      <Chest
        stateToggleList={looks.map((look) => at(look, Toggle))}
        hydLabel={at('activity', Label)}
        openSp={looks.map((look) => at(`${look}/checkmark/chest`, Sprite))}
      />
      <Look name="locked">
        <node name="chest" {...size}>
          <Sprite image="hydbx/bao1" />
          <Button click={[call(Chest, 'onClickShowCanTake')]} />
        </node>
      </Look>
      <Look name="claimable">
        <Picture image="ui/glow" width={150} height={150} />
        <node name="chest" {...size}>
          <Sprite image="hydbx/bao1" />
          <Clips clips={[shake]} playOnShow />
          <Button click={[call(Chest, 'onClickTake')]} />
        </node>
      </Look>
      <Look name="claimed">
        <node name="chest" {...size} opacity={130}>
          <Sprite image="hydbx/bao1" />
          <Button click={[call(Chest, 'onClickShowCanTake')]} />
        </node>
        <Picture image="ui/check_mark" y={-4} width={44} height={44} />
      </Look>
      <Text name="activity" look="picture" size={18} y={-42} width={70} height={24} />
    </node>
  );
}
