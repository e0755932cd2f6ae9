import { Page } from '../Page.layout';
import { associationShow as OwnLegion } from './associationShow';

export function OwnPage() {
  return <Page name="associationShow" logic={<OwnLegion />} />;
}
