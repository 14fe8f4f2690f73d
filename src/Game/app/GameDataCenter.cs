using brav.vrk.account;

namespace game;

/// <summary>Who is signed in, and what of the session lies outside the battle.</summary>
public sealed class GameDataCenter
{
    private static GameDataCenter? m_instance;

    public Account? currentAccount;
    public Character? currentCharacter;
    public PlayMode mode;

    public static GameDataCenter getInstance() => m_instance ??= new GameDataCenter();
}
