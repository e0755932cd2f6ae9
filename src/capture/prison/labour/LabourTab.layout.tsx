import { fengpeiLayer as FengpeiLayer } from './fengpeiLayer';
import { prisonLayer2 as PrisonLayer2 } from './prisonLayer2';

/** Stands in the middle of the prison's panel, below its tabs: 800 wide and 410 high. */
export function LabourTab() {
  return (
    <node name="prisonLayer2" active={false}>
      <PrisonLayer2 />
    </node>
  );
}

/** Covers the prison. */
export function CaptivePicker() {
  return (
    <node name="fengpeiLayer" active={false}>
      <FengpeiLayer />
    </node>
  );
}
