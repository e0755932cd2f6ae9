import { monsters } from '../monsters';
import { keyed, type Rows, type WriteText } from './write';

/** Every kind of monster lives somewhere in the wild. */
export function StationMonsterData(text: WriteText): Rows<'StationMonsterData'> {
  const row = (Id: number) => ({
    Id,
    nameid: text(...monsters.get(Id)!.name),
    pic: `zhudiyeguai_${Id}`,
  });
  return keyed('Id', [...monsters.keys()].map(row));
}
