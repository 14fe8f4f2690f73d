using brav.vrk.battle.logic.attribute.etc;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>The server has allowed or refused a revival.</summary>
public sealed class BattleReviveCommandFinishEvent : EventBase
{
    public bool result;
}

/// <summary>A request about the local player's hero, which can be gone when the answer arrives.</summary>
public abstract class HeroCommand : SessionCommand
{
    protected static BattleUnit? localHero => BattleModule.getInstance().getBattle()?.playerControl.getLocalPlayerBattleUnit();
}

/// <summary>
/// Waits until the local server has put the hero into the battle, which it does at once. If the hero never arrives, the time-out
/// renews the connection.
/// </summary>
public sealed class AwaitHeroCommand : HeroCommand
{
    public override bool needRoutine => true;

    public override void start() { }

    public override void routine()
    {
        if (localHero != null || BattleModule.getInstance().getState() != BattleModule.STATE.BATTLE)
            finish(true);
    }
}

/// <summary>Asks the server whether the hero may be revived, and sends the action if so.</summary>
public sealed class BattleReviveCommand(BattleUnit unit, byte type = 0) : HeroCommand
{
    private readonly Handle m_hero = unit.handle;

    public override void start()
    {
        var coins = character!.getCharDetailData().rcash;
        session.doReviveReq();
        onAnswer<P_BC_BattleRevive_Ack>(ack =>
        {
            // A teammate may have been faster.
            var allowed = ack.code == 0 && localHero?.isDead() == true;
            EventModule.raise<BattleReviveCommandFinishEvent>(e => e.result = allowed);
            if (allowed)
            {
                Cmd_Frame.sendRevive(m_hero, type);
                // The server may announce the new balance before this, later or not at all.
                if (type == Cmd_Frame.REVIVE_BY_COIN)
                    Cmd_Battle.setBalance(CHARACTER_CASH_TYPE.CCT_RCASH, coins - 1);
            }
            finish(true);
        });
    }
}

/// <summary>A request that changes how the hero's attribute points are spent.</summary>
public abstract class IncreaseCommand : HeroCommand
{
    protected static AttributeIncreaseControl? spending => localHero?.asHero().attributeIncrease;

    /// <summary>The server puts the change into its own frames; a player who runs alone has to do that here.</summary>
    protected static void apply(IncreaseData points)
    {
        spending?.onStored(points);
        if (BattleModule.getInstance().getBattle()?.frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_SINGLE)
            return;
        var action = ProtoC.Action.take(ActionType.AT_SERVER_UPDATE_INCREASEDATA);
        (action.body.serverUpdateIncreaseData ??= new()).increaseData = ProtoTypeClone(points);
        FrameCommandUtils.sendAction(action);
    }
}

/// <summary>Spends all attribute points that the player has asked for until the request is sent.</summary>
public sealed class SendIncreaseDataCommand : IncreaseCommand
{
    public override void start()
    {
        if (spending?.takeWanted() is not { } points)
        {
            finish(true);
            return;
        }

        session.doSetIncreaseData(points);
        onAnswer<P_SC_SetIncrease_Ack>(ack =>
        {
            if (ack.code == 0)
                apply(points);
            finish(true);
        });
    }
}

/// <summary>Resets the hero's attribute points, which costs gold.</summary>
public sealed class ResetIncreaseCommand : IncreaseCommand
{
    private const int NOT_ENOUGH_GOLD = 2;

    public override void start()
    {
        if (character?.getCharDetailData().gcash < ResetIncreaseInfoReader.getInstance().getResetIncreaseInfo()?.costValue)
        {
            EventModule.raise<ResetAttrEvent>(e => (e.success, e.code) = (true, NOT_ENOUGH_GOLD));
            finish(true);
            return;
        }

        session.doResetIncrease();
        onAnswer<P_SC_ResetIncrease_Ack>(ack =>
        {
            if (ack.code == 0)
                apply(new IncreaseData());
            finish(true);
        });
    }
}
