using System.Numerics;
using game.ui.uidata.bag;

namespace game.ui.uidata;

/// <summary>Shows the details of whatever the player touches, above all screens.</summary>
[Pending]
public sealed class TipUIData : UIBaseData
{
    public void showTip(Tip type, object? data, Vector3 position, BattleUnit? hero, string? tipDesc) { }

    public void hideAllTips() { }

    public void showShare(bool isShown) { }

    public void showCompare(Item? item, BattleUnit? owner) { }
}
