using System.Numerics;
using Engine.Graphics;

namespace game.ui.uidata.battle;

public sealed partial class BattleUIdata
{
    /// <summary>Offers a starting weapon so high above a place of the world.</summary>
    [Pending]
    public void showBornRewardTip(BattleUnit hero, Item weapon, Vector3 position, float height) { }

    [Pending]
    public void hideBornRewardTip() { }

    /// <summary>Tints the whole screen for some seconds.</summary>
    [Pending]
    public void playScreenWarning(float seconds, Color color) { }
}
