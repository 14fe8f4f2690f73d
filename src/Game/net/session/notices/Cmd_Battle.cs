using brav.vrk.account;

namespace brav.vrk.battle.logic;

/// <summary>
/// The handlers of what the server sends without being asked. A notice that needs an account, a character or a battle
/// is ignored when there is none.
/// </summary>
public static partial class Cmd_Battle
{
    private static Account? account => GameDataCenter.getInstance().currentAccount;

    private static Character? character => GameDataCenter.getInstance().currentCharacter;

    private static Battle? currentBattle => BattleModule.getInstance().getBattle();

    /// <summary>For the notices that the client has no use for.</summary>
    public static bool ignore(Session session, Message message) => true;

    private static void queue(Command command) => CommandModule.getInstance().addCommand(command);

    /// <summary>Loads what has changed. Without a character there is no need to: selecting one loads everything.</summary>
    private static void reload(Command load)
    {
        if (character != null)
            queue(load);
    }

    private static void toast(string? text, ToastLocation location, int length = ToastLength.Short) =>
        ToastModule.getInstance().show(text, location, length);
}
