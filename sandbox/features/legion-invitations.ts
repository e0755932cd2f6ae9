import type { RedItems } from '../../src/core/records';
import type { PlayerCall } from '../handlers';
import { wordsIn } from '../protocol';
import type { Player } from '../state';
import { hasRoom, type Legion, legionsAround } from './memberships';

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
  return legionsAround(call).find((legion) => !legion.terms.isChecked && hasRoom(legion));
}

export function refuseInvitation({ person, membership }: Player): void {
  membership.refusalDay = person.day;
}
