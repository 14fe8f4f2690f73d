using brav.vrk.account;

namespace game;

/// <summary>Who is signed in, and what of the session lies outside the battle.</summary>
[Pending]
public sealed class GameDataCenter
{
    private static GameDataCenter? m_instance;

    public Account? currentAccount;
    public Character? currentCharacter;
    public PlayMode mode;

    /// <summary>The session connects only to measure how far a server is.</summary>
    public bool isPingconnect;

    public static GameDataCenter getInstance() => m_instance ??= new GameDataCenter();
}
