namespace brav.vrk.common.etc;

public sealed class GuildAuthorityInfoReader : DataReader<GuildAuthorityInfoReader, GuildAuthorityInfo>
{
    /// <summary>Whether the signed-in player has a right in the guild.</summary>
    public bool checkHaveRoot(AUTHORITY_TYPE right) =>
        GameDataCenter.getInstance().currentAccount is { } account && checkRoot(account.guildControl.getPosition(), right);

    public bool checkRoot(int position, AUTHORITY_TYPE right) =>
        getItem((uint)position) is { } row && (row.authority & 1 << (int)right) != 0;
}
