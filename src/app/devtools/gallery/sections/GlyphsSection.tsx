/*
 * Shows the icon set's glyphs as tiles with their names, straight from `IconGlyphSet`, so a new
 * glyph needs no change here.
 */
import { Icon, isGlyphName, useThemeColors } from '@/kit';
import { IconGlyphSet } from '@/kit/icons/IconGlyphSet';

import { Tile, Tiles } from '../Tiles';

/**
 * `Object.keys` returns plain strings; filtering with `isGlyphName` narrows them to the names that
 * `Icon` accepts.
 */
export function GlyphsSection() {
  const { colors } = useThemeColors();
  return (
    <Tiles>
      {Object.keys(IconGlyphSet)
        .filter(isGlyphName)
        .map(name => (
          <Tile key={name} name={name} width={84}>
            <Icon name={name} size={28} color={colors.textGray} />
          </Tile>
        ))}
    </Tiles>
  );
}
