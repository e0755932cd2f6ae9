import type { Tile } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { GameReplies, RequestRecord } from '../../../core/records';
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
 * then, whatever the player has tapped meanwhile, and to nobody who has left the map.
 */
export class TileRequests {
  private readonly uses = new Map<TileAction, Use<TileAction>>();
  private readonly requests = new OneAtATime();

  constructor(private readonly map: LegionMap) {}

  /** Says who gets the replies to an action. */
  hear<Action extends TileAction>(action: Action, use: Use<Action>): void {
    this.uses.set(action, use as Use<TileAction>);
  }

  ask<Action extends TileAction>(
    action: Action,
    tile: Tile,
    more: Partial<RequestRecord<Action>> = {},
  ): Promise<void> {
    const request = { ...more, ActionId: action, X: tile.x, Y: tile.y } as RequestRecord<Action>;
    return this.requests.run(async () => {
      const item = this.map.things.itemOn(tile);
      const { ErrorCode } = await Scut.send(request, (data) => {
        if (!this.map.exists) return;
        if (changes.includes(action)) this.map.countDeed();
        this.uses.get(action)?.(data, tile, item);
      });
      // The tile is not as the player sees it: somebody has walked on, or the figure is elsewhere by now.
      if (ErrorCode !== 0 && this.map.exists) this.map.refresh();
    });
  }
}
