/*
 * Ties controls to a battle as their owner and adds empty open and close hooks.
 */
namespace brav.vrk.battle.logic.core;

/// <summary>A control of a battle.</summary>
public abstract class BattleControlBase : ControlBase<Battle>
{
    protected BattleControlBase(Battle owner) : base(owner) { }

    protected BattleControlBase() { }

    public virtual void open() { }

    public virtual void close() { }
}
