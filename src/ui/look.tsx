/**
 * The looks of the whole game. Layouts are put together from these pieces, so that all screens have the same
 * panels, buttons, letters and colours. Every piece takes the attributes of a node beside its own, and what
 * stands between its tags becomes its children.
 */

import {
  Align,
  at,
  Button,
  type Call,
  type Children,
  Clips,
  EditBox,
  Label,
  Mask,
  type NodeAttributes,
  ProgressBar,
  RichText,
  ScrollView,
  Sprite,
  type TextKey,
  Toggle,
} from '#engine';
import { Cover } from './boxes/Cover';
import { Opening } from './boxes/Opening';
import { comeLate } from './effects/come-late';
import { Coming } from './lists/Coming';

export const colors = {
  /** Letters on parchment, and the line around all that stands out. */
  ink: '#4a2412',
  /** Less important letters on parchment. */
  faded: '#8a5a34',
  /** Letters on wood, on buttons and on pictures. */
  cream: '#fff8e6',
  /** Numbers and names in a light text. */
  gold: '#ffd75e',
  good: '#3f8f1d',
  bad: '#c8321c',
} as const;

interface TextLook {
  size: number;
  color: string;
  bold?: boolean;
  outlineColor?: string;
  outlineWidth?: number;
}

const outlined = { color: colors.cream, bold: true, outlineColor: colors.ink, outlineWidth: 2.5 };

/** The letters of the game, by what they are for. */
const letters = {
  /** On the ribbon of a panel. */
  title: { ...outlined, size: 30, outlineWidth: 3 },
  /** Above a part of a panel. */
  heading: { size: 26, color: colors.ink, bold: true },
  /** On parchment. */
  body: { size: 22, color: colors.ink },
  /** On parchment, for what matters less. */
  note: { size: 18, color: colors.faded },
  /** On buttons and tabs. */
  button: { ...outlined, size: 26 },
  /** On wood and in dark places; the colours that texts bring along are made for it. */
  light: { size: 22, color: colors.cream },
  /** On pictures, where the ground may be anything: names, numbers. */
  picture: { ...outlined, size: 20, outlineWidth: 2 },
} as const satisfies Record<string, TextLook>;

export interface TextAttributes extends NodeAttributes {
  look?: keyof typeof letters;
  text?: string;
  textKey?: TextKey;
  /** Whether the text can hold colour tags. */
  rich?: boolean;
  size?: number;
  /** The colour of the letters. */
  color?: string;
  bold?: boolean;
  align?: 'left' | 'center' | 'right';
  verticalAlign?: 'top' | 'middle' | 'bottom';
  lineHeight?: number;
  maxWidth?: number;
  /** Components that work on the words, such as an `AniLabel`. */
  children?: Children;
}

/**
 * Words. With a width they are broken into lines, with a height too they get as small as it takes to fit.
 * Code finds them as a `Label` (or `RichText`) on the node.
 */
export function Text({
  look = 'body',
  text = '',
  textKey,
  rich = false,
  size,
  color,
  bold,
  align = 'center',
  verticalAlign = 'middle',
  lineHeight = 0,
  maxWidth = 0,
  children,
  ...place
}: TextAttributes) {
  const own: TextLook = letters[look];
  const Words = rich ? RichText : Label;
  return (
    <node {...place}>
      <Words
        {...own}
        size={size ?? own.size}
        color={color ?? own.color}
        bold={bold ?? own.bold ?? false}
        align={align}
        verticalAlign={verticalAlign}
        lineHeight={lineHeight}
        maxWidth={maxWidth}
        text={text}
        textKey={textKey ?? null}
      />
      {children}
    </node>
  );
}

/** A picture and nothing else. Code that chooses it finds a `Sprite` on the node. */
export function Picture({ image = '', ...place }: NodeAttributes & { image?: string }) {
  return (
    <node {...place}>
      <Sprite image={image} />
    </node>
  );
}

/** Says that something waits behind a button. It is hidden until code shows it. */
export function RedDot(place: NodeAttributes) {
  return <Picture image="ui/red_dot" active={false} {...place} />;
}

interface Sized extends NodeAttributes {
  width: number;
  height: number;
  children?: Children;
}

/**
 * The root of a popup: it covers the screen and darkens what lies behind. It is hidden until somebody opens it.
 */
export function Popup({ children, ...place }: NodeAttributes & { children?: Children }) {
  return (
    <node active={false} width={960} height={640} {...place}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Sprite image="ui/veil" />
      <Opening />
      {children}
    </node>
  );
}

/**
 * The sheet of parchment in a frame of wood that popups are made of. The frame takes 40 units at each edge.
 * Its title stands in "title/text".
 */
export function Panel({
  title,
  close,
  children,
  ...place
}: Sized & { title?: TextKey /** What the button in the corner does. */; close?: Call }) {
  const { width, height } = place;
  return (
    <node {...place}>
      <Sprite image="ui/panel" />
      {title && <Title textKey={title} y={height / 2 - 14} />}
      {close && <CloseButton click={close} x={width / 2 - 18} y={height / 2 - 18} />}
      {children}
    </node>
  );
}

/** The ribbon at the head of a panel. Its words stand in "text". */
export function Title({
  text,
  textKey,
  ...place
}: NodeAttributes & Pick<TextAttributes, 'text' | 'textKey'>) {
  const { width = 340 } = place;
  return (
    <node name="title" width={width} height={66} {...place}>
      <Sprite image="ui/panel_title" />
      <Text name="text" look="title" width={width - 110} height={38} y={3} text={text} textKey={textKey} />
    </node>
  );
}

/** Part of a panel: a light card, a sunken place, a dark board for coloured texts, a row of a list. */
export function Box({
  kind = 'box',
  children,
  ...place
}: Sized & { kind?: 'box' | 'box_dark' | 'board' | 'row' | 'row_selected' }) {
  return (
    <node {...place}>
      <Sprite image={`ui/${kind}`} />
      {children}
    </node>
  );
}

/** A button with a word on it, which stands in "text". Green agrees, clay refuses, red destroys. */
export function TextButton({
  tone = 'green',
  click,
  text,
  textKey,
  size,
  children,
  ...place
}: NodeAttributes &
  Pick<TextAttributes, 'text' | 'textKey' | 'size'> & {
    tone?: 'green' | 'orange' | 'blue' | 'red' | 'clay';
    click?: Call;
    children?: Children;
  }) {
  const { width = 180, height = 64 } = place;
  return (
    <node width={width} height={height} {...place}>
      <Sprite image={`ui/button_${tone}`} />
      <Button click={click ? [click] : []} greys />
      <Text
        name="text"
        look="button"
        size={size}
        width={width - 28}
        height={Math.max(height - 30, height / 2)}
        y={4}
        text={text}
        textKey={textKey}
      />
      {children}
    </node>
  );
}

/** A picture that can be tapped. */
export function PictureButton({
  image,
  click,
  children,
  ...place
}: NodeAttributes & { image: string; click?: Call; children?: Children }) {
  return (
    <node {...place}>
      <Sprite image={image} />
      <Button click={click ? [click] : []} />
      {children}
    </node>
  );
}

export function CloseButton(attributes: NodeAttributes & { click?: Call }) {
  return <PictureButton name="close" image="ui/close" {...attributes} />;
}

/** Stays in the screen's upper left corner: in line with a bar of currencies, if there is one. */
export function BackButton({
  besideBar = false,
  ...attributes
}: NodeAttributes & { click?: Call; besideBar?: boolean }) {
  return (
    <PictureButton name="back" image="ui/back" {...attributes}>
      {besideBar ? <Align left={12} top={2} /> : <Align left={20} top={20} />}
    </PictureButton>
  );
}

/** A field to write in: an `EditBox` on the node. */
export function Input({
  kind = 'text',
  limit = Number.POSITIVE_INFINITY,
  placeholderKey,
  change,
  enter,
  ...place
}: NodeAttributes & {
  width: number;
  kind?: EditBox['kind'];
  /** The most signs that can be typed. */
  limit?: number;
  placeholderKey?: TextKey;
  /** What happens whenever the player has changed the text. */
  change?: Call;
  /** What the return key does, beside ending the editing. */
  enter?: Call;
}) {
  return (
    <node height={52} {...place}>
      <Sprite image="ui/input" />
      <EditBox
        size={22}
        color={colors.ink}
        kind={kind}
        limit={limit}
        placeholderKey={placeholderKey ?? null}
        change={change ? [change] : []}
        enter={enter ? [enter] : []}
      />
    </node>
  );
}

/** A square to be ticked. */
export function CheckBox({ on = false, change, ...place }: NodeAttributes & { on?: boolean; change?: Call }) {
  return (
    <node {...place}>
      <Sprite image="ui/check_box" />
      <Toggle mark={at('mark')} on={on} click={change ? [change] : []} />
      <Picture name="mark" image="ui/check_mark" />
    </node>
  );
}

/** A bar that fills up; code sets the `progress` of its `ProgressBar`. */
export function Bar({
  tone,
  children,
  ...place
}: NodeAttributes & {
  width: number;
  tone?: 'green' | 'blue' | 'orange' | 'red' | 'white';
  children?: Children;
}) {
  const { width, height = 28 } = place;
  const length = width - 8;
  return (
    <node height={height} {...place}>
      <Sprite image="ui/progress_track" />
      <ProgressBar bar={at('bar')} length={length} />
      <Picture
        name="bar"
        image={tone ? `ui/progress_bar_${tone}` : 'ui/progress_bar'}
        anchorX={0}
        x={-length / 2}
        width={length}
        height={height - 8}
      />
      {children}
    </node>
  );
}

/**
 * A view on a content that is larger than it: "view/content". That hangs from the upper edge, or, where it scrolls
 * sideways, begins at the left one.
 */
export function Scroll({
  horizontal = false,
  scroll,
  list,
  view = 'view',
  edges,
  children,
  ...place
}: Sized & {
  horizontal?: boolean;
  /** What the part that shows the content is called, where others look for it. */
  view?: string;
  scroll?: Call;
  /** Its distances from the edges of what it lies in, where it grows with that. */
  edges?: { top: number; bottom: number };
  /** A component such as `infScrollView`, which stands on the scroll view's own node. */
  list?: Children;
}) {
  const { width, height } = place;
  const start = horizontal ? { anchorX: 0, x: -width / 2 } : { anchorY: 1, y: height / 2 };
  return (
    <node name="scrollView" {...place}>
      <ScrollView
        content={at(`${view}/content`)}
        horizontal={horizontal}
        vertical={!horizontal}
        scroll={scroll ? [scroll] : []}
      />
      <Coming content={at(`${view}/content`)} words={at('coming')} />
      {list}
      {edges && <Align {...edges} />}
      <node name={view} width={width} height={height}>
        <Mask />
        {edges && <Align top={0} bottom={0} />}
        <node name="content" {...(horizontal ? { height } : { width })} {...start}>
          {edges && <Align top={0} />}
          {children}
        </node>
      </node>
      <ComingWords />
    </node>
  );
}

/** What a `Coming` shows. */
export function ComingWords() {
  return (
    <node name="coming" active={false}>
      <Clips clips={[comeLate]} playOnShow />
      <Text look="picture" textKey="AutoTrans.3002035" />
    </node>
  );
}

/** A landscape behind everything. */
export function Backdrop({ image, ...place }: NodeAttributes & { image: string }) {
  return (
    <node name="bg" {...place}>
      <Sprite image={image} />
      <Cover />
    </node>
  );
}
