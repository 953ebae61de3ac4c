/** Invites the person to recommend the app. Still to be built. */
export const InviteFriendsCard = () => null;
