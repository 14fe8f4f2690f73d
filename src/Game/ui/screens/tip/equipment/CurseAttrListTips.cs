using Engine;

namespace game.ui.uidata.bag;

/// <summary>The tip of a curse generation row. It shows its frame only.</summary>
public sealed class CurseAttrListTips(Node go) : BaseTips<int>(go)
{
    protected override void setData(int generateID) { }
}
