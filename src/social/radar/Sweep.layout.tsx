import { Align, DragonBones } from '#engine';

/** Covers the screen while a radar sweeps. */
export function Sweep({ name = 'sweep' }: { name?: string }) {
  return (
    <node name={name} active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <node name="radarBones">
        <DragonBones path="allBones/saomiaoTX/saomiaoTX" />
      </node>
    </node>
  );
}
