/*
 * Puts the portal on the map, lists the legions whose grounds can be visited, and sends the player
 * there. Travelling changes `journey.ground`, from which `groundOf` tells whose land the player is
 * on.
 */
import { isSameTile } from '../../src/engine/tiles/hexes';
import { neighboursOf } from '../../src/legion/ground/map/neighbours';
import { type PortalEntry, Thing, type WarMapItem } from '../../src/legion/ground/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { decode, Refusal, wordsIn } from '../protocol';
import { tilesWith } from '../resources/maps/legion-ground';
import { groundOf } from './ground-land';
import { makeRoom, newThing } from './grounds';
import { summaryOf } from './legions';
import { legionOf, legionsAround } from './memberships';

/* The portal that leads from a legion's ground to the others. */

const [portal = { x: 0, y: 0 }] = tilesWith('P');

export const groundThings = (): WarMapItem[] => [newThing(portal, Thing.portal, {})];

export const game: GameHandlers = {
  2206: (call) => ({ Items: legionsElsewhere(call) }),

  /** The legions with such a name. */
  2211: (call) => {
    // Case and outer spaces don't count. An empty text is part of every name, so it finds all the
    // legions listed.
    const text = decode(call.fields.text('GroupIdName')).trim().toLowerCase();
    const isMeant = ({ AbbName, GroupName }: PortalEntry) =>
      [AbbName, GroupName].some((name) => name.toLowerCase().includes(text));
    return { Items: legionsElsewhere(call).filter(isMeant) };
  },

  /** Goes to the ground of the legion `GroupId`, and comes out of its portal. */
  2207: (call) => {
    const { fields, player } = call;
    const own = legionOf(call).id;
    const ground = legionsAround(call).find(({ id }) => id === fields.number('GroupId'))?.id;
    if (!ground) throw new Refusal('兵团已经解散了');
    // The player has to stand on a tile next to the portal, since things on the map can't be
    // walked through.
    if (!neighboursOf(player.journey).some((tile) => isSameTile(tile, portal)))
      throw new Refusal('那里太远了');
    // 0 means the own ground: `groundOf` then falls back to the player's `GroupId`. Storing the
    // legion's own id would tie the player to that ground even after a change of legion.
    player.journey.ground = ground === own ? 0 : ground;
    makeRoom(call);
    return null;
  },
};

function legionsElsewhere(call: PlayerCall): PortalEntry[] {
  // Leaves out the ground where the player is now, not the player's own legion. While visiting,
  // the own legion is therefore listed, as the way home. Legions without members don't appear.
  return legionsAround(call)
    .filter(({ id, members }) => id !== groundOf(call.player) && members.length > 0)
    .map((legion) => {
      const { ImgId, GroupName, LeaderName, CE } = summaryOf(call, legion);
      return {
        GroupId: legion.id,
        ImgId,
        AbbName: wordsIn(call.language, legion.short),
        GroupName,
        LeaderName,
        CE,
      };
    });
}
