import type { GroupBasicData, LegionTech, LegionTechReply } from '../../src/legion/records';
import { Right } from '../../src/legion/records';
import { fate } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { constant, table } from '../rows';
import type { Player, State } from '../state';
import { legionTechs, topTechLevel } from '../tables/GroupTecData';
import { pay } from './goods';
import { demandRight } from './legion-rights';
import { basicData, contribute, strengthen, tellLegion } from './legions';
import { type Legion, legionOf } from './memberships';
import { playerRecord } from './person';

declare module '../state' {
  interface Player {
    /** When he will have regained all donations that he can keep. */
    donationsFull: number;
  }
}

declare module './memberships' {
  interface Legion {
    /** Set when somebody looks at them for the first time. */
    techs?: Techs;
  }
}

interface Techs {
  /** All that each has ever gained. */
  experience: Record<number, number>;
  recommended: number[];
}

const secondsForDonation = 3600;
/** The first level of a tech takes so much, each further one as much more. */
const experienceForLevel = 100;
const mostRecommended = 2;

export const newPlayer = (): Pick<Player, 'donationsFull'> => ({ donationsFull: 0 });

export const game: GameHandlers = {
  2171: techReply,

  /** Recommends the techs `Type`. */
  2174: (call) => {
    demandRight(call, Right.recommendation);
    const recommended = [...new Set(call.fields.numbers('Type'))];
    if (recommended.length > mostRecommended) throw new Refusal('最多选中两个科技');
    recommended.forEach(demandTech);
    techsOf(legionOf(call)).recommended = recommended;
    return techReply(call);
  },

  /** Donates `Id`, a row of `GroupDonateData`, for the tech `Type`. */
  2175: (call) => {
    const { fields, player, time } = call;
    const legion = legionOf(call);
    const tech = fields.number('Type');
    const donation = table('GroupDonateData')[fields.number('Id')];
    demandTech(tech);
    if (!donation) throw new Refusal('没有这种捐献');
    if (techOf(legion, tech).Level === topTechLevel) throw new Refusal('该科技已满级');
    if (donationsOf(player, time).Count === 0) throw new Refusal('捐献次数不足');
    pay(player, { [donation.costtype === 1 ? 'Coin' : 'Money']: donation.cost });
    player.donationsFull = Math.max(player.donationsFull, time) + secondsForDonation;
    raiseTech(legion, tech, donation.tecexp);
    strengthen(legion, donation.groupexp);
    contribute(call, donation.contribute);
    player.legionTechs = levelsOf(legion);
    return {
      ...techReply(call),
      GroupBasicData: basicData(call),
      Type: donation.rowid,
      Player: playerRecord(player, time),
    };
  },
};

/** Its techs help whoever is in the legion, for as long as he is. */
export function letTimePass(player: Player, _time: number, state: State): void {
  const legion = state.legions.find(({ id }) => id === player.person.GroupId);
  player.legionTechs = legion ? levelsOf(legion) : {};
}

/** Lit while the player regains no donations, as he cannot keep more. */
export function legionDots({ player, time }: PlayerCall): Pick<GroupBasicData, 'TecRed'> {
  return { TecRed: donationsOf(player, time).LeftTimeStamp === 0 };
}

/** A neighbour donates too: for what the leaders recommend, or for what he likes. */
export function donateAsNeighbour(legion: Legion, neighbour: number): void {
  const open = legionTechs.map(({ id }) => id).filter((id) => techOf(legion, id).Level < topTechLevel);
  const recommended = techsOf(legion).recommended.filter((id) => open.includes(id));
  const choice = recommended.length ? recommended : open;
  const tech = choice[Math.floor(choice.length * fate('tech', neighbour, legion.time))];
  if (tech) raiseTech(legion, tech, table('GroupDonateData')[1]!.tecexp);
}

function techReply(call: PlayerCall): LegionTechReply {
  const legion = legionOf(call);
  return {
    Items: legionTechs.map(({ id }) => techOf(legion, id)),
    TecRecoItems: techsOf(legion).recommended,
    ...donationsOf(call.player, call.time),
  };
}

/** One donation comes back in an hour. They are the player's own, whatever his legion. */
function donationsOf(
  { donationsFull }: Player,
  time: number,
): Pick<LegionTechReply, 'Count' | 'LeftTimeStamp'> {
  const missing = Math.ceil(Math.max(0, donationsFull - time) / secondsForDonation);
  return {
    Count: Number(constant('Juanxiancishu')) - missing,
    LeftTimeStamp: missing ? donationsFull - (missing - 1) * secondsForDonation : 0,
  };
}

/** Legions that were there before the players have come some way already. */
function techsOf(legion: Legion): Techs {
  legion.techs ??= {
    experience: Object.fromEntries(
      legionTechs.map(({ id }) => [id, Math.floor(legion.experience * fate('tech', legion.id, id) * 0.3)]),
    ),
    recommended: [],
  };
  return legion.techs;
}

function demandTech(tech: number): void {
  if (!legionTechs.some(({ id }) => id === tech)) throw new Refusal('没有这项科技');
}

function techOf(legion: Legion, TypeId: number): LegionTech {
  let CurExp = techsOf(legion).experience[TypeId] ?? 0;
  let Level = 0;
  for (; Level < topTechLevel && CurExp >= needOf(Level); Level += 1) CurExp -= needOf(Level);
  return { TypeId, Level, CurExp, NextExp: needOf(Level) };
}

function needOf(level: number): number {
  return experienceForLevel * (level + 1);
}

function levelsOf(legion: Legion): Record<number, number> {
  return Object.fromEntries(legionTechs.map(({ id }) => [id, techOf(legion, id).Level]));
}

function raiseTech(legion: Legion, id: number, amount: number): void {
  const before = techOf(legion, id).Level;
  const { experience } = techsOf(legion);
  experience[id] = (experience[id] ?? 0) + amount;
  const { Level } = techOf(legion, id);
  if (Level === before) return;
  const [zh, zhTw, en] = legionTechs.find((tech) => tech.id === id)!.name;
  tellLegion(legion, [
    `兵团科技“${zh}”升到了${Level}级`,
    `兵團科技「${zhTw}」升到了${Level}級`,
    `The legion has raised ${en} to level ${Level}`,
  ]);
}
