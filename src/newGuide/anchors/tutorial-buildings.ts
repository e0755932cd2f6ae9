/** The buildings whose unlocking the tutorial shows, by the names in its tables, and the item that unlocks each. */
export const tutorialBuildings = [
  { name: '主城', id: 1, part: 800001 },
  { name: '训练营', id: 4, part: 800008 },
  { name: '地牢', id: 7, part: 800004 },
  { name: '向日葵', id: 12, part: 800005 },
  { name: '伐木场', id: 13, part: 800007 },
  { name: '采石场', id: 14, part: 800006 },
  { name: '科研中心', id: 15, part: 800002 },
  { name: '试练塔', id: 16, part: 800003 },
] as const;

export const buildingUnLockConfig: Readonly<Record<number, number>> = Object.fromEntries(
  tutorialBuildings.map(({ id, part }) => [id, part]),
);

/** An entry for each of them, by its name with something around it. */
export function forBuildings<Entry>(
  name: (building: string) => string,
  entry: (building: (typeof tutorialBuildings)[number]) => Entry,
): Record<string, Entry> {
  return Object.fromEntries(tutorialBuildings.map((building) => [name(building.name), entry(building)]));
}
