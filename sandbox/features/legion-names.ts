import { Refusal } from '../protocol';
import { flagCount } from '../resources/pictures/signs';
import { type Legion, legionsAround, type Onlooker } from './memberships';
import { widthOf } from './roles';

/** What a notice or a declaration can hold. */
export const textLength = 200;

/** Two half-width characters take the room of a full-width one. */
const widest = { name: 16, short: 6 };

/** Only one legion of a server has a name; `own` may keep its. */
export function checkName(onlooker: Onlooker, name: string, own?: Legion): void {
  checkText(name, widest.name);
  const isTaken = legionsAround(onlooker).some(
    (legion) => legion !== own && legion.name.some((one) => one.toLowerCase() === name.toLowerCase()),
  );
  if (isTaken) throw new Refusal('兵团名称已被使用');
}

export function checkShortName(short: string): void {
  checkText(short, widest.short);
}

function checkText(text: string, most: number): void {
  if (!text) throw new Refusal('请输入兵团名称');
  if (/\p{C}/u.test(text)) throw new Refusal('名字含有不能使用的字符');
  if (widthOf(text) > most) throw new Refusal('名字太长');
}

export function checkFlag(flag: number): void {
  if (flag < 1 || flag > flagCount) throw new Refusal('没有这面旗帜');
}
