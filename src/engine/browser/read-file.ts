import { goOnWaiting } from '../platform/bring';

/** Reads an answer piece by piece, by which a slow line is told from a silent one. */
export async function readFile(answer: Response): Promise<Blob> {
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  const reader = answer.body?.getReader();
  for (let next = await reader?.read(); next?.value; next = await reader?.read()) {
    pieces.push(next.value);
    goOnWaiting();
  }
  return new Blob(pieces, { type: answer.headers.get('content-type') ?? '' });
}
