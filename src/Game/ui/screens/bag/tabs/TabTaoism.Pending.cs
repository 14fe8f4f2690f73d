using Engine;

namespace game.ui.uidata.bag;

[Pending]
public sealed class TabTaoism(Node go) : UITabBase(go)
{
    public void startTurn() { }
    public void finishTurn() { }
}
