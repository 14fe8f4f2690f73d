using Engine;
using Engine.Widgets;

namespace game.ui.uidata.guild;

/// <summary>The positions that the player can give: those below the own, and for a president also the presidency.</summary>
public sealed class PromotionListComponent : GuildPane
{
    private readonly Grid m_grid;

    public PromotionListComponent(Node root, Action<bool> setLock, Action<int> sendPromotion) : base(root, setLock)
    {
        m_grid = root.Need<Grid>("Grid");
        foreach (var (position, item) in m_grid.Node.Children.Index())
            item.OnClick("", () => sendPromotion(position));
        root.OnClick("Outside", onClose);
    }

    public void show()
    {
        setActive(true);
        foreach (var (position, item) in m_grid.Node.Children.Index())
        {
            item.Active = guild.isPresident() || guild.getPosition() < position;
            item.Need<Label>("Label").Text = GuildTexts.positionName(position);
        }
        m_grid.Reposition();
    }
}
