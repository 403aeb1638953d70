/*
 * Shows the kit's flags as tiles, each above the id that selects it.
 */
import { Flag } from '@/kit';
import { flagPictures } from '@/kit/flags/flagPictures';

import { Tile, Tiles } from '../Tiles';

const box = { width: 35, height: 35 };

/**
 * 'default' is added by hand, so it must not be a key of `flagPictures` as well: two tiles would
 * then share a React key.
 */
export function FlagsSection() {
  return (
    <Tiles>
      {['default', ...Object.keys(flagPictures)].map(id => (
        <Tile key={id} name={id} width={46}>
          <Flag alpha3={id} flagImageStyle={box} />
        </Tile>
      ))}
    </Tiles>
  );
}
