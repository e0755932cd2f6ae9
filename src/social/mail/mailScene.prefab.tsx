import { at } from '#engine';
import { Popup } from '../../ui/look';
import { LegionMsgLayer } from './LegionMsgLayer';
import { Messages } from './LegionMsgLayer.layout';
import { mailScene as MailScene } from './mailScene';

export default (
  <Popup name="mailScene">
    <MailScene LegionMsgLayer={at('LegionMsgLayer', LegionMsgLayer)} />
    <Messages />
  </Popup>
);
