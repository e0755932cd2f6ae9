import type { BuildingInfo, GoodsEntry } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { allRows, constant, table } from '../rows';
import type { Player, State } from '../state';
import { sendMail } from './mail';
import { hasRole } from './person';

declare module '../state' {
  interface Player {
    vip: {
      /** All that was ever gained. */
      experience: number;
      /** Days in a row on which the player has come, up to `day`. */
      days: number;
      day: number;
      /** The day on which he was told of that. */
      toldOn: number;
    };
  }
}

export const newPlayer = () => ({ vip: { experience: 0, days: 0, day: 0, toldOn: 0 } });

/** What the VIP panel promises. */
export const experienceForCoupon = 10;

export const game: GameHandlers = {
  2244: ({ player: { person, vip } }) => ({
    VipLv: person.VipLv,
    VipExp: vip.experience - experienceUpTo(person.VipLv),
    Exp: vip.experience,
  }),
};

/** Those who come every day gain experience by it. */
export function letTimePass(player: Player, time: number, state: State): void {
  const { vip, person } = player;
  if (vip.day === person.day || !hasRole(player)) return;
  vip.days = vip.day === person.day - 1 ? vip.days + 1 : 1;
  vip.day = person.day;
  const gains: number[] = JSON.parse(constant('DailyVIPExpGet'));
  gainVipExperience({ state, player, time }, gains[Math.min(vip.days, gains.length) - 1] ?? 0);
}

/** Levels rise by it, and each brings its gift. */
export function gainVipExperience(
  { state, player, time }: Pick<PlayerCall, 'state' | 'player' | 'time'>,
  amount: number,
): void {
  const { vip, person } = player;
  vip.experience += amount;
  for (const next = () => table('VIPLevelData')[person.VipLv + 1]; next(); ) {
    if (vip.experience < experienceUpTo(person.VipLv + 1)) return;
    person.VipLv += 1;
    const level = person.VipLv;
    const goods: GoodsEntry[] = JSON.parse(table('VIPLevelData')[level]!.getgoods);
    sendMail(state, player, time, {
      title: [`${level}级会员礼包`, `${level}級會員禮包`, `Your gift for VIP level ${level}`],
      text: [
        `您已成为${level}级会员，请收下这份礼物！`,
        `您已成為${level}級會員，請收下這份禮物！`,
        `You have reached VIP level ${level}. Here is its gift!`,
      ],
      goods,
    });
  }
}

function experienceUpTo(level: number): number {
  const rows = allRows('VIPLevelData').filter(({ rowid }) => rowid <= level);
  return rows.reduce((sum, { value }) => sum + value, 0);
}

/** Tells the player once a day what his days in a row bring; a new one hears of it when the tutorial is over. */
export function vipDays({ vip, person }: Player): Pick<BuildingInfo, 'IsVipSignIn' | 'VipSignIn'> {
  return { IsVipSignIn: Number(vip.toldOn === person.day), VipSignIn: vip.days };
}

export function hear({ player }: PlayerCall, action: number): void {
  if (action === 2001 && player.tutorial.done) tellVipDays(player);
}

export function tellVipDays({ vip, person }: Player): void {
  vip.toldOn = person.day;
}
