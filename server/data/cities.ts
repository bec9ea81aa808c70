/**
 * Holds a fixed table of places with their coordinates and finds one of them by name. Each row
 * goes through `at`, which turns its arguments into a record, so a row that leaves out the last
 * one has `isFree` undefined, not false. The lookup scans the same table from the top.
 */
type City = {
  city: string;
  state: string;
  country: string;
  latitude: number;
  /**
   * Degrees, negative to the west: San Francisco has -122.4194, Berlin 13.405.
   */
  longitude: number;
  /** Offered to everybody as a place to look around in; the others need premium. */
  isFree?: boolean;
};

const at = (
  city: string,
  state: string,
  country: string,
  latitude: number,
  longitude: number,
  isFree?: boolean,
): City => ({city, state, country, latitude, longitude, isFree});

/** Cities that members live in. */
export const CITIES = [
  at('San Francisco', 'California', 'US', 37.7749, -122.4194, true),
  at('Oakland', 'California', 'US', 37.8044, -122.2712),
  at('Berkeley', 'California', 'US', 37.8716, -122.2727),
  at('Palo Alto', 'California', 'US', 37.4419, -122.143),
  at('San Jose', 'California', 'US', 37.3382, -121.8863),
  at('Santa Cruz', 'California', 'US', 36.9741, -122.0308),
  at('Santa Rosa', 'California', 'US', 38.4404, -122.7141),
  at('Napa', 'California', 'US', 38.2975, -122.2869),
  at('Sacramento', 'California', 'US', 38.5816, -121.4944),
  at('Stockton', 'California', 'US', 37.9577, -121.2908),
  at('Monterey', 'California', 'US', 36.6002, -121.8947),
  at('Los Angeles', 'California', 'US', 34.0522, -118.2437, true),
  at('Seattle', 'Washington', 'US', 47.6062, -122.3321),
  at('Austin', 'Texas', 'US', 30.2672, -97.7431),
  at('Chicago', 'Illinois', 'US', 41.8781, -87.6298, true),
  at('New York', 'New York', 'US', 40.7128, -74.006, true),
  at('Miami', 'Florida', 'US', 25.7617, -80.1918, true),
  at('Toronto', 'Ontario', 'CA', 43.6532, -79.3832),
  at('London', 'England', 'GB', 51.5074, -0.1278, true),
  at('Berlin', 'Berlin', 'DE', 52.52, 13.405),
];

/**
 * Ignores case and outer spaces, so " oakland " finds Oakland. Only the whole city name counts,
 * and an unknown or empty one gives undefined.
 */
export const cityCalled = (name: string) =>
  CITIES.find(({city}) => city.toLowerCase() === name.trim().toLowerCase());
