// A test file only has a copy of `process.env`, but `Date` follows the TZ of the real one.
const { env } = process.getBuiltinModule('process');

/** Moves the phone to a time zone such as "Asia/Tokyo", or back to the computer's own zone. */
export function travelTo(zone = home) {
  if (zone === undefined) delete env.TZ;
  else env.TZ = zone;
}

const home = env.TZ;
