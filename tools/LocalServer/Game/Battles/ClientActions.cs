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

    /// <summary>Returns true for actions that another server leaves to the clients.</summary>
    public static bool IsExtra(ActionType type) => type is AT_EQUIP_SKILLITEM or AT_MPR_SELECT_LEVEL;

    /// <summary>A lone player's client also records the spending of attribute points, which the server otherwise puts into the frames.</summary>
    public static bool IsAllowedAlone(ActionType type) => IsAllowed(type) || type is AT_SERVER_UPDATE_INCREASEDATA;

    /// <summary>Returns false for an action of an allowed type that would do more than the game's own client does with it.</summary>
    public static bool Accepts(this BattleHost host, ProtoC.Action action) => (ActionType)action.type switch
    {
        // The bag's buttons send lines that need no developer rights.
        AT_DEBUG_COMMAND => host.Game.HasDevelopers || Cmd_Frame.isHarmless(action.body.debugCommand.command),

        // Teammates may follow a leaver, so all other departures are the server's.
        AT_UNIT_LEAVE_BATTLE => action.body.unitLeaveBattle is var leave && leave.battleID == host.ID
            && (LeaveKind)leave.battleType is LeaveKind.SelectCharacter or LeaveKind.GuildBattle,
        _ => true,
    };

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
