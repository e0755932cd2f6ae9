import { at, Clips, call, Label, prefab, Toggle, ToggleGroup } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Box, colors, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { type CopyTresureRow, copyTresureBox as TreasureBoxLogic } from './copyTresureBox';
import { copyTresureItem as TreasureItem } from './copyTresureItem';

const WIDTH = 660;

export function TreasureBox() {
  return (
    <Popup name="copyTresureBox">
      <TreasureBoxLogic
        boxNode={at('bg')}
        bg={at('bg', Clips)}
        tresureItemSv={at('bg/items', InfScrollView<CopyTresureRow>)}
      />
      <Panel
        name="bg"
        width={760}
        height={540}
        y={-20}
        title={['百宝箱', '百寶箱', 'Treasures']}
        close={call(TreasureBoxLogic, 'onClickClose')}
      >
        <Clips clips={popupClips} />
        <Scroll
          name="items"
          width={WIDTH}
          height={440}
          y={-10}
          list={[<InfScrollView itemTemplateNode={at('row')} spacing={8} />, <ItemRow />]}
        />
      </Panel>
    </Popup>
  );
}

function ItemRow() {
  return (
    <Box name="row" kind="row" active={false} width={WIDTH} height={98}>
      <TreasureItem
        itemIconNode={at('icon')}
        itemNameLabel={at('name', Label)}
        itemDesLabel={at('about', Label)}
        itemCountLabel={at('state/there/count', Label)}
        itemPriceLabel={at('state/toBuy/price', Label)}
        itemStateToggle={[at('state/toBuy', Toggle), at('state/there', Toggle)]}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <node name="icon" x={-276} />
      <Text name="name" look="heading" size={23} align="left" x={-46} y={25} width={350} height={32} />
      <Text
        name="about"
        look="note"
        align="left"
        x={-46}
        y={-18}
        width={350}
        height={48}
        verticalAlign="top"
      />
      <node name="state" x={236} y={30}>
        <ToggleGroup />
        <node name="toBuy">
          <Toggle interactable={false} mark={at('.')} />
          <Picture image="goods/ui_10001" x={-22} width={30} height={30} />
          <Text name="price" bold x={20} width={50} height={28} align="left" />
        </node>
        <node name="there">
          <Toggle interactable={false} mark={at('.')} />
          <Text
            look="note"
            textKey={['拥有', '擁有', 'Owned']}
            x={-24}
            width={64}
            height={28}
            align="right"
          />
          <Text name="count" bold color={colors.good} x={38} width={50} height={28} align="left" />
        </node>
      </node>
      <TextButton
        name="use"
        x={236}
        y={-18}
        width={136}
        height={56}
        size={22}
        textKey="AutoTrans.3001022"
        click={call(TreasureItem, 'onClickUse')}
      />
    </Box>
  );
}
