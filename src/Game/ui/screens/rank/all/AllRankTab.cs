using Engine;

namespace game.ui.uidata.rank;

/// <summary>A page of the all-rank screen.</summary>
public abstract class AllRankTab(Node go)
{
    public virtual void show() => go.Active = true;

    public void hide() => go.Active = false;
}
