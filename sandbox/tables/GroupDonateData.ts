/*
 * Builds three fixed donation rows, keyed by rowid, that each set a price against the tecexp,
 * groupexp and contribute it yields.
 */
import { keyed, type Rows, type WriteText } from './write';

/** What members give for their legion's techs: sun, or diamonds. */
export function GroupDonateData(text: WriteText): Rows<'GroupDonateData'> {
  // A cost can only be read together with its costtype: 3000 in the first row is sun, 20 in the
  // second is diamonds.
  return keyed('rowid', [
    {
      rowid: 1,
      nameid: text('阳光捐献', '陽光捐獻', 'A Basket of Sunshine'),
      tecexp: 10,
      groupexp: 10,
      contribute: 10,
      costtype: 1,
      cost: 3000,
    },
    {
      rowid: 2,
      nameid: text('钻石捐献', '鑽石捐獻', 'A Few Diamonds'),
      tecexp: 30,
      groupexp: 20,
      contribute: 30,
      costtype: 2,
      cost: 20,
    },
    {
      rowid: 3,
      nameid: text('倾囊相助', '傾囊相助', 'A Full Chest'),
      tecexp: 100,
      groupexp: 60,
      contribute: 100,
      costtype: 2,
      cost: 60,
    },
  ]);
}
