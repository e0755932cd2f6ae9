/** How requests name what is to go faster: the construction of a building, or with 0 the research. */
export function workFields(building: number) {
  return { Type: building === 0 ? 1 : 0, BigType: 0, TypeId: building };
}
