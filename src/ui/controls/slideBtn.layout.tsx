import {
  Arrange,
  at,
  Button,
  call,
  Label,
  type NodeAttributes,
  ScrollView,
  Sprite,
  type TextKey,
} from '#engine';
import { Picture, Text } from '../look';
import { EvenLetters } from './EvenLetters';
import { slideBtn as SlideBtn } from './slideBtn';

interface Place {
  text?: string;
  textKey?: TextKey;
}

/**
 * A slide switch, the component `slideBtn`. The values of its places are "0", "1" and so on. The knob covers the
 * word of its place with its own, which the owner changes; a bare one has none and shows the word of the place.
 */
export function SlideSwitch({
  places,
  bare = false,
  ...rest
}: NodeAttributes & { width: number; places: readonly Place[]; bare?: boolean }) {
  const { width, height = 56 } = rest;
  const step = width / places.length;
  const [first] = places;
  const words = (
    <node name="brk" width={width} height={height}>
      {places.map((place, index) => (
        <node name={String(index)} x={(index + 0.5) * step - width / 2} width={step} height={height}>
          <Button zoom={1} click={[call(SlideBtn, 'onClickPos', String(index))]} />
          <Text
            look="button"
            size={bare ? 17 : 22}
            width={step - (bare ? 8 : 20)}
            height={height - 16}
            {...place}
          />
        </node>
      ))}
    </node>
  );
  const knob = (
    <node name="view" width={width} height={height}>
      <node name="content" anchorX={0} x={step - 1.5 * width} height={height}>
        <Arrange fits />
        <node name="knob" width={step} height={height}>
          <Picture name="bg" image="ui/tab_on" width={step} height={height} />
          <Text
            name="label"
            active={!bare}
            look="button"
            size={22}
            y={3}
            width={step - 20}
            height={height - 16}
            {...first}
          />
        </node>
      </node>
    </node>
  );
  return (
    <node name="slideBtn" height={height} {...rest}>
      <Sprite image="ui/tab_off" />
      <EvenLetters />
      <ScrollView horizontal vertical={false} inertia={false} spring={false} content={at('view/content')} />
      <SlideBtn
        brkPos={at('brk')}
        btnContent={at('view/content')}
        btnItem={at('view/content/knob')}
        btnSp={at('view/content/knob/bg', Sprite)}
        btnLabel={at('view/content/knob/label', Label)}
        clickScrollSpeed={0.15}
      />
      {bare ? [knob, words] : [words, knob]}
    </node>
  );
}
