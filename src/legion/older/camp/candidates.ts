import type { Candidate } from '../records';

/** The tutorial hires out one of these, so it finds them first among equals. */
const TAUGHT = [10017, 10013, 10002];

/** The strongest first. */
export function sortCandidates(candidates: readonly Candidate[], isTutorial: boolean): Candidate[] {
  const isOther = ({ MonsterId }: Candidate): number => Number(isTutorial && !TAUGHT.includes(MonsterId));
  return candidates.toSorted(
    (one, other) =>
      other.Level - one.Level ||
      other.Star - one.Star ||
      other.pro - one.pro ||
      isOther(one) - isOther(other) ||
      one.MonsterId - other.MonsterId,
  );
}
