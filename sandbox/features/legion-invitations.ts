import type { RedItems } from '../../src/core/records';
import type { PlayerCall } from '../handlers';
import { wordsIn } from '../protocol';
import type { Player } from '../state';
import { hasRoom, isFit, type Legion, leaderOf, legionsAround } from './memberships';
import { findNeighbour } from './neighbours';
import { powerOf, totalPower } from './power';

/** A legion of the neighbourhood asks whoever has made a start. */
const invitedFrom = 7;

export function redDots(call: PlayerCall): Pick<RedItems, 'GroupInvite'> {
  const legion = invitingLegion(call);
  if (!legion) return {};
  const { id, short, name, flag } = legion;
  const GroupInvite = {
    Id: id,
    AbbName: wordsIn(call.language, short),
    GroupName: wordsIn(call.language, name),
    ImgId: flag,
  };
  return { GroupInvite };
}

export function invitingLegion(call: PlayerCall): Legion | undefined {
  const { person, membership } = call.player;
  if (person.Level < invitedFrom || person.GroupId || membership.refusalDay === person.day) return;
  return legionsAround(call).find(
    (legion) => !legion.terms.isChecked && hasRoom(legion) && isWanted(call.player, legion),
  );
}

/** Neighbours invite whoever comes along; players who lead have said whom they want. */
function isWanted(player: Player, legion: Legion): boolean {
  return isLedByNeighbour(legion) || isFit(legion, player.person.Level, totalPower(powerOf(player)));
}

export function isLedByNeighbour(legion: Legion): boolean {
  return findNeighbour(leaderOf(legion)?.id ?? 0) !== undefined;
}

export function refuseInvitation({ person, membership }: Player): void {
  membership.refusalDay = person.day;
}
