import type {ComponentProps} from 'react';
import {UserGender} from '@/api/enumerations';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {Resources} from '@/resources';

type AvatarProps = Pick<
  ComponentProps<typeof UserPhoto>,
  'userId' | 'basename' | 'blurHash' | 'size' | 'source' | 'style'
> & {gender?: string | null};

/** A member's face, or a figure of their gender. */
export const Avatar = ({gender, ...photo}: AvatarProps) => {
  const {images} = Resources;
  return (
    <UserPhoto
      {...photo}
      transformation={PhotoTransformation.DetectFace}
      imageType="fast"
      defaultSource={gender === UserGender.Male ? images.noAvatarMale() : images.noAvatarFemale()}
    />
  );
};
