import type {Ref} from 'react';
import {View} from 'react-native';
import {MessageType} from '@/api/adapters';
import {List, type ListHandle} from '@/components/list';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useIsFreeFlashExperiment} from '@/hooks/member';
import {useSelector} from '@/hooks/useSelector';
import {strings} from '@/resources/strings';
import {PremiumDescriptionBanner} from '@/screens/premium/banner/PremiumDescriptionBanner';
import {context} from '@/stores/context';
import {messageAt} from '@/stores/messages/conversation';
import {turnCardRoom} from '../cardGame/CardGameHiddenCard';
import {useIsTurnCardShown} from '../cardGame/useCardGame';
import {MessageItem} from '../messages/MessageItem';
import {SelfieDescription} from '../messages/SelfieDescription';
import {SafeModeDescriptionForCompanion} from '../safeMode/notices/SafeModeDescriptionForCompanion';
import {SafeModeListHeader} from '../safeMode/notices/SafeModeListHeader';
import {useSafeMode} from '../safeMode/notices/useSafeMode';
import type {Chat} from '../useChat';
import {AIUserActivitySwitch} from './AIUserActivitySwitch';
import {ChatUserInfoListFooter} from './ChatUserInfoListFooter';
import {cardNeighbours} from './cardNeighbours';
import {LogOnItsWay} from './LogOnItsWay';
import {LogRow} from './LogRow';
import {useHasPremiumBanner} from './useHasPremiumBanner';
import {useHeight} from './useHeight';
import {useIsSelfieInvited} from './useIsSelfieInvited';
import {useItemAppeared} from './useItemAppeared';
import {useNewcomers} from './useNewcomers';
import {useOlderPages} from './useOlderPages';
import {useTap} from './useTap';

type ChatLogProps = {
  ref: Ref<ListHandle<string>>;
  chat: Chat;
  isModal: boolean;
  inputFocused: boolean;
  hideSafeModeReminder: boolean;
  onTap: () => void;
};

const tagOf = (tag: string) => tag;

/** The messages, the newest at the bottom: the list's header is below them, its footer above. */
export const ChatLog = ({
  ref,
  chat,
  isModal,
  inputFocused,
  hideSafeModeReminder,
  onTap,
}: ChatLogProps) => {
  const {user, messages, messagesIds, isAIUser, isOrvelChat, isNewChat} = chat;
  const count = messagesIds.length;
  const hasProfile = isNewChat && !isModal;
  const hasOneFreeMessage = useIsFreeFlashExperiment();
  const paging = useOlderPages(user.id, count, chat.allMessagesLoaded);
  const onItemAppeared = useItemAppeared();
  const hasPremiumBanner = useHasPremiumBanner(count, isAIUser);
  const tap = useTap(onTap);
  const [messageHeight, measure] = useHeight();
  const sendErrors = useSelector(context.messages.selectors, 'errorsByMessageTag');
  const hasTurnCard = useIsTurnCardShown(user.id);
  const safeMode = useSafeMode({userId: user.id, messages, messagesIds, hideSafeModeReminder});
  const newest = messageAt(chat, 0);
  const newcomers = useNewcomers(chat);

  const selfieInvitation = useIsSelfieInvited(chat, isAIUser) && (
    <SelfieDescription
      userId={user.id}
      name={user.name}
      isAIUser={isAIUser}
      isLastFreeMessage={chat.isLastFreeMessage}
      safeModeEnabled={chat.safeModeEnabled}
    />
  );

  const renderMessage = ({item: tag, index}: {item: string; index: number}) => {
    const message = messages.get(tag);
    const isInvitedBelow = selfieInvitation && count > 1 && index === count - 1;
    return message ? (
      <LogRow tag={tag} isNewcomer={newcomers.has(tag)} onLayout={hasProfile ? measure : undefined}>
        <MessageItem
          message={message}
          name={user.name}
          isAIUser={isAIUser}
          isOrvelChat={isOrvelChat}
          isLastMessage={index === 0}
          isFirstMessage={count === 1}
          {...cardNeighbours({messages, messagesIds}, index, sendErrors)}
        />
        {isInvitedBelow && <View style={styles.invitation}>{selfieInvitation}</View>}
      </LogRow>
    ) : null;
  };

  const below = isNewChat ? (
    hasOneFreeMessage &&
    count === 0 && (
      <LabelText
        size="small"
        text={strings['chat-screen-only-one-message']}
        style={styles.notice}
      />
    )
  ) : (
    <>
      {hasPremiumBanner && <PremiumDescriptionBanner benefit="ReadStatus" style={styles.banner} />}
      {newest && newest.type !== MessageType.VideoTry && (
        <SafeModeListHeader userId={user.id} name={user.name} {...safeMode} />
      )}
      {/* Beside an open keyboard there is room for the message alone. */}
      {count === 1 && !inputFocused && selfieInvitation}
      {isAIUser && <AIUserActivitySwitch />}
    </>
  );

  const above = hasProfile ? (
    <ChatUserInfoListFooter
      user={user}
      isMatch={chat.isMatch}
      isFirstIncomingFlashMessage={chat.isReceivedFlashMessage}
      hasChatWithUser={count > 0}
      inputFocused={inputFocused}
      firstTextMessageHeight={count > 0 ? messageHeight : 0}
    />
  ) : safeMode.showSafeModeDescriptionForCompanion && (isNewChat || newest) ? (
    <SafeModeDescriptionForCompanion name={user.name} />
  ) : null;

  return (
    <View {...tap} style={[styles.log, hasProfile && styles.underHeader]}>
      <List
        ref={ref}
        testID="chat-log"
        inverted
        data={messagesIds}
        keyExtractor={tagOf}
        getItemType={tag => messages.get(tag)?.type}
        renderItem={renderMessage}
        ListHeaderComponent={<View style={hasTurnCard && styles.aboveTurnCard}>{below}</View>}
        ListFooterComponent={above}
        contentContainerStyle={isOrvelChat ? styles.channelContent : styles.content}
        keyboardShouldPersistTaps="always"
        onEndReachedThreshold={0.7}
        onViewableItemsChanged={isOrvelChat ? onItemAppeared : undefined}
        {...paging}
      />
      {count === 0 && !chat.isEmptyChat && (
        <LogOnItsWay hasFailed={chat.hasFailed} onRetry={chat.reload} />
      )}
    </View>
  );
};

// The content stands upside down: its top is the newest end.
const styles = createStyles({
  log: {flex: 1},
  underHeader: {marginTop: -scaleSize(40)},
  content: {
    flexGrow: 1,
    paddingHorizontal: scaleSize(20),
    paddingTop: scaleSize(16),
    paddingBottom: scaleSize(13),
  },
  channelContent: {
    paddingHorizontal: scaleSize(24),
    paddingTop: scaleSize(30),
    paddingBottom: scaleSize(20),
  },
  banner: {marginTop: scaleSize(36), marginBottom: scaleSize(16)},
  aboveTurnCard: {paddingBottom: turnCardRoom},
  invitation: {marginBottom: scaleSize(14)},
  notice: {textAlign: 'center'},
});
