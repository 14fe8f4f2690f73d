namespace brav.vrk.battle.logic.expression.e;

/// <summary>Something is to show above a unit.</summary>
public sealed class ExpressionEvent : EventBase
{
    public int id; // the text of a bubble
    public Handle handle;
}
