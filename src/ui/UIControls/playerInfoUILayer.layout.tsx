import { at, prefab } from '#engine';
import { HeadBar } from './HeadBar';
import { playerInfoUILayer as PlayerInfoUILayer } from './playerInfoUILayer';

export function UsualBar() {
  return (
    <HeadBar name="playerInfoUILayer">
      <PlayerInfoUILayer layoutNode={at('layoutNode')} headBarItem={prefab('prefabs/playerShowItem')} />
    </HeadBar>
  );
}
