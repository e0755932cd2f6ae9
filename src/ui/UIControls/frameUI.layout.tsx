import { at, prefab } from '#engine';
import { playerInfoBox } from '../information/playerInfoBox';
import { InfoBox } from '../information/playerInfoBox.layout';
import { frameUI as FrameUI } from './frameUI';
import { HeadBar } from './HeadBar';

export function FrameBar() {
  return (
    <HeadBar name="frameUI">
      <FrameUI
        layoutNode={at('layoutNode')}
        headBarItem={prefab('prefabs/playerShowItem')}
        infoBox={at('infoBox', playerInfoBox)}
      />
      <InfoBox />
    </HeadBar>
  );
}
