import { Branch } from './records';
import { type TechLinkGroup, techInfoLayer } from './techInfoLayer';

/** The tree of the monsters. */
export class techGsInfoLayer extends techInfoLayer {
  override readonly NodeType = Branch.monsters;

  override getLinkData(): readonly TechLinkGroup[] {
    return [
      { Items: [0], Ids: [800101] },
      { Items: [4], Ids: [800201] },
      { Items: [1, 2, 3, 5, 6, 7], Ids: [800301, 800401] },
      { Items: [8], Ids: [800508] },
      { Items: [9, 10, 11, 17, 18, 19], Ids: [800601] },
      { Items: [12], Ids: [800701] },
      { Items: [20], Ids: [800801] },
      { Items: [13], Ids: [800901] },
      { Items: [21], Ids: [801001] },
      { Items: [14, 15, 16, 22, 23, 24], Ids: [801101, 801201] },
      { Items: [25, 26, 27, 31, 32, 33], Ids: [801301] },
      { Items: [28, 29, 30, 34, 35, 36], Ids: [801405, 801505] },
    ];
  }
}
