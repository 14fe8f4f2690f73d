using brav.vrk.battle.logic.framesynchr.command;
using static ProtoC.ActionType;

namespace LocalServer.Game;

/// <summary>Reads the actions that clients send.</summary>
public static class ClientActions
{
    private const int TypeOffset = 8;

    /// <summary>Returns false for the actions that only the server may create.</summary>
    public static bool IsAllowed(ActionType type) => type is < AT_COUNT and not (
        AT_PUTUNIT or AT_SERVER_UPDATE_UNIT_ITEM or AT_SERVER_UPDATE_BATTLE_ITEM or AT_SERVER_UPDATE_INCREASEDATA
        or AT_SERVER_UPDATE_UNIT_MONEY or AT_SERVER_CLEAR_BAG or AT_SERVER_UPDATE_UNIT_MOPANCELL
        or AT_SERVER_UPDATE_BATTLE_EXTRACTOR or AT_SERVER_UPDATE_UNIT_BOPI_COUNT or AT_MPR_KICK_PLAYER or AT_NEXT_FLOOR
        or AT_UNLOCK_HANDBOOK or AT_USE_TALENT or AT_TALENT_LEVEL_UP or AT_TALENT_RESET or AT_KILL_BOSS or AT_RENAME
        or AT_GUILD_SKILL_LVUP);

    /// <summary>A lone player's client also records the spending of attribute points, which the server otherwise puts into the frames.</summary>
    public static bool IsAllowedAlone(ActionType type) => IsAllowed(type) || type is AT_SERVER_UPDATE_INCREASEDATA;

    /// <summary>Returns false for a line of the debug console that needs developer rights. The bag's buttons send lines that don't.</summary>
    public static bool AcceptsLine(this GameServer game, ProtoC.Action action) =>
        (ActionType)action.type != AT_DEBUG_COMMAND || game.HasDevelopers || Cmd_Frame.isHarmless(action.body.debugCommand.command);

    /// <summary>
    /// Rejects actions that no frame can hold. Also rejects AT_PUTUNIT before parsing, because parsing a hero would create
    /// battle controls.
    /// </summary>
    public static ProtoC.Action Read(Message message)
    {
        var bytes = message.TakeRest();
        Refusal.If(bytes.Length is <= TypeOffset or > BattleHost.MaxFrameSize || bytes[TypeOffset] == (byte)AT_PUTUNIT);
        return Wire.ReadFromClient<ProtoC.Action>(bytes);
    }
}
