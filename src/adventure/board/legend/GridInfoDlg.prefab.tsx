import { at, RichText, Sprite } from '#engine';
import { Text } from '../../../ui/look';
import { GridInfoDlg } from './GridInfoDlg';

export default (
  <node name="GridInfoDlg" width={700} height={56}>
    <Sprite image="ui/toast" />
    <GridInfoDlg text={at('text', RichText)} />
    <Text name="text" look="light" size={20} rich width={560} height={44} />
  </node>
);
