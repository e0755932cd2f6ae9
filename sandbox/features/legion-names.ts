import type { Words } from '../../src/texts/section';
import { Refusal } from '../protocol';
import { flagCount } from '../resources/pictures/signs';
import { type Legion, legionsAround, type Onlooker } from './memberships';
import { widthOf } from './roles';

/** What a notice or a declaration can hold. */
export const textLength = 200;

/** Only one legion of a server has a name; `own` may keep its. */
export function checkName(onlooker: Onlooker, name: string, own?: Legion): void {
  checkText(name, 16, ['兵团名称', '兵團名稱', 'the name of the legion']);
  const isTaken = legionsAround(onlooker).some(
    (legion) => legion !== own && legion.name.some((one) => one.toLowerCase() === name.toLowerCase()),
  );
  if (isTaken) throw new Refusal('兵团名称已被使用');
}

export function checkShortName(short: string): void {
  checkText(short, 6, ['兵团简称', '兵團簡稱', 'the short name']);
}

/** Two half-width characters take the room of a full-width one. The words say what the text is. */
function checkText(text: string, widest: number, [zh, zhTw, en]: Words): void {
  if (!text) throw new Refusal([`请输入${zh}`, `請輸入${zhTw}`, `Enter ${en}`]);
  if (/\p{C}/u.test(text))
    throw new Refusal([
      `${zh}含有不能使用的字符`,
      `${zhTw}含有不能使用的字元`,
      `Some characters are not allowed in ${en}`,
    ]);
  if (widthOf(text) > widest) throw new Refusal([`${zh}太长`, `${zhTw}太長`, `Too long for ${en}`]);
}

export function checkFlag(flag: number): void {
  if (flag < 1 || flag > flagCount) throw new Refusal('没有这面旗帜');
}
