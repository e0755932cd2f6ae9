import { Branch } from './records';
import { type TechLinkGroup, techInfoLayer } from './techInfoLayer';

/** The tree of the conquest. */
export class techZcInfoLayer extends techInfoLayer {
  override readonly NodeType = Branch.conquest;

  override getLinkData(): readonly TechLinkGroup[] {
    return [
      { Items: range(0, 13), Ids: [900101] },
      { Items: range(14, 20), Ids: [900305] },
      { Items: [21], Ids: [900705] },
      { Items: range(22, 35), Ids: [901001] },
      { Items: range(36, 42), Ids: [901205] },
      { Items: [43], Ids: [901605] },
    ];
  }
}

function range(first: number, last: number): number[] {
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}
