namespace LocalServer.Game;

/// <summary>A user's friends, and the users who have asked to become one.</summary>
[Record]
public sealed partial class FriendBook
{
    public List<int> friendIDs = [];
    public List<int> requesterIDs = [];
}

/// <summary>A character is about to be listed for other players. The achievements add their stars.</summary>
public sealed record CharacterDescribing(Player Player, FriendCharacterDesc Entry) : ServerEvent;

public static class Friends
{
    public static bool IsFriendOf(this User user, User other) => user.Section<FriendBook>().friendIDs.Contains(other.ID);

    /// <summary>Returns the user's entry for friend lists: its characters and its online state.</summary>
    public static FriendDesc Describe(this User user)
    {
        List<Player> characters = [.. user.Characters.OrderBy(character => character.Index)];
        var playing = user.Connection?.Player;
        var shown = playing?.IsChampion() == true ? user.LastPlayer : playing;
        return new FriendDesc
        {
            userID = (ulong)user.ID,
            state = (byte)StateOf(playing),
            currentIndex = shown == null ? FriendDesc.NO_CHARACTER : (byte)characters.IndexOf(shown),
            characterList = characters.ConvertAll(DescribeCharacter),
        };
    }

    private static FRIEND_STATE StateOf(Player? playing) =>
        playing == null ? FRIEND_STATE.FS_OFFLINE : playing.IsAway() ? FRIEND_STATE.FS_BATTLE : FRIEND_STATE.FS_IDLE;

    private static FriendCharacterDesc DescribeCharacter(Player player)
    {
        var entry = new FriendCharacterDesc { index = (byte)player.Index, nickname = player.Nickname, level = (short)player.Detail.level };
        player.Game.Raise(new CharacterDescribing(player, entry));
        return entry;
    }
}
