import type { Privilege } from '../../src/shops/vip/records';
import { table } from '../rows';
import { privileges } from '../tables/VIPInfoData';
import type { Person } from './person';

/** What a player's VIP level adds to something, in the unit in which he is told of it. */
export function privilegeOf({ VipLv }: Pick<Person, 'VipLv'>, kind: keyof typeof privileges): number {
  const list: Privilege[] = JSON.parse(table('VIPLevelData')[VipLv]?.infolist ?? '[]');
  return list.find(({ privilege }) => privilege === privileges[kind].id)?.value ?? 0;
}
