import type { Label } from '#engine';
import { phrase } from '../../../texts/phrases';
import { nameWithLegion } from '../../../ui/information/player-texts';
import { ListLayer } from '../../../ui/lists/ListLayer';
import { bladePay } from '../brackets';
import type { BladeRankingInfo, BladeRankRow } from '../records';
import type { UserSculpture } from '../UserSculpture';

/** The ranking of the blade arena, with a statue of the first one. */
export class bladeRankNode extends ListLayer<BladeRankRow> {
  /** The player's own place, and the diamonds and blade coins that it is paid. */
  rankLabel!: Label;
  ZsLabel!: Label;
  SumLabel!: Label;
  userSculpture!: UserSculpture;
  /** The first one's legion. */
  btName!: Label;

  initData(ranking: BladeRankingInfo): void {
    const { Rank, Items } = ranking;
    const [first] = Items;
    this.userSculpture.node.active = first !== undefined;
    if (first) this.userSculpture.initData({ ...ranking, NickName: first.Name, CE: first.CE }, 2);
    this.btName.text = phrase(['兵团:', '兵團:', 'Legion: ']) + legionOf(first);
    const { diamonds, coins } = bladePay(Rank);
    this.rankLabel.text = Rank;
    this.ZsLabel.text = diamonds;
    this.SumLabel.text = coins;
    this.setAllMonster(Items);
  }
}

function legionOf(player: BladeRankRow | undefined): string {
  if (!player?.GroupName) return phrase('AutoTrans.D3d3bb18');
  const { AbbName, GroupName } = player;
  return nameWithLegion({ AbbName, Name: GroupName });
}
