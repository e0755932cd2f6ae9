import { Align, at } from '#engine';
import { Canvas, Game } from '../core/scene';
import { Backdrop } from '../ui/look';
import { Card, Shelf } from './goods.layout';
import { NewShopScene as NewShop } from './NewShopScene';
import { newInfoRmation } from './newInfoRmation';
import { BuyDialog } from './newInfoRmation.layout';
import { newShopLayer } from './newShopLayer';
import { CurrencyPage, RealMoneyPage } from './pages.layout';
import { rmbShopLayer } from './rmbShopLayer';

declare module '#engine' {
  interface Scenes {
    NewShopScene: true;
  }
}

const SHOP = '/Canvas/NewShopScene';

export default (
  <node>
    <Canvas panels={['headBarTemplate1', 'rewardedBox']}>
      <Backdrop image="shop/market" />
      <node name="NewShopScene" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <NewShop
          shopLayer={at('shopLayer', newShopLayer)}
          rmbShopLayer={at('rmbShopLayer', rmbShopLayer)}
          information={at('newInfoRmation', newInfoRmation)}
        />
        <CurrencyPage shelf={`${SHOP}/shelf`} />
        <RealMoneyPage shelf={`${SHOP}/shelf`} />
        <Shelf card={`${SHOP}/card`} />
        <Card dialog={`${SHOP}/newInfoRmation`} />
        <BuyDialog />
      </node>
    </Canvas>
    <Game />
  </node>
);
