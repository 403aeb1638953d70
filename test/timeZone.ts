// A test file has a copy of `process.env`, and the zone of `Date` follows the real one.
const { env } = process.getBuiltinModule('process');

/** Takes the phone to a zone such as "Asia/Tokyo"; without one, back to the computer's own. */
export function travelTo(zone = home) {
  if (zone === undefined) delete env.TZ;
  else env.TZ = zone;
}

const home = env.TZ;
