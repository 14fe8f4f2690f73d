namespace brav.vrk.battle.logic.attribute;

/// <summary>What the block whose centre lies in one board cell contributes.</summary>
[Pending]
public sealed class MokuaiUpdater(BattleUnit owner, int x, int y) : BaseAttributeUpdater(owner)
{
    public (int x, int y) m_pos { get; } = (x, y);
}
