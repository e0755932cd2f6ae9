import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';

/** "[兵团]名字": a name behind the short name of the legion, which may be its own. Plain text. */
export function nameWithLegion({ AbbName, Name }: { AbbName?: string; Name: string }): string {
  return AbbName ? `[${AbbName}]${Name}` : Name;
}

/** "会员3" */
export function vipTitle(vipLevel: number): string {
  return phrase(['会员', '會員', 'VIP ']) + vipLevel;
}

/** Players count as online for so many seconds after their last request. */
const ONLINE = 300;

export function isOnline(lastAccess: number): boolean {
  return CommonData.get_server_CurTime() - lastAccess <= ONLINE;
}

/** "在线" or "5分钟前", as rich text: when somebody was last in the game. `online` is the colour of those who are. */
export function lastSeen(lastAccess: number, online = '#81ff3d'): string {
  if (isOnline(lastAccess)) {
    return CommonData.replaceStr('<color={0}>{1}</color>', online, phrase('associationScene.inzx'));
  }
  const [count, unit] = howLong(CommonData.get_server_CurTime() - lastAccess);
  const values = [Math.floor(count), phrase(unit), phrase('associationScene.qian')];
  return CommonData.replaceStr('<color=#bec1c2>{0}{1}{2}</color>', ...values);
}

function howLong(seconds: number) {
  if (seconds <= 3600) return [seconds / 60, 'associationScene.minu'] as const;
  if (seconds <= 86400) return [seconds / 3600, 'RobParkingScene.xshi'] as const;
  return [seconds / 86400, 'prefab.ts39'] as const;
}
