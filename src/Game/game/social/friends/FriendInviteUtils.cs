using brav.vrk.account.e;

namespace brav.vrk.friend;

/// <summary>The portal through which a friend joins a battle.</summary>
public static class FriendInviteUtils
{
    private const int CLOSING_TIME = 1000;
    private const string ARRIVAL_SCRIPT = "skill/fapan/shikongmen/zhaohuanchenggong";

    /// <summary>Removes the portal once the friend has arrived.</summary>
    public static void finishTeleport(BattleUnit portal, BattleUnit creator)
    {
        using var _ = Pooled.take(out ActionUseContext context);
        context.setDead(CLOSING_TIME, creator.handle);
        portal.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, context, byTemplate: false, originator: null);
        creator.skill.useSelfCombine(ARRIVAL_SCRIPT, level: 1);
        if (creator == creator.getBattle().playerControl.getLocalPlayerBattleUnit())
            EventModule.raise<TeleportFriendEvent>();
    }

    public static void setTeleportExpired(BattleUnit portal)
    {
        using var _ = Pooled.take(out ActionUseContext context);
        context.setSleep();
        portal.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, context, byTemplate: false, originator: null);
    }
}
