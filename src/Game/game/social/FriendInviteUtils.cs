namespace brav.vrk.friend;

/// <summary>The portal through which a friend joins a battle.</summary>
public static partial class FriendInviteUtils
{
    [Pending]
    public static void finishTeleport(BattleUnit portal, BattleUnit creator) { }

    public static void setTeleportExpired(BattleUnit portal)
    {
        using var _ = Pooled.take(out ActionUseContext context);
        context.setSleep();
        portal.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, context, byTemplate: false, originator: null);
    }
}
