import { ItemId } from '../../src/core/tables/ids';
import type { NoticeFlags } from '../../src/social/settings/preferences';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { give, pay } from './goods';
import { playerRecord } from './person';
import { checkNewName } from './roles';

declare module '../state' {
  interface Player {
    settings: {
      notices: NoticeFlags;
      /** The gift codes that the player has used. */
      codes: string[];
    };
  }
}

export const newPlayer = () => ({ settings: { notices: { Meal: 0, Slave: 0 }, codes: [] } });

/** Good once for every player. A mail tells it. */
export const giftCode = 'SUNFLOWER8';

const gifts = [
  { Id: ItemId.diamonds, Count: 100 },
  { Id: 20501, Count: 1 },
];

export const game: GameHandlers = {
  /** Which notices the player wants; without fields only asks. */
  1015: ({ fields, player }) => {
    const { notices } = player.settings;
    notices.Meal = fields.number('Meal', notices.Meal);
    notices.Slave = fields.number('Slave', notices.Slave);
    return notices;
  },

  2057: ({ fields, state, player, time }) => {
    const name = fields.text('NickName').trim();
    checkNewName(state, player, name);
    pay(player, { Money: 100 });
    player.person.NickName = name;
    return playerRecord(player, time);
  },

  2156: ({ fields, state, player, time }) => {
    const code = fields.text('SNCode').trim().toUpperCase();
    if (code !== giftCode) throw new Refusal('兑换码无效');
    if (player.settings.codes.includes(code)) throw new Refusal('兑换码已经使用过了');
    player.settings.codes.push(code);
    give(state, player, gifts);
    return { Player: playerRecord(player, time), Items: gifts };
  },
};
