import { at, Sprite } from '#engine';
import { Picture } from '../../ui/look';
import { type Site, TownBuilding } from './building.layout';
import { contentFirst as ContentFirst } from './contentFirst';

/** From the far ones to the near ones. */
const sites: readonly Site[] = [
  { id: 3, x: 112, y: 284, scale: 0.8 },
  { id: 6, x: 322, y: 296, scale: 0.8 },
  { id: 5, x: 536, y: 285, scale: 0.8 },
  { id: 11, x: 812, y: 293, scale: 0.8 },
  { id: 2, x: 1002, y: 283, scale: 0.8 },
  { id: 1, x: 1200, y: 288, scale: 1.15 },
  { id: 8, x: 1404, y: 284, scale: 0.8 },
  { id: 10, x: 1624, y: 294, scale: 0.8 },
  { id: 16, x: 1842, y: 283, scale: 0.8 },
  { id: 18, x: 2058, y: 294, scale: 0.8 },
  { id: 17, x: 2284, y: 285, scale: 0.8 },
  { id: 9, x: 150, y: 144, scale: 0.92 },
  { id: 14, x: 398, y: 154, scale: 0.92 },
  { id: 13, x: 640, y: 140, scale: 0.92 },
  { id: 12, x: 968, y: 150, scale: 0.92 },
  { id: 4, x: 1432, y: 149, scale: 0.92 },
  { id: 15, x: 1690, y: 140, scale: 0.92 },
  { id: 7, x: 1948, y: 154, scale: 0.92 },
  { id: 19, x: 2218, y: 145, scale: 0.92 },
];

/** The order in which they get touches, with the construction sign in the place where others look for it. */
const ORDER = [1, 11, 2, 8, 10, 16, 18, 14, 13, 12, 4, 15, 'buliding', 7, 19, 9, 3, 5, 6, 17, 'buliding2'];

/** Places are measured from the lower left corner of the town. */
export default (
  <node name="contentFirst" width={2400} height={640} anchorX={0} anchorY={0}>
    <Sprite image="homeScene/amphibious1" />
    <ContentFirst cityList={ORDER.map((name) => at(String(name)))} />
    {sites.map((site) => (
      <TownBuilding {...site} />
    ))}
    <Picture name="front" image="home/town/front" anchorX={0} anchorY={0} />
    <node name="buliding" active={false} />
    <node name="buliding2" active={false} />
  </node>
);
