import { at, Button, type Children, call, Label, RichText, Spine, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';
import { cityItem as CityItem } from './cityItem';

/** Where a building stands on the ground, by the middle of its foot. */
export interface Site {
  id: number;
  x: number;
  y: number;
  scale: number;
}

/** The part of a building's picture that a finger can touch. */
const WIDTH = 190;
const HEIGHT = 150;

/** A building of the town. Its node is named by its type, and is as large as what can be touched of it. */
export function TownBuilding({ id, x, y, scale, children }: Site & { children?: Children }) {
  const width = WIDTH * scale;
  const height = HEIGHT * scale;
  return (
    <node name={String(id)} x={x} y={y} width={width} height={height} anchorY={0}>
      <CityItem
        dragonBones={at('dragonBones', Spine)}
        caption={at('spBG/name', RichText)}
        suoBG={at('suoBG')}
        host={id === 1 ? at('host') : null}
        header={id === 1 ? at('host/header', Sprite) : null}
        nameLabel={id === 1 ? at('host/name', Label) : null}
      />
      <node name="dragonBones" scale={scale}>
        <Spine />
      </node>
      <Picture name="suoBG" image="home/locked" y={height / 2} scale={scale} active={false} />
      <node name="spBG" y={height / 2} width={width} height={height}>
        <node name="plate" y={-6 - height / 2} width={150} height={35}>
          <Sprite image="home/name" />
        </node>
        <Text name="name" look="picture" rich size={18} y={-6 - height / 2} width={140} height={26} />
      </node>
      {id === 1 && <Conqueror />}
      {children}
    </node>
  );
}

/** The head of whoever holds the player captive. */
function Conqueror() {
  return (
    <node name="host" x={104} y={150} width={76} height={84} active={false}>
      <Button click={[call(CityItem, 'open_host_box')]} />
      <Picture name="header" y={4} width={56} height={56} />
      <Picture image="home/host" />
      <Text name="name" look="picture" size={16} y={-50} width={110} height={22} />
    </node>
  );
}
