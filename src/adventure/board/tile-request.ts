import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { GameReplies, RequestRecord } from '../../core/records';
import type { CopyLogic2 } from './CopyLogic2';

/** Where the figure stands and how it came there: the server decides by that. */
export function placeOf({ _curId, _passways }: CopyLogic2): { Id: number; Pass: string } {
  return { Id: _curId, Pass: JSON.stringify(_passways) };
}

/**
 * Asks for what happens on a tile. A refusal, or an answer that tells nothing, ends that, so that the board never stays
 * locked; then this gives null. Whoever has left the board goes on with something else, and only `hear` gets the answer.
 */
export async function askTile<Action extends keyof GameReplies & number>(
  board: CopyLogic2,
  request: RequestRecord<Action>,
  hear?: (data: GameReplies[Action]) => void,
): Promise<GameReplies[Action] | null> {
  const { ErrorCode, Data } = await Scut.ask(request);
  if (ErrorCode === 0) hear?.(Data);
  if (!board.exists) return null;
  if (ErrorCode === 0 && Object.keys(Data ?? {}).length > 0) return Data;
  giveUp(board);
  return null;
}

/** Ends what happens on a tile for nothing, and asks the server how things are. */
export function giveUp(board: CopyLogic2): void {
  CommonData._copyLeftStep = 0;
  board.endEvent({ isLeaving: true });
  board.reload();
}
