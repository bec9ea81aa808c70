/*
 * Computes the great-circle distance between two points with the haversine formula.
 */
import type {Coordinates} from '@/platform/position/types';

const EARTH_RADIUS = 6_371_009;

const radians = (degrees: number) => (degrees * Math.PI) / 180;
const haversine = (angle: number) => Math.sin(angle / 2) ** 2;

type Place = {latitude?: number | string; longitude?: number | string};

/** In whole metres; undefined for a place that is absent, zero or still "auto". */
export const distanceToPlace = (from: Coordinates, place: Place) => {
  const latitude = Number(place.latitude);
  const longitude = Number(place.longitude);
  // "auto" and a missing value both become NaN, which is falsy just like 0.
  if (!latitude || !longitude) {
    return undefined;
  }
  const share =
    haversine(radians(latitude - from.latitude)) +
    Math.cos(radians(latitude)) *
      Math.cos(radians(from.latitude)) *
      haversine(radians(longitude - from.longitude));
  // Rounding can lift the root slightly above 1, where asin would give NaN; hence the cap.
  return Math.round(2 * EARTH_RADIUS * Math.asin(Math.min(1, Math.sqrt(share))));
};
