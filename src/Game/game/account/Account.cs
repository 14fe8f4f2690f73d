using brav.vrk.guild;

namespace brav.vrk.account;

/// <summary>The signed-in player, with one control for each feature of the account.</summary>
[Pending]
public sealed class Account
{
    public byte topDifficult;
    public readonly GuildControl guildControl = new();
    public int userID;

    /// <summary>Signs in again without a password; empty when that isn't possible.</summary>
    public string token = "";
    public bool isLogin;
}
