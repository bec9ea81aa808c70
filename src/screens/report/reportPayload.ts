/** What every event of the report and block flows carries. */
export const reportPayload = (userId: string, chatId?: string) => ({
  user_id: userId,
  ...(chatId && {chat_id: chatId, recipient_id: userId}),
});
