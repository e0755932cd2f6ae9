import { isSameTile, type Tile } from '#engine';
import { Latest } from '../../../core/common/Latest';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { NO_CODE } from '../../../core/net/codes';
import { Scut } from '../../../core/net/Scut';
import type { GameReplies, RequestRecord } from '../../../core/records';
import { celebrate } from '../../../ui/rewards/celebrate';
import type { WarMapItem } from '../records';
import type { LegionMap } from './LegionMap';

/** A step, monsters, a fight with them, chest, crystal, its powers, who stands there, to join him, a mine, a fight with others. */
type TileAction = 2180 | 2186 | 2187 | 2188 | 2189 | 2190 | 2191 | 2192 | 2193 | 2213;

type Use<Action extends TileAction> = (
  data: GameReplies[Action],
  tile: Tile,
  item: WarMapItem | null,
) => void;

/** After these the map looks different. */
const changes: readonly TileAction[] = [2180, 2187, 2188, 2190, 2192, 2213];

/**
 * Asks the server about one tile at a time. A reply belongs to the tile that it was asked for and to what stood there
 * then, whatever the player has tapped meanwhile. Whoever has left the map is only told what he has won there.
 */
export class TileRequests {
  private readonly uses = new Map<TileAction, Use<TileAction>>();
  private readonly requests = new OneAtATime();
  private readonly replies = new Latest();
  /** Where the player wants to go, until he is told what has come of it. */
  private goal: Tile | null = null;
  private readonly returns = new OneAtATime();

  constructor(private readonly map: LegionMap) {}

  /** Says who gets the replies to an action. */
  hear<Action extends TileAction>(action: Action, use: Use<Action>): void {
    this.uses.set(action, use as Use<TileAction>);
  }

  /** Leads the player back to the city. */
  goHome(): Promise<void> {
    return this.returns.run(() => Scut.send({ ActionId: 2208 }));
  }

  /** Replies that are still to come find nobody. */
  forget(): void {
    this.replies.forget();
  }

  /** Whether the player may be on a tile because he has wanted to: on a slow line that shows before he is told. */
  mayLeadTo(tile: Tile): boolean {
    return this.returns.isBusy || (this.goal !== null && isSameTile(this.goal, tile));
  }

  ask<Action extends TileAction>(
    action: Action,
    tile: Tile,
    more: Partial<RequestRecord<Action>> = {},
  ): Promise<void> {
    if (this.returns.isBusy) return Promise.resolve();
    const request = { ...more, ActionId: action, X: tile.x, Y: tile.y } as RequestRecord<Action>;
    return this.requests.run(async () => {
      if (changes.includes(action)) this.goal = tile;
      const isNewest = this.replies.begin();
      const item = this.map.things.itemOn(tile);
      const { ErrorCode } = await Scut.send(request, (data) => {
        if (!this.map.exists || !isNewest()) {
          const loot = action === 2188 ? (data as GameReplies[2188]) : null;
          if (loot) celebrate(this.map, loot.GetGoods, loot);
          return;
        }
        if (changes.includes(action)) this.map.countDeed();
        this.uses.get(action)?.(data, tile, item);
      });
      const isTold = isNewest() && ErrorCode !== NO_CODE;
      if (isTold) this.goal = null;
      // The tile is not as the player sees it: somebody has walked on, or the figure is elsewhere by now.
      if ((!isTold || ErrorCode !== 0) && this.map.exists) this.map.refresh();
    });
  }
}
