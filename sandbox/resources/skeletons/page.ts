/*
 * Packs a figure's drawings into one picture and draws them there. Sizes alone settle the layout,
 * so layOut never calls draw; drawPage then looks up each region's drawing by name, so it needs a
 * page laid out from the same drawings.
 */
import { svg } from '../drawing';
import type { Figure } from './rig';

const gap = 3;

export interface Region {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** One picture that holds all drawings of a skeleton. */
export interface Page {
  width: number;
  height: number;
  regions: Record<string, Region>;
}

/** Finds a place for each drawing: rows of falling height, in a page that is about square. */
export function layOut({ drawings, density = 1 }: Figure): Page {
  const regions = Object.entries(drawings).map(([name, { width, height }]) => ({
    name,
    x: 0,
    y: 0,
    width: Math.ceil(width * density),
    height: Math.ceil(height * density),
  }));
  regions.sort((a, b) => b.height - a.height);
  const area = regions.reduce((sum, { width, height }) => sum + (width + gap) * (height + gap), 0);
  // The widest drawing plus a gap on both sides must fit, or it would overrun even an empty row.
  // With widths 100 and 20 and heights 10, the area is 103 * 13 + 23 * 13 = 1638, whose root gives
  // 45, so 106 wins.
  const width = Math.max(
    Math.ceil(Math.sqrt(area) * 1.1),
    ...regions.map((region) => region.width + 2 * gap),
  );
  let [x, y, row] = [gap, gap, 0];
  for (const region of regions) {
    if (x + region.width + gap > width) {
      x = gap;
      y += row + gap;
      row = 0;
    }
    region.x = x;
    region.y = y;
    x += region.width + gap;
    row = Math.max(row, region.height);
  }
  return {
    width,
    height: y + row + gap,
    regions: Object.fromEntries(regions.map(({ name, ...region }) => [name, region])),
  };
}

export function drawPage(page: Page, { drawings }: Figure): string {
  const bodies = Object.entries(page.regions).map(([name, region]) => {
    const { width, height, draw } = drawings[name];
    const place = `x="${region.x}" y="${region.y}" width="${region.width}" height="${region.height}"`;
    // Each drawing names its colour runs for itself.
    const body = draw()
      .replace(/\bid="/g, `id="${name}-`)
      .replace(/url\(#/g, `url(#${name}-`);
    // The viewBox keeps the drawing's own units, so density enlarges it without touching its body.
    return `<svg ${place} viewBox="0 0 ${width} ${height}">${body}</svg>`;
  });
  return svg(page.width, page.height, bodies.join(''));
}
