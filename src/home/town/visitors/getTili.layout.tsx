import { at, Button, call, Spine } from '#engine';
import { Picture } from '../../../ui/look';
import { getTili as GetTili } from './getTili';

/** The visitor with the stamina. He stands on the town's square. */
export function StaminaVisitor() {
  return (
    <node name="lingqutili" active={false} x={1200}>
      <GetTili bone={at('bone', Spine)} tili={at('tili')} />
      <node name="bone">
        <Spine path="home/visitor/visitor" />
      </node>
      <node name="tili" active={false} anchorY={0} width={160} height={230}>
        <Button click={[call(GetTili, 'get_tili_btn')]} />
        <Picture image="home/bubble" x={66} y={104} />
        <Picture image="goods/ui_10002" x={66} y={109} width={54} height={54} />
      </node>
    </node>
  );
}
