using brav.vrk.battle.logic.validate;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Closes the connection to the game server, one frame after it got its turn.</summary>
public sealed class DisconnectCommand : Command
{
    private bool m_fristRun;

    public override bool needRoutine => true;

    public override void start()
    {
        ValidateModule.getInstance().addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, "DisconnectCommand__Start");
        m_fristRun = true;
    }

    public override void routine()
    {
        if (m_fristRun)
        {
            m_fristRun = false;
            return;
        }
        BattleSessionModule.getInstance().getSession().close();
        finish(true);
    }
}

/// <summary>Closes the connection on purpose, which the player isn't told.</summary>
[Pending]
public sealed class QuietDisconnectCommand : Command;

[Pending]
public class ConnectCommand : Command
{
    public ConnectCommand(string ip, ushort port) { }
}

[Pending]
public sealed class PatchVersionCheckCommand : Command;

[Pending]
public sealed class CorrectTimeCommand : Command;

[Pending]
public sealed class PingCorrectTimeCommand : Command;

[Pending]
public sealed class GetWebConfigCommand : Command;

/// <summary>Signs in again with the token of the last sign-in.</summary>
[Pending]
public sealed class TokenLoginCommand : Command
{
    public TokenLoginCommand(int userID, string token) { }
}
