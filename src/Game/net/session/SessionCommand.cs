using brav.vrk.account;

namespace brav.vrk.battle.logic.net.command;

/// <summary>A command that sends a request to the game server and handles the answers as records.</summary>
public abstract class SessionCommand : Command
{
    protected static BattleSession session => BattleSessionModule.getInstance().getSession();

    protected static Account? account => GameDataCenter.getInstance().currentAccount;

    protected static Character? character => GameDataCenter.getInstance().currentCharacter;

    /// <summary>Whether a refusal with this code needs no general notice: nothing has failed for the player, or the screens tell what has.</summary>
    protected virtual bool expectsRefusal(int code) => false;

    /// <summary>Shows a short toast in the middle of the screen.</summary>
    protected static void toast(string? text) =>
        ToastModule.getInstance().show(text, ToastLocation.Mid, ToastLength.Short);

    /// <summary>Handles every message of a type until the command ends. The player is told of each refusal.</summary>
    protected void onAnswer<T>(Action<T> handler) where T : Packable, new() => onMessage(MessageID<T>.value, message =>
    {
        var answer = message.read<T>();
        handler(answer);
        if (answer is IAnswer { result: not 0 and var code } && !expectsRefusal(code))
            ToastModule.getInstance().reportRefusal();
    });

    /// <summary>Like <see cref="onAnswer"/>, for a handler that reads the message itself.</summary>
    protected void onMessage(ushort id, Action<Message> handler) => registerCommand(id, (_, message) =>
    {
        handler(message);
        return true;
    });

    /// <summary>Shows a toast and ends. What waits in the queue has nothing to do with the refusal, so it still runs.</summary>
    protected void refuse(string? text)
    {
        toast(text);
        finish(true);
    }

    /// <summary>Shows a toast and fails, which empties the queue. For steps without which the next ones make no sense.</summary>
    protected void fail(string? text)
    {
        toast(text);
        finish(false);
    }
}
