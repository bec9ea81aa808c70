import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {api} from '@/api';
import {LabelText} from '@/components/texts';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {Sample, Samples} from '@/developer/showcase/Samples';
import {Resources} from '@/resources';
import {ImageZoom} from './ImageZoom';
import {memberPhotoAddress} from './photoSource';
import {UserPhoto} from './UserPhoto';

const userId = '101';
const circle = {width: 72, height: 72, borderRadius: 36};

/** Photos are for members: sign in on another page of this browser first. */
export default () => {
  const [basename, setBasename] = useState('');
  const [scale, setScale] = useState(1);
  useEffect(() => {
    api
      .user(userId)
      .get()
      .then(({data}) => setBasename(data.media[0]?.baseName ?? ''));
  }, []);
  const {DetectFace, Blur, KeepAspectRatio} = PhotoTransformation;
  const photo = {userId, basename, size: '.192x192'};
  return (
    <Samples>
      <Sample name="Face, blurred by the server, blurred here, none, one that fails">
        <View style={{flexDirection: 'row', gap: 8}}>
          <UserPhoto {...photo} transformation={DetectFace} style={circle} />
          <UserPhoto {...photo} transformation={Blur} style={circle} />
          <UserPhoto {...photo} blurRadius={100} style={circle} />
          <UserPhoto userId={userId} placeholder="avatar" style={circle} />
          <UserPhoto
            {...photo}
            basename="gone"
            defaultSource={Resources.images.noAvatarFemale()}
            blurHash="LEHV6nWB2yk8pyo0adR*.7kCMdnj"
            style={circle}
          />
        </View>
      </Sample>
      <Sample name="Zoom">
        <LabelText text={`Scale ${scale}`} />
        {basename !== '' && (
          <ImageZoom
            source={memberPhotoAddress({
              userId,
              basename,
              size: '.1280x1280',
              transformation: KeepAspectRatio,
            })}
            accessibilityLabel="Photo"
            isDoubleTapEnabled
            resetOnSingleTap
            minPanPointers={1}
            style={{height: 440, backgroundColor: 'black'}}
            onInteractionEnd={setScale}
          />
        )}
      </Sample>
    </Samples>
  );
};
