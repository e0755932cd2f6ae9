import type { Applications } from '../../src/legion/records';
import { Right } from '../../src/legion/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import type { State } from '../state';
import { demandRight, mayDo } from './legion-rights';
import { admit, type LegionLetter, writeTo } from './legions';
import { findMember, hasRoom, type Legion, legionOf, withdraw } from './memberships';
import { findNeighbour } from './neighbours';
import { personRecord } from './people';
import { playerRecord } from './person';
import { isAtAssociation } from './whereabouts';

const unwantedKept = 10;

export const game: GameHandlers = {
  /** Who wants to join. */
  2111: (call) => {
    demandRight(call, Right.applications);
    return applications(call);
  },

  /** Takes the applicants `Id` in, with `Type` 0 it turns them away. The older association sends a single one. */
  2112: (call) => {
    const { fields, state, player } = call;
    demandRight(call, Right.applications);
    const legion = legionOf(call);
    const ids = isAtAssociation(player) ? [fields.number('Id')] : fields.numbers('Id');
    const meant = legion.applicants.filter(({ id }) => ids.includes(id));
    if (ids.length > 0 && meant.length === 0) throw new Refusal('申请已经失效');
    const isWelcome = fields.number('Type') === 1;
    if (isWelcome && meant.length > 0 && !hasRoom(legion)) throw new Refusal('兵团人数已满');
    for (const { id } of meant) {
      if (!isWelcome) turnAway(state, legion, id);
      else if (hasRoom(legion)) accept(state, legion, id);
    }
    return applications(call);
  },
};

export function legionDots(call: PlayerCall): { ApplyRed: boolean } {
  const legion = legionOf(call);
  const member = findMember(legion, call.player.id);
  return { ApplyRed: !!member && legion.applicants.length > 0 && mayDo(member, Right.applications) };
}

export function accept(state: State, legion: Legion, id: number): void {
  admit(state, legion, id);
  writeTo(state, legion, id, accepted);
}

export function turnAway(state: State, legion: Legion, id: number): void {
  withdraw(legion, id);
  avoid(legion, id);
  writeTo(state, legion, id, refused);
}

/** A neighbour who was not wanted does not apply again soon. */
export function avoid(legion: Legion, id: number): void {
  if (findNeighbour(id)) legion.unwanted = [...legion.unwanted, id].slice(-unwantedKept);
}

const accepted: LegionLetter = {
  title: ['欢迎加入兵团', '歡迎加入兵團', 'Welcome to the legion'],
  text: [
    '“{0}”接受了您的申请，伙伴们在兵团里等您！',
    '「{0}」接受了您的申請，夥伴們在兵團裡等您！',
    '"{0}" has taken you in. Everybody is waiting for you there!',
  ],
};
const refused: LegionLetter = {
  title: ['兵团申请没有通过', '兵團申請沒有通過', 'About your application'],
  text: [
    '“{0}”这次没有接受您的申请。别的兵团也很热闹！',
    '「{0}」這次沒有接受您的申請。別的兵團也很熱鬧！',
    '"{0}" has not taken you in this time. Other legions are good company, too!',
  ],
};

function applications(call: PlayerCall): Applications {
  const GAItem = legionOf(call).applicants.map(({ id }) => {
    const { UserId, Name, Level, RivalCE, HeadPic, HeadId } = personRecord(call, id);
    return { UserId, Name, Level, CE: RivalCE, HeadPic, HeadId };
  });
  return { GAItem, Player: playerRecord(call.player, call.time) };
}
