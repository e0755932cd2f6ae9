import { Clips, clip, type NodeAttributes, Sprite } from '#engine';

const turn = clip('turn', { 0: { angle: 0 }, 4: { angle: -360 } }, { loop: true });

/** Turns while something is being researched. */
export function Gear(place: NodeAttributes) {
  return (
    <node {...place}>
      <Sprite image="home/tech/researching" />
      <Clips clips={[turn]} playOnShow />
    </node>
  );
}
