import RenderHTML, {
  defaultSystemFonts,
  type CustomBlockRenderer,
  type CustomMixedRenderer,
  type MixedStyleDeclaration,
  type TNode,
} from '@native-html/render';
import { createContext, use, useMemo } from 'react';
import { Image, ScrollView, StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { isWebAddress } from '@/device/webAddress';
// Don't import this from the kit's index. The screens use that too, so the bundler would move the whole kit into the
// first script.
import { onKeys } from '@/kit/buttons/keys';
import { FontService } from '@/kit/text/FontService';
import { useFrame } from '@/kit/theme/frame';
import { brandTextColor } from '@/kit/theme/readable';
import { useThemeColors } from '@/kit/theme/ThemeColors';

import { usePictureSize } from './usePictureSize';

export interface HtmlProps {
  html: string;
  onPressLink: (url: string) => void;
}

const LinkHandler = createContext<HtmlProps['onPressLink'] | undefined>(undefined);

/** Replaces the library's own link, which would open any address. */
const Anchor: CustomMixedRenderer = ({ TDefaultRenderer, ...props }) => {
  const onPressLink = use(LinkHandler);
  const href = props.tnode.attributes.href?.trim();
  if (!href) return <TDefaultRenderer {...props} />;
  const open = () => onPressLink?.(href);
  return <TDefaultRenderer {...props} onPress={open} nativeProps={onKeys({ Enter: open })} />;
};

function Picture({ uri, label }: { uri: string; label?: string }) {
  const size = usePictureSize(uri);
  if (!size) return null;
  return (
    <Image
      source={{ uri }}
      {...(label ? { accessible: true, 'aria-label': label } : { 'aria-hidden': true })}
      style={[styles.picture, { maxWidth: size.width, aspectRatio: size.width / size.height }]}
    />
  );
}

const WebPicture: CustomBlockRenderer = ({ tnode: { attributes } }) =>
  attributes.src && isWebAddress(attributes.src) ? <Picture uri={attributes.src} label={attributes.alt} /> : null;

const CELL_INSET = 8;
/** The average width of a bold letter at the size of the text. */
const LETTER_WIDTH = 9.8;

const cellsOf = (node: TNode): TNode[] =>
  node.tagName === 'td' || node.tagName === 'th' ? [node] : node.children.flatMap(cellsOf);

const rowsOf = (node: TNode): TNode[] => (node.tagName === 'tr' ? [node] : node.children.flatMap(rowsOf));

const textOf = (node: TNode): string =>
  'data' in node && typeof node.data === 'string' ? node.data : node.children.map(textOf).join('');

/** Returns the width that a table needs so that its longest word isn't broken. All columns have the same width. */
function leastWidthOf(table: TNode) {
  const rows = rowsOf(table).map(cellsOf);
  const words = rows.flat().flatMap(cell => textOf(cell).split(/\s+/));
  const longest = Math.max(0, ...words.map(word => word.length));
  return Math.max(0, ...rows.map(cells => cells.length)) * (longest * LETTER_WIDTH + 2 * CELL_INSET + 1);
}

/** A table that scrolls sideways if it is wider than the page. */
const Table: CustomBlockRenderer = ({ TDefaultRenderer, style, ...props }) => (
  <ScrollView horizontal contentContainerStyle={styles.tableRoom}>
    <TDefaultRenderer {...props} style={{ ...style, flexGrow: 1, minWidth: leastWidthOf(props.tnode) }} />
  </ScrollView>
);

/**
 * Returns a style with the app's font. Where bold and italic are font families of their own, an additional weight or
 * slant from the library would bring up the system's font.
 */
function face(weight?: 'bold', italic = false) {
  const {
    fontFamily,
    fontWeight,
    fontStyle = 'normal',
  } = FontService.getStyle(currentTheme.fontFamily, weight, italic);
  return { fontFamily, fontWeight: fontWeight === 'bold' ? fontWeight : 'normal', fontStyle } as const;
}

const [regular, bold, italic] = [face(), face('bold'), face(undefined, true)];
const heading = (fontSize: number) => ({ ...bold, fontSize, lineHeight: fontSize + 8, marginTop: 8, marginBottom: 8 });
const block = { marginTop: 0, marginBottom: 14 };

function tagsStylesIn(link: string, rule: string): Record<string, MixedStyleDeclaration> {
  const cell = { padding: CELL_INSET, minWidth: 0, borderColor: rule, borderRightWidth: 1, borderBottomWidth: 1 };
  return {
    p: block,
    ul: { ...block, paddingLeft: 22 },
    ol: { ...block, paddingLeft: 22 },
    li: { marginBottom: 4, paddingLeft: 4 },
    a: { color: link, textDecorationColor: link, textDecorationLine: 'underline' },
    b: bold,
    strong: bold,
    i: italic,
    em: italic,
    h1: heading(18),
    h2: heading(17),
    h3: heading(16),
    h4: heading(14),
    h5: heading(14),
    h6: heading(14),
    table: { ...block, borderColor: rule, borderTopWidth: 1, borderLeftWidth: 1 },
    td: cell,
    th: { ...cell, ...bold },
  };
}

const FIXED = {
  renderers: { a: Anchor, img: WebPicture, table: Table },
  systemFonts: [...defaultSystemFonts, ...[regular, bold, italic].flatMap(({ fontFamily }) => fontFamily ?? [])],
  ignoredDomTags: ['script', 'style', 'iframe', 'object', 'embed', 'form', 'input', 'button', 'svg', 'video', 'audio'],
  defaultTextProps: { allowFontScaling: false },
  // An author's colours may be unreadable in dark mode, and the sizes may be wider than the page.
  enableCSSInlineProcessing: false,
};

export function HtmlDocument({ html, onPressLink }: HtmlProps) {
  const { dark, colors } = useThemeColors();
  const { width } = useFrame();
  // The library parses the HTML again for each new object, so keep the same ones.
  const source = useMemo(() => ({ html }), [html]);
  const look = useMemo(
    () => ({
      baseStyle: { ...regular, color: colors.textGray, fontSize: 14, lineHeight: 22 },
      tagsStyles: tagsStylesIn(brandTextColor(dark), colors.textLightGray),
    }),
    [dark, colors],
  );

  return (
    <LinkHandler value={onPressLink}>
      <RenderHTML {...FIXED} {...look} source={source} contentWidth={width} />
    </LinkHandler>
  );
}

const styles = StyleSheet.create({
  tableRoom: { flexGrow: 1 },
  picture: { alignSelf: 'center', width: '100%', marginBottom: 14, borderRadius: 8 },
});
