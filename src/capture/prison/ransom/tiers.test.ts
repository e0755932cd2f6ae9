import { expect, test } from 'vitest';
import { tables } from '../../../core/tables/tables';
import { ransomTiers } from './tiers';

test.each([
  '[{Id:10004,Count:1000}]',
  "[{'Id' : 10004, 'Count': 1000}]",
  '[ { "Id":10004, "Count" :1000 } ]',
])('ransoms are read from %s', (EnvValue) => {
  Object.assign(tables, { ConstantData: { Yangguangshujin: { EnvValue } } });
  expect(ransomTiers(1)).toEqual([{ Id: 10004, Count: 1000 }]);
});
