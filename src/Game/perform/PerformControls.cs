namespace brav.vrk.battle.perform;

public static class Presentation
{
    /// <summary>Returns false for a battle that is only validated. Safe to call while its controls are still being made.</summary>
    public static bool isPresented(this Battle battle) =>
        battle.battleBuildParam?.frameMode != FrameSynchr.FRAME_MODE.FM_VALIDATE && battle.frame?.isValidateMode() != true;
}

/// <summary>Base of the controls that show a unit. They are left out of validated battles.</summary>
public abstract class UnitPerformControl(BattleUnit owner) : UnitControlBase(owner)
{
    protected BattleUnit unit => getOwner();

    /// <summary>Never cache this: a unit is reused by later battles.</summary>
    protected Battle battle => getOwner().getBattle();

    protected UNIT_TYPE unitType => (UNIT_TYPE)getOwner().type;

    public override bool isEnabled() => battle.isPresented();

    public override void open() => init();

    public override void openFromBuff() => init();

    /// <summary>Resets everything that belongs to one life of the unit.</summary>
    protected virtual void init() { }
}

/// <summary>Base of the controls that show a battle as a whole. They are left out of validated battles.</summary>
public abstract class BattlePerformControl(Battle owner) : BattleControlBase(owner)
{
    protected Battle battle => getOwner();

    public override bool isEnabled() => battle.isPresented();

    public override void open() => init();

    public override void openFromBuff() => init();

    /// <summary>Runs when the battle is opened or restored from a save.</summary>
    protected virtual void init() { }
}
