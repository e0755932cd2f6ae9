/*
 * Supplies the buttons around the board as pieces for a scene to place: the dice and the fight
 * button at the right, a row along the lower edge, and the reset button at the top. A click goes
 * straight to a method of a logic component, and nothing here keeps state. The fight, shop and
 * return buttons start inactive, so other code has to turn them on when they apply. The roll
 * button bears the same name as the node around it, which makes its path `btn/btn`.
 */
import { Align, Arrange, at, Button, type Call, call, type NodeAttributes } from '#engine';
import { Picture, PictureButton, Text, type TextAttributes } from '../../ui/look';
import { CopyLogic2 } from './CopyLogic2';
import { SideButtons } from './SideButtons';
import { ChongzhiBtn } from './view/ChongzhiBtn';

/**
 * Rolling and choosing a universal die go to this component. It is looked up on the scene's `Game`
 * node, so these pieces need a scene that has one.
 */
const logic = at('/Game', CopyLogic2);
/**
 * The fight button and the lower row go to this second component on the same node.
 */
const side = at('/Game', SideButtons);

/** At the right: the dice, or the fight that has to come first. */
export const rollButtons = [
  <node name="btn" width={250} height={150}>
    <Align right={16} bottom={12} />
    <PictureButton
      name="btn"
      image="home/menu/plate_big"
      x={55}
      width={130}
      height={130}
      click={call(logic, 'onClickTouzi')}
    >
      <Picture name="die" image="ui/dice" y={4} width={76} height={76} />
    </PictureButton>
    <PictureButton
      name="diceBtn"
      image="home/menu/plate"
      x={-64}
      y={-20}
      width={84}
      height={84}
      click={call(logic, 'onClickDiceBtn')}
    >
      <Picture name="die" image="copyGrid/universal" y={2} width={46} height={46} />
      <Text name="count" look="picture" size={20} x={24} y={-24} width={50} height={26} />
    </PictureButton>
  </node>,
  <PictureButton
    name="fightBtn"
    image="home/menu/plate_big"
    active={false}
    width={130}
    height={130}
    click={call(side, 'onClickFightBtn')}
  >
    <Align right={22} bottom={22} />
    <Picture image="ui/battle" y={4} width={78} height={78} />
  </PictureButton>,
];

/** Along the lower edge, from the left. */
export const sideButtons = [
  <BoardButton
    name="TreBoxBtn"
    left={16}
    image="ui/gift"
    textKey={['百宝箱', '百寶箱', 'Treasures']}
    click={call(side, 'onClickTreBoxBtn')}
  />,
  <BoardButton
    name="lineUpBtn"
    left={110}
    image="ui_SeneBtn/formation"
    textKey="Copy.zn"
    click={call(side, 'onClickLineUpBtn')}
  />,
  <BoardButton
    name="buffBtn"
    left={204}
    image="home/flask"
    textKey={['增益', '增益', 'Effects']}
    click={call(side, 'onClickOpentoolAddBufInfoBox')}
  />,
  <node name="more" anchorX={0} height={92}>
    <Align left={298} bottom={10} />
    <Arrange gapX={20} />
    <BoardButton
      name="shopBtn"
      active={false}
      image="ui_SeneBtn/shop"
      textKey="Copy.smsd"
      click={call(side, 'onClickShopBtn')}
    />
    <BoardButton
      name="backToRecordBtn"
      active={false}
      image="ui/back"
      textKey={['返回记录点', '返回記錄點', 'Back to camp']}
      click={call(side, 'onClickBackToRecordBtn')}
    />
  </node>,
];

/**
 * Unlike the other buttons, this one carries its own logic, as a component on the button's node.
 * The button spans 60 to 120 and so touches the right edge of its 240 wide holder. The
 * right-aligned count ends at -38 + 180 / 2 = 52, just short of the button.
 */
export function ResetButton() {
  return (
    <node name="chongzhi" width={240} height={60}>
      <Align right={16} top={76} />
      <PictureButton
        name="button"
        image="copyGrid/anew"
        x={90}
        width={60}
        height={60}
        click={call(ChongzhiBtn, 'onClick')}
      >
        <ChongzhiBtn />
      </PictureButton>
      <Text name="count" look="picture" size={17} x={-38} width={180} height={40} align="right" />
    </node>
  );
}

/**
 * With `left` the button pins itself to the lower edge; without it the parent has to place it, as
 * the arrangement in `more` does. The pinned ones stand at 16, 110 and 204, steps of 94 for a
 * width of 84, and `more` goes on at 298.
 */
function BoardButton({
  image,
  textKey,
  click,
  left,
  ...place
}: NodeAttributes & Pick<TextAttributes, 'textKey'> & { image: string; click: Call; left?: number }) {
  // `place` comes after the size, so a caller can override that as well as pass `name` and
  // `active`. The check is against undefined, so a `left` of 0 would still pin the button.
  return (
    <node width={84} height={92} {...place}>
      {left !== undefined && <Align left={left} bottom={10} />}
      <Button click={[click]} />
      <Picture image="home/menu/plate" y={8} width={76} height={76} />
      <Picture name="icon" image={image} y={10} width={54} height={54} />
      <Text name="name" look="picture" size={17} y={-31} width={96} height={24} textKey={textKey} />
    </node>
  );
}
