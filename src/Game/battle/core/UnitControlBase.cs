namespace brav.vrk.battle.logic.core;

/// <summary>A control of a unit in a battle.</summary>
public abstract class UnitControlBase : ControlBase<BattleUnit>
{
    protected UnitControlBase(BattleUnit owner) : base(owner) { }

    protected UnitControlBase() { }

    public virtual void open() { }

    public virtual void close() { }
}
