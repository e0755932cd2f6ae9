/** What is seen where the blows of monsters land, for those that leave more than a plain flash. */
const marks: Record<string, readonly number[]> = {
  hit_blade: [10032, 10040],
  hit_claw: [10004, 10022, 10038, 10043, 10044, 60104],
  hit_wing: [10013],
  hit_fire: [10014, 10017, 10018, 10027, 10030, 60001],
  hit_ice: [10023, 10034, 10051],
  hit_storm: [10016, 10024, 10025, 10041, 70004],
  hit_poison: [10012, 10028, 10029],
  hit_leaf: [10006, 10015, 10020],
  hit_ink: [10003, 10035],
  hit_dream: [10009, 10010, 10031, 10033],
};

export function hitOf(monster: number): string {
  return Object.keys(marks).find((name) => marks[name].includes(monster)) ?? 'hit_common';
}

/** What a monster's attack sounds like. */
export function soundOf(slot: 'normal' | 'star', monster: number, reach: 'near' | 'far'): string {
  const mark = hitOf(monster);
  const isPlain = slot === 'star' || mark === 'hit_common';
  return isPlain ? `${slot}_${reach}` : mark.replace('hit', slot);
}

/** What monsters show while their star skill is announced, unless it is its beginning. */
const highlights: Record<number, readonly string[]> = {
  10001: ['skill2', 'skill3'],
  10002: ['skill2', 'skill3'],
  10004: ['skill2'],
  10007: ['skill2'],
  10014: ['skill2'],
  10018: ['skill2'],
  10022: ['skill2', 'skill3'],
  10025: ['skill2'],
  10027: ['skill2'],
  10029: ['skill2'],
  10030: ['skill3'],
  10032: ['skill3'],
  10033: ['skill3'],
  10043: ['skill2'],
};

export function highlightsOf(monster: number): readonly string[] {
  return highlights[monster] ?? [];
}
