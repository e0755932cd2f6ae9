import {
  at,
  Button,
  type Call,
  type Children,
  call,
  Label,
  type NodeAttributes,
  RichText,
  Spine,
  Sprite,
} from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { cityItem as CityItem } from './cityItem';
import { contentFirst } from './contentFirst';
import { resCollectProgress as ResCollectProgress } from './resCollectProgress';

/** Where a building stands on the ground, by the middle of its foot. */
export interface Site {
  id: number;
  x: number;
  y: number;
  scale: number;
  /** How far up it can be touched. Those in front leave the names of those behind free. */
  top?: number;
  /** The point below which no sign is put up over it. */
  roof?: number;
  /** Tells that there is something to collect, or to begin. It stands between the names of the buildings behind. */
  bubble?: { image: string; x: number; click: Call };
  /** Whether goods gather in it. */
  gathers?: boolean;
}

/** The town gate is no building that the server knows: it never changes. */
const GATE = 3;
const gateName = ['城门', '城門', 'Town gate'] as const;

/** How far the name of a building reaches below its foot. */
const NAME = 24;

/** What a building looks like. It lies lower than all that passes by, its names and marks higher. */
export function BuildingFigure({ id, x, y, scale }: Site) {
  return (
    <node name={String(id)} x={x} y={y} scale={scale}>
      {id === GATE ? (
        <Spine path="homeScene/Home_amphibious_scene/LXchengmen" animation="animation" loop />
      ) : (
        <Spine />
      )}
    </node>
  );
}

/** A building of the town. Its node is named by its type, and is as large as what can be touched of it. */
export function TownBuilding({ id, x, y, scale, top = 118, roof = 100, bubble, gathers }: Site) {
  const name = String(id);
  const size = { width: 208 * scale, height: top + NAME };
  return (
    <node name={name} x={x} y={y} {...size} anchorY={NAME / size.height}>
      <CityItem
        dragonBones={at(`/figures/${name}`, Spine)}
        caption={at('spBG/name', RichText)}
        plate={at('spBG/plate')}
        newsMark={at('sp')}
        suoBG={at('suoBG')}
        host={id === 1 ? at('host') : null}
        header={id === 1 ? at('host/header', Sprite) : null}
        nameLabel={id === 1 ? at('host/name', Label) : null}
      />
      <Picture name="suoBG" image="home/locked" y={75 * scale} scale={scale} active={false} />
      <node name="spBG" y={roof} {...size} anchorY={(NAME + roof) / size.height}>
        <Picture name="plate" image="home/name" y={-6 - roof} />
        <Text
          name="name"
          look="picture"
          rich
          size={18}
          y={-6 - roof}
          textKey={id === GATE ? gateName : undefined}
        />
      </node>
      <RedDot name="sp" y={10} scale={0.85} />
      {id === 1 && <Conqueror />}
      {bubble && (
        <Bubble name="sunSprite" y={120 * scale} scale={0.88} {...bubble}>
          {gathers && <FillRing />}
        </Bubble>
      )}
      <Bubble
        name="freeSpeed"
        x={-148}
        y={roof + 46}
        image="home/bubble"
        click={call(contentFirst, 'onClickFreeSpeedUp', name)}
      >
        <Picture name="sprite2" y={52} />
      </Bubble>
      <Bubble name="helpingSprite" y={120 * scale} click={call(contentFirst, 'onClickHelp', name)}>
        <node name="ui_bg104_2">
          <Picture name="icon" anchorY={0} />
        </node>
      </Bubble>
    </node>
  );
}

/** A mark over a building that can be tapped, with its tip below. It is hidden until there is a reason for it. */
function Bubble({
  image = '',
  click,
  children,
  ...place
}: NodeAttributes & { image?: string; click: Call; children?: Children }) {
  return (
    <node width={84} height={94} anchorY={0} active={false} {...place}>
      <Sprite image={image} />
      <Button click={[click]} />
      {children}
    </node>
  );
}

/** Shows round a bubble how full the building's store is. */
function FillRing() {
  return (
    <node name="ring" y={52} active={false}>
      <ResCollectProgress ring={at('full', Sprite)} />
      <Picture image="home/collect_track" />
      <Picture name="full" image="home/collect_ring" />
    </node>
  );
}

/** The head of whoever holds the player captive. */
function Conqueror() {
  return (
    <node name="host" x={118} y={28} width={76} height={84} active={false}>
      <Button click={[call(CityItem, 'open_host_box')]} />
      <Picture image="home/host" />
      <Picture name="header" y={2} width={46} height={46} />
      <Text name="name" look="picture" size={16} y={-50} width={110} height={22} />
    </node>
  );
}
