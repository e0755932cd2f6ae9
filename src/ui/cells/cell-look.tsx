import { Button, Clips, call, clip, type NodeAttributes, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { Cell } from './Cell';

// What the layouts of cells have in common. All sizes are for a cell of 100 units.

/** A cell as part of another layout: which class fills it, how large it is, and where it stands. */
export interface CellAttributes<Type> extends NodeAttributes {
  as?: Type;
  size?: number;
}

/** How monsters attack: physical and magic. */
export const attackKinds = ['ui/physical', 'ui/magic'];

/** The frames of items and monsters, from common to precious. */
export const frames = ['ui/frame_1', 'ui/frame_2', 'ui/frame_3', 'ui/frame_4'];

/** Frames a cell that the player has chosen. */
export function SelectMark({ size = 100, ...place }: NodeAttributes & { size?: number }) {
  return (
    <node name="selSp" active={false} width={size + 10} height={size + 10} {...place}>
      <Sprite image="ui/select_frame" />
      <Picture
        image="ui/check_mark"
        x={size * 0.32}
        y={size * 0.32}
        width={size * 0.44}
        height={size * 0.44}
      />
    </node>
  );
}

export function NewMark({ size = 100, ...place }: NodeAttributes & { size?: number }) {
  return (
    <Picture
      name="newpic"
      image="ui/new_mark"
      active={false}
      x={size * 0.37}
      y={size * 0.44}
      width={size * 0.36}
      height={size * 0.2}
      {...place}
    />
  );
}

/** The level of a monster, "level", on a dark ground. */
export function LevelStrip({ size }: { size: number }) {
  return (
    <node name="labelBG" y={-size * 0.24} width={size * 0.76} height={size * 0.2}>
      <Sprite image="ui/veil" />
      <Text name="level" look="picture" size={size * 0.17} width={size * 0.7} height={size * 0.2} />
    </node>
  );
}

/** Lies on a dead monster. */
export function DeadMark({ size }: { size: number }) {
  return (
    <node name="die" active={false} width={size * 0.78} height={size * 0.78}>
      <Sprite image="ui/veil" />
      <Picture image="ui/dead" width={size * 0.6} height={size * 0.6} />
    </node>
  );
}

const attacks = clip(
  'monsterItemxxAnimation',
  { 0: { scale: 1, opacity: 255 }, 0.4: { scale: 1.12, opacity: 150 }, 0.8: { scale: 1, opacity: 255 } },
  { loop: true },
);

/** Shines around the monster whose turn it is. */
export function AttackMark({ size }: { size: number }) {
  return (
    <node name="xxSprite" active={false} width={size + 12} height={size + 12}>
      <Sprite image="ui/select_frame" />
      <Clips clips={[attacks]} playOnShow />
    </node>
  );
}

/** Takes the taps on the whole cell, on top of all else. */
export function TapArea({ size = 100, ...place }: NodeAttributes & { size?: number }) {
  return (
    <node name="btn" active={false} width={size} height={size} {...place}>
      <Button click={[call(Cell, 'click_ok_button')]} zoom={1} />
    </node>
  );
}

/** Six stars in a row, or their empty places. */
export function Stars({
  size = 14,
  empty = false,
  ...place
}: NodeAttributes & { size?: number; empty?: boolean }) {
  return (
    <node {...place}>
      {[0, 1, 2, 3, 4, 5].map((index) => (
        <Picture
          image={empty ? 'ui/star_empty' : 'ui/star'}
          x={(index - 2.5) * size * 0.95}
          width={size}
          height={size}
        />
      ))}
    </node>
  );
}
