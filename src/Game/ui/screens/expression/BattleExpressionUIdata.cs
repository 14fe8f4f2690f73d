using System.Numerics;

namespace game.ui.uidata.battle;

/// <summary>Shows the bubbles over units.</summary>
[Pending]
public sealed class BattleExpressionUIdata : UIBaseData
{
    public bool calcUIPos(Vector3 pos, float height, out Vector3 uiPos)
    {
        uiPos = default;
        return false;
    }
}
