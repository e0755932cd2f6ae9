/*
 * Builds the popup in which the player picks a number of steps from six die faces. A click passes
 * the face to the picker, which hands the choice to the board logic.
 */
import { at, Clips, call } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Panel, PictureButton, Popup, Text } from '../../../ui/look';
import { universalDiceBox as DicePicker } from './universalDiceBox';

/**
 * Counted from 0, while names and images count from 1. Face 0 is `face1` at x = -2.5 * 88 = -220
 * and sends '0', to which the picker adds 1; face 5 stands at 220 and ends up as 6.
 */
const FACES = [0, 1, 2, 3, 4, 5];

export function UniversalDiceBox() {
  return (
    <Popup name="universalDiceBox">
      <DicePicker bg={at('bg', Clips)} touziList={[at('bg/one')]} />
      <Panel
        name="bg"
        width={640}
        height={300}
        title={['万能骰子', '萬能骰子', 'Universal die']}
        close={call(DicePicker, 'closeBtn')}
      >
        <Clips clips={popupClips} />
        <Text
          textKey={['想走几步？', '想走幾步？', 'How many steps will you take?']}
          y={66}
          width={540}
          height={36}
        />
        <node name="one" y={-24}>
          {FACES.map((face) => (
            <PictureButton
              name={`face${face + 1}`}
              image={`copyGrid/die${face + 1}`}
              x={(face - 2.5) * 88}
              width={76}
              height={76}
              click={call(DicePicker, 'click_saizi_function', String(face))}
            />
          ))}
        </node>
      </Panel>
    </Popup>
  );
}
