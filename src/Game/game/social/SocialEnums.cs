public static partial class ProtoC
{
    public enum CHAT_CHANNEL_TYPE : byte
    {
        CCT_BATTLE,
        CCT_WORLD,
        CCT_ROOM,
        CCT_PRIVATE,
        CCT_TEAM,
        CCT_MPRAID,
        CCT_GUILD,
    }

    public enum FRIEND_STATE : byte
    {
        FS_OFFLINE,
        FS_IDLE,
        FS_BATTLE,
    }
}
