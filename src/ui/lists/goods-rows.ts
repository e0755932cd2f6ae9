import { Arrange, copy, Node, type ScrollView } from '#engine';

const PLACES = 5;

/** Puts cells, each in a room of this size, into rows of five. The rows are copies of a template. */
export function fillRows(list: ScrollView, template: Node, cells: readonly Node[], size: number): void {
  const content = list.content!;
  const rooms = [...cells];
  // The last row keeps its cells in line with those above.
  while (cells.length > PLACES && rooms.length % PLACES > 0) rooms.push(new Node());
  for (let start = 0; start < rooms.length; start += PLACES) {
    const row = copy(template);
    row.active = true;
    for (const room of rooms.slice(start, start + PLACES)) {
      room.resize(size, size);
      row.add(room);
    }
    row.need(Arrange).arrange();
    content.add(row);
  }
  content.need(Arrange).arrange();
}
