/*
 * Fixes the transformation and image type for member photos and supplies a fallback picture chosen
 * by gender.
 */
import type {ComponentProps} from 'react';
import {UserGender} from '@/api/enumerations';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {Resources} from '@/resources';

type AvatarProps = Pick<
  ComponentProps<typeof UserPhoto>,
  'userId' | 'basename' | 'blurHash' | 'size' | 'source' | 'style'
> & {gender?: string | null};

/**
 * Only an exact match with `Male` gives the male figure; null, undefined and other values all give
 * the female one.
 */
export const noAvatarImage = (gender?: string | null) =>
  gender === UserGender.Male ? Resources.images.noAvatarMale() : Resources.images.noAvatarFemale();

/** A member's face, or a figure of their gender. */
export const Avatar = ({gender, ...photo}: AvatarProps) => (
  <UserPhoto
    {...photo}
    transformation={PhotoTransformation.DetectFace}
    imageType="fast"
    defaultSource={noAvatarImage(gender)}
  />
);
