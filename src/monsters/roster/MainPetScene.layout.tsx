import { at, Button, call, Label, type NodeAttributes, prefab, Sprite, Toggle, ToggleGroup } from '#engine';
import { WhyNot } from '../../ui/controls/WhyNot';
import { Box, CloseButton, Picture, RedDot, Text, TextButton } from '../../ui/look';
import { PetTableViewCellForNewPet } from '../../ui/monsters/PetTableViewCellForNewPet';
import { RarityToggles } from '../../ui/monsters/rarity-toggles';
import { newMonsterInfoLayer } from '../detail/newMonsterInfoLayer';
import { CardGrid, COLUMN, gridFields } from './CardGrid.layout';
import { cellBoard as CellBoard } from './cellBoard';
import { MainPetScene as MainPetSceneGrid } from './MainPetScene';

const NODE = '/Canvas/PetScene/MainPetScene';

/** All monsters, with the bar of the sale at the foot. */
export function Roster() {
  return (
    <CardGrid
      name="MainPetScene"
      row={<PetTableViewCellForNewPet prefabItem={prefab('prefabs/mCardItem')} sceneNode={at(NODE)} />}
    >
      <MainPetSceneGrid
        {...gridFields}
        cellBoard={at('cellBoard', CellBoard)}
        cellBtn={at('cellBtn')}
        selllabel={at('sell/text', Label)}
        newMonsterInfoLayer={at('/Canvas/PetScene/newMonsterInfoLayer', newMonsterInfoLayer)}
      />
      <HeightFilter x={COLUMN} y={-112} />
      <TextButton
        name="sell"
        tone="orange"
        x={COLUMN}
        y={-238}
        width={124}
        height={56}
        size={22}
        textKey={['出售', '出售', 'Sell']}
        click={call(MainPetSceneGrid, 'onClickCellMode')}
      />
      <node name="cellBtn" x={-196} y={306}>
        <RedDot name="sprite" />
      </node>
      <SaleBar />
    </CardGrid>
  );
}

/** Which monsters to show: all, or those that walk, fly low or fly high. */
function HeightFilter(place: NodeAttributes) {
  return (
    <node name="heights" {...place}>
      <ToggleGroup />
      {[0, 1, 2, 3].map((choice) => (
        <node x={choice % 2 ? 32 : -32} y={choice < 2 ? 24 : -24} width={60} height={44}>
          <Sprite image="ui/tab_off" />
          <Toggle
            mark={at('mark')}
            on={choice === 0}
            click={[call(MainPetSceneGrid, 'onClickSecondPageBack', String(choice))]}
          />
          <Picture name="mark" image="ui/tab_on" width={60} height={44} />
          {choice === 0 ? (
            <Text look="button" size={18} y={2} width={52} height={30} textKey="PetScene.qbu" />
          ) : (
            <Picture image={`monsterFrame/MFFH_${choice - 1}`} y={2} width={32} height={32} />
          )}
        </node>
      ))}
    </node>
  );
}

function SaleBar() {
  return (
    <Box name="cellBoard" kind="board" active={false} y={-284} width={956} height={72}>
      <CellBoard
        sunLabel={at('price/label', Label)}
        allSelectBtn={at('all')}
        allDeleteBtn={at('none')}
        sellBtn={at('sell', Button)}
      />
      <RarityToggles
        x={-252}
        change={(rarity) => call(MainPetSceneGrid, 'onClickCellIndex', String(Number(rarity) + 1))}
      />
      <node name="price" x={52} width={150} height={44}>
        <Sprite image="ui/box_dark" />
        <Picture image="goods/ui_10004" x={-54} width={36} height={36} />
        <Text name="label" look="picture" size={22} x={18} width={106} height={30} />
      </node>
      <TextButton
        name="all"
        tone="blue"
        x={202}
        width={130}
        height={54}
        size={20}
        textKey={['全部选择', '全部選擇', 'Select all']}
        click={call(MainPetSceneGrid, 'onClickCellModeAllSelect')}
      />
      <TextButton
        name="none"
        tone="clay"
        active={false}
        x={202}
        width={130}
        height={54}
        size={20}
        textKey={['全部取消', '全部取消', 'Select none']}
        click={call(MainPetSceneGrid, 'onClickCellModeAllDelete')}
      />
      <TextButton
        name="sell"
        tone="orange"
        x={336}
        width={124}
        height={54}
        size={20}
        textKey={['出售', '出售', 'Sell']}
        click={call(MainPetSceneGrid, 'onClickCell')}
      >
        <WhyNot reason={['请选择要出售的怪兽', '請選擇要出售的怪獸', 'Choose monsters to sell']} />
      </TextButton>
      <CloseButton x={438} width={52} height={52} click={call(MainPetSceneGrid, 'onCloseCell')} />
    </Box>
  );
}
