import { Page } from '../Page.layout';
import { btTaskScene as BountyScene } from './btTaskScene';

export function BountyMissions() {
  return <Page name="jttaskScene" logic={<BountyScene />} />;
}
