using Engine;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>The battle screen's picker of pictures and quick texts.</summary>
[Pending]
public sealed class ExpressionUIComponent
{
    public ExpressionUIComponent(Node go) { }

    public bool isShown() => false;

    public void show(string text) { }

    public void hide() { }

    public void updateOptions() { }

    public void selectSlot(IUISlot? slot, Item? item, byte showTip) { }

    public void additem() { }
}
