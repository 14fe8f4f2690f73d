namespace brav.vrk.battle.logic.expression.e;

/// <summary>Asks the HUD to show a chat bubble or emote above a unit.</summary>
public sealed class ExpressionEvent : EventBase
{
    public int id; // the text of a bubble
    public Handle handle;
}
