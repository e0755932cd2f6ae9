import { Arrange, at, type Call, type NodeAttributes, Toggle, ToggleGroup } from '#engine';
import { Picture } from '../../ui/look';
import { flagCount, flagPicture } from '../emblem';

/** All flags, of which a legion has one: a `ToggleGroup` on the node, with as many in a row as its width holds. */
export function FlagChoice({ choose, ...place }: NodeAttributes & { width: number; choose?: Call }) {
  return (
    <node name="flags" {...place}>
      <ToggleGroup change={choose ? [choose] : []} />
      <Arrange as="grid" gapX={4} gapY={8} fits />
      {Array.from({ length: flagCount }, (_, index) => (
        <node name={String(index + 1)} width={74} height={90}>
          <Toggle mark={at('mark')} on={index === 0} />
          <Picture name="mark" image="ui/row_selected" width={76} height={92} />
          <Picture image={flagPicture(index + 1)} width={64} height={64} />
        </node>
      ))}
    </node>
  );
}
