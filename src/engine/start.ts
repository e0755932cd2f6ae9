import type { Host } from './host';
import { addLayouts, type Layouts } from './layout/layouts';
import { setHost } from './platform/current-host';
import { insist } from './platform/insist';
import { resources } from './resources/resources';
import { setClock } from './time/clock';

/** Opens the scene layer for a game: in the place it runs in, with the layouts it has. */
export async function openLayer(host: Host, layouts: Layouts): Promise<void> {
  setHost(host);
  setClock(host.now, host.random);
  addLayouts(layouts);
  await insist(resources.open);
}
