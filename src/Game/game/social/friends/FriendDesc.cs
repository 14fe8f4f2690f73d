public static partial class ProtoC
{
    public partial class FriendDesc
    {
        public const byte NO_CHARACTER = byte.MaxValue;

        public bool offline => currentIndex == NO_CHARACTER || state == (byte)FRIEND_STATE.FS_OFFLINE;

        /// <summary>The nickname by which the account is known.</summary>
        public string name => characterList.ElementAtOrDefault(index)?.nickname ?? "";

        /// <summary>The character in play, or the account's usual one while it is offline.</summary>
        public FriendCharacterDesc? shownCharacter => characterList.ElementAtOrDefault(offline ? index : currentIndex);
    }
}
