import { at, call, Label } from '#engine';
import { Picture, Popup, TextButton } from '../../../ui/look';
import { campInfoLayer as CampInfoLayer } from './campInfoLayer';
import { PlacePanel, placeParts } from './TileLayer.layout';

export function CampBox() {
  return (
    <Popup name="campInfoLayer">
      <CampInfoLayer {...placeParts} labelActBut={at('box/place/act/text', Label)} />
      <PlacePanel
        title={['兵团营地', '兵團營地', 'Legion Camp']}
        close={call(CampInfoLayer, 'onClose')}
        list={['驻守列表', '駐守列表', 'Guards']}
        nobody={['没有人驻守这里', '沒有人駐守這裡', 'Nobody guards this camp']}
        caption={['生命: ', '生命: ', 'Health: ']}
      >
        <Picture image="tileMap/camp" x={-256} width={130} height={110} />
        <TextButton
          name="act"
          x={232}
          y={-36}
          width={190}
          height={52}
          size={21}
          click={call(CampInfoLayer, 'onAddYinDi')}
        />
      </PlacePanel>
    </Popup>
  );
}
