using brav.vrk.battle.logic.net.command;

namespace brav.core;

/// <summary>The main queue: connecting, signing in and most requests.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class CommandModule : CommandModuleBase<CommandModule>
{
    /// <summary>Nothing is inserted before a waiting sign-in, except the version check.</summary>
    public override bool insertCheck(Command command)
    {
        if (command is PatchVersionCheckCommand)
            return true;
        foreach (var waiting in waitingCommands)
            if (waiting is TokenLoginCommand)
                return false;
        return true;
    }

    /// <summary>Its commands make the connection and sign in, so their time always runs.</summary>
    protected override bool isCutOff => false;

    /// <summary>The disconnect can't wait behind the command that will never end.</summary>
    protected override void onTimeout() => replaceCurrentCommand(new DisconnectCommand());
}

/// <summary>The requests that change items and other assets.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class AssetsCommandModule : CommandModuleBase<AssetsCommandModule>;

/// <summary>The steps of the tutorial.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class GuideCommandModule : CommandModuleBase<GuideCommandModule>;

/// <summary>Battle actions and pings that are sent with a delay.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class DelaySendCommandModule : CommandModuleBase<DelaySendCommandModule>;
