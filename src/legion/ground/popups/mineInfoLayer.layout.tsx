import { at, call, RichText, Sprite } from '#engine';
import { Picture, Popup, Text } from '../../../ui/look';
import { mineInfoLayer as MineInfoLayer } from './mineInfoLayer';
import { PlacePanel, placeParts } from './TileLayer.layout';

export function MineBox() {
  return (
    <Popup name="mineInfoLayer">
      <MineInfoLayer
        {...placeParts}
        mineLogImg={at('box/place/picture', Sprite)}
        BuffRichtext={at('box/place/bonus', RichText)}
      />
      <PlacePanel
        title="AutoTrans.3dd4878"
        close={call(MineInfoLayer, 'onClose')}
        list="AutoTrans.3deae90"
        nobody={['还没有人在这里采集', '還沒有人在這裡採集', 'Nobody is gathering here yet']}
        caption={['预计完成: ', '預計完成: ', 'Done in: ']}
      >
        <Picture name="picture" x={-256} width={122} height={110} />
        <Text name="bonus" rich look="light" size={20} x={78} y={-32} width={486} height={28} align="left" />
      </PlacePanel>
    </Popup>
  );
}
