import { store } from '#engine';
import { state, type UserSpeed } from './state';

// How the players of this device like their battles

/** 1 is normal speed. Each user has their own. */
export function getBattleSpeed(): number {
  const userId = currentUser();
  if (state._battleSpeed?.userId === userId) return state._battleSpeed.speed;
  const stored = readSpeeds().find((entry) => entry.userId === userId);
  if (stored) state._battleSpeed = stored;
  else setBattleSpeed(1);
  return stored?.speed ?? 1;
}

export function setBattleSpeed(speed: number): void {
  const userId = currentUser();
  state._battleSpeed = { userId, speed };
  const others = readSpeeds().filter((entry) => entry.userId !== userId);
  store.set('battleSpeed', JSON.stringify([...others, state._battleSpeed]));
}

function currentUser(): number {
  return state._playerInfo?.UserId ?? 0;
}

function readSpeeds(): UserSpeed[] {
  try {
    const speeds: unknown = JSON.parse(store.get('battleSpeed') ?? '[]');
    return Array.isArray(speeds) ? speeds.filter(isUserSpeed) : [];
  } catch {
    // Damaged: everybody chooses anew.
    return [];
  }
}

function isUserSpeed(entry: Partial<UserSpeed> | null): entry is UserSpeed {
  return typeof entry?.userId === 'number' && typeof entry.speed === 'number';
}

/** Always off in the tutorial's first battle and in those of the developer console. */
export function getAutoBattle(): boolean {
  const inTutorial = state._guidBig === 2 && state._guidSmall === 10;
  return !inTutorial && !state._isInBattleTest && store.get('autoBattle') === '1';
}

export function setAutoBattle(on: boolean): void {
  store.set('autoBattle', on ? '1' : '0');
}
