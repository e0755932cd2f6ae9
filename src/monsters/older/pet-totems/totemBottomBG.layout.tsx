/*
 * Lays out the card of the selected monster's totems and wires its nodes to the component that
 * fills them. Paths from `/Canvas` lead to the neighbouring cards, the others to nodes below this
 * one, so a renamed node needs its path changed too. The component also goes by the order of
 * children: places, rows of stars, signs and lines of text are matched by index. Much of it starts
 * inactive and appears once there is something to show.
 */
import { Arrange, at, call, DragonBones, Label, type NodeAttributes, Sprite } from '#engine';
import { TotemLayout } from '../../../ui/cells/totemItem.prefab';
import { Box, colors, Picture, PictureButton, Text } from '../../../ui/look';
import { mainPetBG } from '../pets/mainPetBG';
import { rightPetBoxBG } from '../pets/rightPetBoxBG';
import { totemBottomBG as TotemBottomBG } from './totemBottomBG';
import { totemLocationSprite } from './totemLocationSprite';
import { totemPetBG } from './totemPetBG';

const SCENE = '/Canvas/PetScene';
const WIDTH = 380;
/**
 * From 0, as the component counts them; a totem's `location` counts from 1.
 */
const places = [0, 1, 2, 3, 4, 5];
/**
 * From centre to centre: the boxes are 60 wide, so 3 remain between them. Six reach from -187.5 to
 * 187.5, which just fits into `WIDTH`.
 */
const STEP = 63;
const SLOT = 56;
const SIGN = 42;

/**
 * `name` becomes the node's name, by which the labels above are found, as in `attack/value`.
 */
const gains = [
  { name: 'attack', icon: 'petIcon/LA_G', x: -130, y: -24 },
  { name: 'health', icon: 'petIcon/LA_T', x: -20, y: -24 },
  { name: 'defence', icon: 'petIcon/LA_W', x: -130, y: -66 },
  { name: 'magicDefence', icon: 'petIcon/LA_F', x: -20, y: -66 },
];

/** The lower half of a monster's card, beside the list of totems. */
export function TotemBoard(place: NodeAttributes) {
  // In `suiSprite` the index of a sign is its tier, and `effect` must stay its first child, since
  // the component takes `children[0]`. `showClickInfo` has three lines because six places hold at
  // most three sets of two; the component finds the name of a set by the child called `set`.
  return (
    <node name="totemBottomBG" active={false} width={WIDTH} height={196} {...place}>
      <TotemBottomBG
        totemPetBG={at(`${SCENE}/totemPetBG`, totemPetBG)}
        mainPetBG={at(`${SCENE}/mainPetBG`, mainPetBG)}
        rightPetBoxBG={at(`${SCENE}/rightPetBoxBG`, rightPetBoxBG)}
        gjLable={at('attack/value', Label)}
        hjLabel={at('defence/value', Label)}
        mkLabel={at('magicDefence/value', Label)}
        hpLabel={at('health/value', Label)}
        suiSprite={at('suiSprite')}
        totemSp={places.map((slot) => at(`totemSp/${slot}/totemItem`, totemLocationSprite))}
        totemStart={at('totemStart')}
        showClickInfo={at('showClickInfo')}
      />
      <node name="totemSp" y={60}>
        {places.map((slot) => (
          <Box name={String(slot)} kind="box_dark" x={(slot - 2.5) * STEP} width={SLOT + 4} height={SLOT + 4}>
            <TotemLayout as={totemLocationSprite} active={false} size={SLOT} />
          </Box>
        ))}
      </node>
      <node name="totemStart" y={20}>
        {places.map((slot) => (
          <node active={false} x={(slot - 2.5) * STEP} height={12}>
            <Arrange fits />
            {[1, 2, 3, 4, 5].map(() => (
              <Picture image="ui/star" width={12} height={12} />
            ))}
          </node>
        ))}
      </node>
      {gains.map(({ name, icon, ...spot }) => (
        <node name={name} width={106} height={38} {...spot}>
          <Sprite image="ui/row" />
          <Picture image={icon} x={-34} width={28} height={28} />
          <Text name="value" bold size={20} color={colors.good} x={16} width={66} height={28} />
        </node>
      ))}
      <node name="suiSprite" x={118} y={-45}>
        {[2, 4, 6].map((count, index) => (
          <node name={String(count)} active={false} x={(index - 1) * (SIGN + 6)} width={SIGN} height={SIGN}>
            <Sprite image={`petIcon/set_${count}`} />
            <node name="effect" active={false}>
              <DragonBones />
            </node>
          </node>
        ))}
      </node>
      <Step name="left" x={-88} />
      <Step name="right" x={96} />
      <node name="showClickInfo" active={false} anchorY={0} y={-18} width={WIDTH}>
        <Sprite image="ui/board" />
        <Arrange as="column" padding={10} fits />
        {[1, 2, 3].map(() => (
          <Text look="light" size={18} align="left" x={40} width={WIDTH - 110} height={30}>
            <Text
              name="set"
              look="light"
              size={18}
              color={colors.gold}
              align="left"
              x={-WIDTH / 2 + 15}
              width={76}
              height={30}
            />
          </Text>
        ))}
      </node>
    </node>
  );
}

/** Goes to another monster; it stands beside the stars of the card. */
function Step({ name, x }: { name: 'left' | 'right'; x: number }) {
  // The name is also the direction that the click passes on: `left` goes back, and anything else
  // goes forward. The picture points to the right, so the left one is mirrored.
  return (
    <PictureButton
      name={name}
      image="ui/arrow_right"
      x={x}
      y={350}
      scaleX={name === 'left' ? -1 : 1}
      width={36}
      height={36}
      click={call(TotemBottomBG, 'left_or_right_select_pet_ok', name)}
    />
  );
}
