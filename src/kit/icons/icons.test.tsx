import { render, screen } from '@testing-library/react-native';
import Svg from 'react-native-svg';

import { Icon } from './Icon';
import { IconGlyphSet, isGlyphName } from './IconGlyphSet';

test('every glyph draws lines or shapes', () => {
  const blank = Object.keys(IconGlyphSet)
    .filter(isGlyphName)
    .filter(name => !/RNSVG(Path|Circle|Rect|Line)/.test(JSON.stringify(render(<Icon name={name} />).toJSON())));
  expect(blank).toEqual([]);
});

test.each(['', 'no-such-glyph', 'constructor', undefined])('the name %p draws nothing', name => {
  // @ts-expect-error Names also come from data that the compiler doesn't see.
  render(<Icon name={name} />);
  expect(screen.toJSON()).toBeNull();
});

test('size and colour in the style win, and only the rest of the style reaches the box', () => {
  render(<Icon name="home" size={30} color="red" style={{ fontSize: 12, color: 'blue', marginTop: 4 }} />);
  expect(screen.UNSAFE_getByType(Svg).props).toMatchObject({ width: 12, stroke: 'blue', strokeWidth: 2.5 });
  expect(screen.root.props.style).toEqual({ marginTop: 4 });
});
