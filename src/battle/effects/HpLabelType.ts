/** Kinds of numbers and words that float over a unit. */
export const HpLabelType = {
  NOMAL: 0,
  CRIT: 1,
  BIGSKILL: 2,
  ADDHP: 3,
  MISS: 4,
  BIGCRIT: 5,
  Block: 6,
  /** Immune. */
  MianYi: 7,
} as const;

export type HpLabelKind = (typeof HpLabelType)[keyof typeof HpLabelType];
