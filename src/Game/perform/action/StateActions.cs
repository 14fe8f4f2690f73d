using brav.vrk.battle.perform.common;
using game.ui.uidata.battle;

namespace brav.vrk.battle.perform.action;

public sealed class Perform_IdleAction(BattleUnit owner) : Perform_Action(owner)
{
    public override void onStart()
    {
        if (isTreasureOrExit)
            showMarker(UIParticle.Type.IDLE);
        else if (isAltar)
            showMarker(isUsedUp() ? UIParticle.Type.DEAD : UIParticle.Type.IDLE);
    }

    private bool isUsedUp() => battle.playerControl.getLocalPlayerBattleUnit() is { } hero && m_owner.access?.canUse(hero.handle) == false;
}

public sealed class Perform_SleepAction(BattleUnit owner) : Perform_Action(owner)
{
    public override void onStart()
    {
        if (isTreasureOrExit || isAltar)
            showMarker(UIParticle.Type.SLEEP);
    }
}

public sealed class Perform_FrozenAction(BattleUnit owner) : Perform_Action(owner)
{
    private MaterialChangeRequest? m_changeRequest;

    public override void onStart()
    {
        if (m_owner.materialControl is not { } materials)
            return;
        m_changeRequest = MaterialChangeRequest.createFrozen(materials.getChangeRequest());
        materials.addChangeRequest(m_changeRequest);
    }

    public override void release()
    {
        m_owner.materialControl?.rmvChangeRequest(m_changeRequest);
        m_changeRequest = null;
    }
}

/// <summary>A hero falls through the exit to the next floor.</summary>
public sealed class Perform_FallDownAction(BattleUnit owner) : Perform_Action(owner)
{
    public override void onStart()
    {
        if (!m_owner.isHero())
            return;
        battle.cameraGroupControl.setActive(false);
        if (m_owner.shouldSaveDB() && UIModule.getInstance().getUIData<BattleUIdata>() is { shown: true })
            UIModule.getInstance().close(UIPaths.BATTLE);
    }
}
